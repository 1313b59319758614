using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Flow.Save;

namespace Oskavel.Game.Features.Creatures;

/// <summary>A kind of creature that the player can win.</summary>
public sealed record LifeUnlock(BiomeTypes Biome, LifeConfig Kind) : BaseUnlock
{
    public override UnlockType GetUnlockType() => UnlockType.Life;
}
