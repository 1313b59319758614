using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Core;

/// <summary>Makes the scene object of a manager: named after it, with nothing else on it.</summary>
public static class ManagerObject
{
    public static SceneObject Of<T>()
        where T : Component, new() => Of(new T());

    public static SceneObject Of(Component manager) => new SceneObject(manager.GetType().Name).Add(manager).Object;
}
