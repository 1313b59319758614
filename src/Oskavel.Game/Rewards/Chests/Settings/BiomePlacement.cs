using Oskavel.Game.Board.Biomes;

namespace Oskavel.Game.Rewards.Chests.Settings;

/// <summary>The chest of a biome.</summary>
public sealed class BiomePlacement : ChestPlacementBase
{
    public BiomeTypes BiomeType { get; init; }
}
