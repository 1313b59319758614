/*
 * Groups three template lists that start empty rather than null, so that BiomeCoverIndex.Add can
 * walk a container with only some set.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Borders;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Board.Biomes;

/// <summary>All that a biome's tiles are drawn with.</summary>
public sealed record VisualPrefabsContainer
{
    public IReadOnlyList<ITemplate<Cover>> Covers { get; init; } = [];
    public IReadOnlyList<ITemplate<Border>> Borders { get; init; } = [];
    public IReadOnlyList<ITemplate<Intersection>> Intersections { get; init; } = [];
}
