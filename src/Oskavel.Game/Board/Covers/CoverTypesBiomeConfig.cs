using Oskavel.Game.Board.Biomes;

namespace Oskavel.Game.Board.Covers;

/// <summary>The covers of one biome as the player sees them; at least one.</summary>
public sealed class CoverTypesBiomeConfig
{
    public BiomeTypes BiomeType { get; set; }
    public IReadOnlyList<CoverTypeConfigItem> Items { get; set; } = [];
}
