/*
 * Turns the creature rows of a biome into spawn settings and templates. Both lists keep the order
 * of the rows, so entries at the same index describe the same kind, and a biome without rows gets
 * two empty lists.
 */
using Oskavel.Game.Art.Creatures;
using Oskavel.Game.Board.Biomes;

namespace Oskavel.Game.Features.Creatures;

/// <summary>The creatures of one biome.</summary>
public sealed class BiomeLifeConfig
{
    public IReadOnlyList<LifeConfig> SpawnSettings { get; init; } = [];
    public IReadOnlyList<LifeTypeData> LifeTypeDatas { get; init; } = [];

    public static BiomeLifeConfig Of(BiomeTypes biome) => new()
    {
        SpawnSettings = [.. CreatureTable.Of(biome).Select(row => row.ToLifeConfig())],
        LifeTypeDatas = [.. CreatureTable.Of(biome).Select(row => CreatureTemplates.Of(biome, row))],
    };
}
