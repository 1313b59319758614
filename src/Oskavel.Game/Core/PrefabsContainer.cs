using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Core;

/// <summary>The scene's templates for services that are made when they are first asked for.</summary>
public sealed class PrefabsContainer : Component
{
    public IReadOnlyList<ITemplate<Component>> Prefabs { get; set; } = [];

    public ITemplate<T>? GetPrefabOfType<T>() where T : Component => Prefabs.OfType<ITemplate<T>>().FirstOrDefault();
}
