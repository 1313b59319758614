/*
 * Lays out a labelled grid of tiles, one cell for each entry of the Shown table. Build works out
 * the rows, sets up one TileTable large enough for them, and calls each entry's action with that
 * table and a place. The actions share a few helpers: Put makes a turnable tile, Placed goes on
 * from there and lays it down, and Slot, Point, Gift and Repeat bring in free slots, rewards or
 * looping effects. The loops run as routines on the tiles, so Build itself returns at once.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Features.SpecialTiles.Pickups;
using Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

namespace Oskavel.Showcase.Scenes;

/// <summary>A tile at every place and in every state in which the game shows it, free slots, what lies on the board, and what flies up around tiles.</summary>
public sealed class TileStatesScene : IShowcaseScene
{
    private const float Across = 2.3f;
    private const float Deep = 3.3f;

    /// <summary>
    /// The position in this list decides the cell: entries fill one row, then the next. Rows are
    /// counted from the length, so a new entry needs no other change.
    /// </summary>
    private static readonly (string Name, Action<TileTable, Vector3> Show)[] Shown =
    [
        ("In the hand", (table, place) => Sample(table, place)),
        ("Fits nowhere", (table, place) => Sample(table, place).ShowIndicator(true)),
        ("Being placed", (table, place) => Put(table, place)),
        ("On the board", (table, place) => Placed(table, place)),
        ("Asleep", (table, place) => Placed(table, place, HexStates.Disable)),
        ("Lit up", (table, place) => Light(Placed(table, place))),
        ("Greyed", (table, place) => Placed(table, place).SetCoverState(CoverStates.Grayscale)),
        ("Frozen", (table, place) => Put(table, place, state: HexStates.RotationDisable)),
        ("Super part", (table, place) => Put(table, place, CoverRarityTypes.SuperPart)),
        ("Unique", (table, place) => Put(table, place, CoverRarityTypes.Unique)),
        ("Production", (table, place) => Put(table, place, CoverRarityTypes.Production)),
        ("Bonus", (table, place) => Put(table, place, CoverRarityTypes.Bonus)),
        ("Quest", (table, place) => Put(table, place, CoverRarityTypes.NavMeshQuest)),
        ("Matching reward", (table, place) => Put(table, place, CoverRarityTypes.MatchingReward)),
        ("Free slot", (table, place) => Slot(table, place, BoundHex.States.Active)),
        ("Just right here", (table, place) => Slot(table, place, BoundHex.States.ActivePlus)),
        ("Begin here", (table, place) => Slot(table, place, BoundHex.States.Bouncing)),
        ("Tiles to win", (table, place) => Point(table, place, PoiTypes.Tile)),
        ("Stars to win", (table, place) => Point(table, place, PoiTypes.ScoreMult)),
        ("Stars", (table, place) => Gift(table, place, PickUpTypes.Score)),
        ("A tile", (table, place) => Gift(table, place, PickUpTypes.Tile)),
        ("An upgrade", (table, place) => Gift(table, place, PickUpTypes.Upgrade)),
        ("Level up", (table, place) => Repeat(table, place, TileEffects.Upgrade, hex => (hex.HexVisual as HexVisual)?.LevelUpTween())),
        ("Level down", (table, place) => Repeat(table, place, TileEffects.Degrade)),
        ("Landing", (table, place) => Repeat(table, place, TileEffects.Poof, hex => hex.Shake())),
        ("Converted", (table, place) => Repeat(table, place, TileEffects.Convert)),
        ("Awake", (table, place) => Repeat(table, place, TileEffects.Activate)),
        ("Thawed", (table, place) => Repeat(table, place, TileEffects.IceBreaks)),
    ];

    public string Name => "Places and states of a tile";

    public void Build(Runtime runtime)
    {
        int columns = runtime.Screen.Width > runtime.Screen.Height ? 8 : 4;
        // Rounds up, so that a partly filled last row still counts. The 28 entries give (28 + 7) /
        // 8 = 4 rows with 8 columns and (28 + 3) / 4 = 7 rows with 4.
        int rows = (Shown.Length + columns - 1) / columns;
        var table = new TileTable(runtime, (columns + 0.3f) * Across, (rows + 0.4f) * Deep);
        for (int i = 0; i < Shown.Length; i++)
        {
            // The grid is centred on the origin, where the camera looks. With 8 columns entry 0
            // gets x = -3.5 * 2.3 = -8.05 and z = 1.5 * 3.3 + 0.7 = 5.65. The 0.7 is half the 1.4
            // between tile and name, so the two lie evenly around the middle of their row.
            var place = new Vector3((i % columns - (columns - 1) / 2f) * Across, 0, ((rows - 1) / 2f - i / columns) * Deep + 0.7f);
            Shown[i].Show(table, place);
            table.AddName(place + new Vector3(0, -0.2f, -1.4f), Shown[i].Name);
        }
    }

    /// <summary>
    /// The pieces cover 3 + 2 + 1 = 6 sides: forest on sides 0 to 2, town on 3 and 4, field on 5.
    /// </summary>
    private static HexCoverData Tile(TileTable table, CoverRarityTypes rarity, HexStates state) =>
        table.Tile(rarity, state, (CoverTypes.Forest, 3), (CoverTypes.Town, 2), (CoverTypes.Field, 1));

    /// <summary>A tile that can still be turned. These stand beside each other, not on places of the board.</summary>
    private static GameHex Put(
        TileTable table, Vector3 place, CoverRarityTypes rarity = CoverRarityTypes.Common, HexStates state = HexStates.Active)
    {
        GameHex hex = table.Board.Config.PrefabClassic.Create(setUp: hex => hex.Object.Position = place);
        // The state goes to Init here and, through Tile, into the cover data below, so that both
        // hold the same one.
        hex.Init(HexCoordExt.GridPosFromWorld(place), table.Board, state, visibilityDistance: 0);
        hex.SetCoverData(Tile(table, rarity, state));
        hex.SetSextantRotation(0, withNotify: false);
        return hex;
    }

    private static GameHex Placed(TileTable table, Vector3 place, HexStates state = HexStates.Active)
    {
        GameHex hex = Put(table, place, state: state);
        hex.Place(byUser: false);
        return hex;
    }

    private static void Light(GameHex hex)
    {
        // Sides 0 to 2 are the three that Tile gives to the forest, so one whole piece lights up.
        for (int side = 0; side < 3; side++)
            hex.SetSectorHighlight(side, isHighlighted: true);
    }

    private static SampleHex Sample(TileTable table, Vector3 place)
    {
        SampleHex hex = table.Board.Config.SampleHexClassic.Create(setUp: hex => hex.Object.Position = place);
        hex.SetCoverData(Tile(table, CoverRarityTypes.Common, HexStates.Active));
        return hex;
    }

    private static void Slot(TileTable table, Vector3 place, BoundHex.States state)
    {
        BoundHex slot = table.Board.Config.BoundHex.Create(setUp: slot => slot.Object.Position = place);
        slot.Init(HexCoordExt.GridPosFromWorld(place), table.Board, table.Hand, lifeTime: 0, charge: 0);
        slot.SetBoundOverrideState(state);
    }

    private static void Point(TileTable table, Vector3 place, PoiTypes kind)
    {
        Slot(table, place, BoundHex.States.Active);
        // A kind without a prefab would fail here with a null reference, so Shown may only name
        // kinds that the board's config knows. Each cast below acts only on its own type, so one
        // method serves both kinds.
        PoiHexBase point = table.Board.Config.GetPoiPrefab(kind)!.Create(setUp: point => point.Object.Position = place);
        (point as TilePoiHex)?.SetAmount(3);
        (point as ScoreMultPoiHex)?.SetMult(2);
    }

    private static void Gift(TileTable table, Vector3 place, PickUpTypes kind)
    {
        Placed(table, place);
        table.Board.Config.GetPickupPrefab(kind)!.Create(setUp: gift => gift.Object.Position = place + new Vector3(0.3f, 0, -0.35f));
    }

    private static void Repeat(TileTable table, Vector3 place, ITemplate<PoolableFx> effect, Action<GameHex>? motion = null)
    {
        GameHex hex = Placed(table, place);
        // The routine has no end of its own: effect and motion start together, then again every
        // 2.5 seconds. Without a motion only the effect repeats.
        hex.StartRoutine(Steps());

        IEnumerator<Pause> Steps()
        {
            while (true)
            {
                Pool.Instance.CreateObject(effect, hex.Object);
                motion?.Invoke(hex);
                yield return Pause.Seconds(2.5f);
            }
        }
    }
}
