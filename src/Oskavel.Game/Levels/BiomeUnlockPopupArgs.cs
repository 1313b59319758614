using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Rewards.Chests;

namespace Oskavel.Game.Levels;

/// <param name="ChestManager">Opens the chest that comes with a new biome; null for no chest.</param>
public sealed record BiomeUnlockPopupArgs(BiomeTypes UnlockedBiome, ChestManager? ChestManager)
{
    /// <summary>Called when the popup begins to open, in the frame in which the biome's chest is granted.</summary>
    public Action? Granted { get; init; }
}
