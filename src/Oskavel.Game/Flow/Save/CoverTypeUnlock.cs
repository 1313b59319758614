using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Flow.Save;

/// <summary>The covers that the tiles of the next level show for the first time in their biome.</summary>
public sealed record CoverTypeUnlock(IReadOnlyList<CoverTypes> CoverTypes, BiomeTypes Biome) : BaseUnlock
{
    public override UnlockType GetUnlockType() => UnlockType.CoverType;
}
