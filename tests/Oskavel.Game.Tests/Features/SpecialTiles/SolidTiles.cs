/*
 * Lets tests lay a tile of one cover as a player would: PutSolid adds it to the head of the hand
 * and creates it on the board, where it can still be changed, and PlaceSolid also applies it,
 * which ends the turn.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Tests.Flow.Save;

namespace Oskavel.Game.Tests.Features.SpecialTiles;

/// <summary>Plays tiles of a single cover, through the hand.</summary>
internal static class SolidTiles
{
    /// <summary>The tile stays pending.</summary>
    public static void PutSolid(this KillableGame run, HexCoord place, CoverTypes cover)
    {
        HexCoverData tile = HexCoverData.CreateSolid(BiomeTypes.Standard, CoverRarityTypes.Common, cover, $"{cover}_111111");
        run.Hand.AddTileToHead(tile);
        run.Manager.CreateHex(place.WorldPosition(), tile, 0, isMoving: false).ShouldBeTrue();
    }

    public static void PlaceSolid(this KillableGame run, HexCoord place, CoverTypes cover)
    {
        run.PutSolid(place, cover);
        run.Manager.ApplyGameHexManipulation();
    }
}
