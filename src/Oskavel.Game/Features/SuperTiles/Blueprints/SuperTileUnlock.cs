using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Flow.Save;

namespace Oskavel.Game.Features.SuperTiles.Blueprints;

/// <summary>A blueprint that winning a level opens.</summary>
public sealed record SuperTileUnlock(BiomeTypes Biome, SuperTileConfig Blueprint) : BaseUnlock
{
    public override UnlockType GetUnlockType() => UnlockType.SuperTile;
}
