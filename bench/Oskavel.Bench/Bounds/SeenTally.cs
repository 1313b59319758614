/*
 * Measures, turn by turn, how much of the board a player can see and tap. A caller takes FindView
 * before a turn, plays it and hands that point to Add, which projects tiles and slots through the
 * game's camera and adds to running sums. The sums stay raw counts and distances, and ratios are
 * worked out only when read, so tallies can be merged by the other Add before Print writes a row
 * under Header.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Ui.Framework.Hud;

namespace Oskavel.Bench.Bounds;

/// <summary>Adds up what is seen of the land after each turn: in the window, and not beneath the interface.</summary>
internal sealed class SeenTally
{
    /// <summary>
    /// The column widths must match those in Print, or the numbers no longer stand under their
    /// titles.
    /// </summary>
    public static readonly string Header =
        $"{"",-29} {"turns",6} {"tiles seen",11} {"slots seen",11} {"best hidden",12} {"moved, in tiles",16} {"tile's width",13}";

    /// <summary>
    /// Tiles and slots are counted anew each turn, so a tile that lies there for ten turns counts
    /// ten times.
    /// </summary>
    private int _tiles, _tilesSeen, _slots, _slotsSeen, _bestHidden;
    private float _moved, _width;

    public int Turns { get; private set; }

    /// <summary>
    /// Pooled over the turns, so a turn with more slots weighs more: 5 of 10 seen, then 30 of 30,
    /// gives 35 / 40 = 0.875, not 0.75.
    /// </summary>
    public float ShareOfSlots => (float)_slotsSeen / _slots;
    public float ShareHidden => (float)_bestHidden / Turns;
    public float MovedInTurn => _moved / Turns;
    public float TileWidth => _width / Turns;

    /// <summary>The point of the board that the player looks at.</summary>
    public static Vector3 FindView(LateGame game) => game.World.Require<GameCamera>().Rig.Follows!.Position;

    /// <summary>Where a player could tap now.</summary>
    public static Func<HexCoord, bool> FindSeen(LateGame game)
    {
        Camera camera = game.World.Require<GameCamera>().Camera;
        // Taken once, while the camera is read at each call, so a changed interface needs a new
        // function.
        Rect[] hud = [.. FindHud(game)];
        return place =>
        {
            Vector3 point = camera.WorldToViewport(place.WorldPosition());
            var onScreen = new Vector2(point.X, point.Y);
            // The first two tests work in viewport units from 0 to 1, but Interface.IsOver gets
            // pixels, hence the factor.
            return new Rect(0, 0, 1, 1).Contains(onScreen) && !hud.Any(piece => piece.Contains(onScreen)) && !Interface.IsOver(onScreen * camera.PixelSize);
        };
    }

    public static IEnumerable<HexCoord> FindSlots(GridBehaviour board) =>
        board.BoundHexes.Where(static slot => slot.Value.State > BoundHex.States.Disabled).Select(static slot => slot.Key);

    /// <param name="viewBefore">The <see cref="FindView"/> before the turn.</param>
    public void Add(LateGame game, Vector3 viewBefore)
    {
        var board = game.World.Require<GridBehaviour>();
        Camera camera = game.World.Require<GameCamera>().Camera;
        Func<HexCoord, bool> isSeen = FindSeen(game);
        List<HexCoord> slots = [.. FindSlots(board)];
        // Half a tile's width, along the camera's right. A whole tile is Sqrt3 wide, so a move of
        // about 3.46 counts below as 2 tiles.
        Vector3 view = FindView(game), half = camera.Object.Right * (HexCoord.Sqrt3 / 2);
        Turns++;
        _tiles += board.GameHexes.Count;
        _tilesSeen += board.GameHexes.Keys.Count(isSeen);
        _slots += slots.Count;
        _slotsSeen += slots.Count(isSeen);
        _moved += Vector3.Distance(viewBefore, view) / HexCoord.Sqrt3;
        _width += Vector3.Distance(camera.WorldToScreen(view - half), camera.WorldToScreen(view + half));
        // A turn without a best slot adds nothing here, yet still counts in Turns, by which
        // ShareHidden divides.
        if (board.GetBestBoundHexPositionForTile(game.World.Require<TilesHand>().GetCurrentTile(), out HexCoord best, out _, out _) && !isSeen(best))
            _bestHidden++;
    }

    public void Add(SeenTally other)
    {
        Turns += other.Turns;
        _tiles += other._tiles;
        _tilesSeen += other._tilesSeen;
        _slots += other._slots;
        _slotsSeen += other._slotsSeen;
        _bestHidden += other._bestHidden;
        _moved += other._moved;
        _width += other._width;
    }

    public void Print(string name) => Console.WriteLine(
        $"{name,-29} {Turns,6} {(float)_tilesSeen / _tiles,11:P0} {ShareOfSlots,11:P0} {ShareHidden,12:P0} {MovedInTurn,16:F1} {TileWidth,13:F0}");

    /// <summary>Also what takes no taps, in viewport units.</summary>
    private static IEnumerable<Rect> FindHud(LateGame game) =>
        from node in game.World.Require<HudLayout>().ShownPieces.Concat(game.World.FindAll<HudObstacle>().Select(obstacle => (UiNode)obstacle.Object))
        let canvas = node.Canvas!.Node
        let rect = canvas.RectOf(node)
        select Rect.FromCorners((rect.Min - canvas.Rect.Min) / canvas.Rect.Size, (rect.Max - canvas.Rect.Min) / canvas.Rect.Size);
}
