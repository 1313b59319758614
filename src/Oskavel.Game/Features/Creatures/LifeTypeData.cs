using Oskavel.Engine.Scenes;
using Oskavel.Game.Features.Creatures.Behaviours;

namespace Oskavel.Game.Features.Creatures;

/// <summary>The templates of one kind of creature.</summary>
/// <param name="Prefabs">Its variants; each creature is drawn from them.</param>
/// <param name="GalleryFixedPrefab">The creature for a small preview. It stays in its place.</param>
public sealed record LifeTypeData(string LifeId, IReadOnlyList<ITemplate<LifeBase>> Prefabs, ITemplate<Component>? GalleryFixedPrefab);
