/*
 * Lays a small board of hexes around the centre and then raises the level of two productions in
 * turn, so that their roads can be watched. Build waits for a short timer, lays the surroundings,
 * then the two productions, and starts a repeating timer over them. CoverAt picks the landscape,
 * Production prepares a production tile, and Lay takes a tile through the board's own placing
 * steps.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;

namespace Oskavel.Showcase.Scenes;

/// <summary>Two productions that grow by turns, and their roads through woods and meadows to a town.</summary>
public sealed class RoadScene : IShowcaseScene
{
    private static readonly HexCoord Mill = new(-2, 0), Sawmill = new(0, 2);

    public string Name => "Roads";

    public void Build(Runtime runtime)
    {
        var table = new TileTable(runtime, width: 10, depth: 9.5f);
        runtime.Timers.After(0.01f, () =>
        {
            foreach (HexCoord place in HexCoord.AreaRing(HexCoord.Zero, 2).Prepend(HexCoord.Zero))
            {
                // The two production places are left free here, because they are filled
                // afterwards.
                if (place != Mill && place != Sawmill)
                    Lay(table, place, table.Tile(CoverRarityTypes.Common, HexStates.Active, (CoverAt(place), 6)));
            }

            GameHex[] productions =
                [Lay(table, Mill, Production(table, CoverTypes.Field)), Lay(table, Sawmill, Production(table, CoverTypes.Forest))];
            int turn = 0;
            runtime.Timers.Every(3, () =>
            {
                // The counter alternates the two: turn 0 grows the Mill, turn 1 the Sawmill, turn
                // 2 the Mill again.
                GameHex grown = productions[turn++ % productions.Length];
                grown.ChangeSectorLevel(grown.HexCoverData!.Elements[0], 1);
            });
        });
    }

    /// <summary>
    /// The first matching arm wins, so (2, -2) is Town although the Plain arm would match it too.
    /// The centre (0, 0) falls through to Forest.
    /// </summary>
    private static CoverTypes CoverAt(HexCoord place) => place switch
    {
        { Q: 2, R: < 0 } => CoverTypes.Town,
        { Q: < 0, R: > 0 } => CoverTypes.Field,
        { Q: 1, R: < 1 } or { R: -2 } => CoverTypes.Plain,
        _ => CoverTypes.Forest,
    };

    private static HexCoverData Production(TileTable table, CoverTypes cover)
    {
        HexCoverData tile = table.Tile(CoverRarityTypes.Production, HexStates.Active, (cover, 6));
        // Replaces the cover name that the tile came with by one looked up for
        // CoverProductionSimple, at the same size of 6.
        tile.Elements[0].CoverName =
            table.Covers.GetCoverName(tile.Elements[0].BiomeType, cover, 6, CoverRarityTypes.Production, typeof(CoverProductionSimple));
        return tile;
    }

    /// <summary>
    /// Follows the order of a player's move: tile into the hand, start hex, cell, registration,
    /// placing. The hex is read back last, since it is on the board only after placing.
    /// </summary>
    private static GameHex Lay(TileTable table, HexCoord place, HexCoverData tile)
    {
        table.Hand.AddTileToHead(tile);
        table.Board.UpdateStartBoundHex(place);
        table.Board.TryToCreateCell(place.WorldPosition(), tile, tile.SextantRotation);
        table.Board.RegisterCurrentGameHex(isMoving: false);
        table.Board.PlaceCurrentGameHex();
        return table.Board.GetGameHex(place)!;
    }
}
