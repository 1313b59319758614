using Oskavel.Game.Board.Biomes;

namespace Oskavel.Game.Flow.Save;

/// <summary>A biome that the player has not played before.</summary>
public sealed record BiomeUnlock(BiomeTypes Biome) : BaseUnlock
{
    public override UnlockType GetUnlockType() => UnlockType.Biome;
}
