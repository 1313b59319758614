namespace Oskavel.Engine.Scenes;

/// <summary>A named piece of code that builds a small tree of objects around one main component.</summary>
public interface ITemplate<out T> where T : Component
{
    string Name { get; }

    /// <summary>An instance that never joins a scene and never wakes: for reading what the template is authored with.</summary>
    T Prototype { get; }

    /// <summary>
    /// Creates an instance below a parent, or at the top of the scene. The set-up runs before anything in it wakes.
    /// </summary>
    T Create(SceneObject? parent = null, Action<T>? setUp = null);
}
