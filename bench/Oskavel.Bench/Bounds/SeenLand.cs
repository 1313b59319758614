using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework.Hud;

namespace Oskavel.Bench.Bounds;

/// <summary>
/// How much of the land a player sees who never touches the view, at rest after each turn: in the window, and not beneath the
/// interface. The bot plays once at the best slots, and once at random ones, where the land gets ragged.
/// </summary>
internal static class SeenLand
{
    private const int TurnsOfLevel = 50, TurnsOfLand = 200;

    /// <summary>Stands in place of a level.</summary>
    private const int EndlessLand = 0;

    private static readonly int[] Levels = [1, 5, 9, 13, 20, 40];

    private static readonly (int Width, int Height)[] Windows = [(1280, 720), (720, 1280)];

    public static int Run()
    {
        var verdict = new Verdict();
        Run(isAtRandom: false, verdict);
        Run(isAtRandom: true, verdict);
        return verdict.ExitCode;
    }

    private static void Run(bool isAtRandom, Verdict verdict)
    {
        (string Name, (int Width, int Height) Window, int Level)[] plays =
        [
            .. from window in Windows
               from level in Levels.Append(EndlessLand)
               select ($"{window.Width}x{window.Height}, {(level == EndlessLand ? "endless" : $"level {level}")}", window, level),
        ];
        var tallies = new Tally[plays.Length];
        Task.WaitAll(plays.Select((play, index) => Task.Factory.StartNew(
            () => tallies[index] = Measure(play.Window, play.Level, isAtRandom), TaskCreationOptions.LongRunning)));

        Console.WriteLine(
            $"{(isAtRandom ? "At random slots" : "At the best slots"),-22} {"turns",6} {"tiles seen",11} {"slots seen",11} {"best hidden",12} {"moved, in tiles",16} {"tile's width",13}");
        Tally levels = new(), lands = new();
        for (int i = 0; i < plays.Length; i++)
        {
            tallies[i].Print(plays[i].Name);
            (plays[i].Level == EndlessLand ? lands : levels).Add(tallies[i]);
        }

        levels.Print("All levels");
        lands.Print("All endless lands");
        verdict.Expect(levels is { ShareOfSlots: >= 0.97f, ShareHidden: <= 0.02f, MovedInTurn: <= 0.2f, TileWidth: >= 75 }, "the view of a level");
        verdict.Expect(lands is { ShareOfSlots: >= 0.85f, ShareHidden: <= 0.05f, MovedInTurn: <= 0.7f }, "the view of an endless land");
    }

    private static Tally Measure((int Width, int Height) window, int level, bool isAtRandom)
    {
        var tally = new Tally();
        int turns = level == EndlessLand ? TurnsOfLand : TurnsOfLevel;
        for (ulong seed = 1; tally.Turns < turns; seed++)
        {
            using var game = new LateGame(level: level == EndlessLand ? LateGame.Level : level);
            game.Runtime.Random.Seed(seed);
            game.Runtime.Screen.Set(window.Width, window.Height);
            if (level == EndlessLand)
                game.StartOpenLevel(LevelTypes.Endless);
            else
                game.StartLevel(level);
            Play(game, tally, turns, isAtRandom);
        }

        return tally;
    }

    /// <summary>Plays until the level is over or the tally has so many turns.</summary>
    private static void Play(LateGame game, Tally tally, int turns, bool isAtRandom)
    {
        while (tally.Turns < turns)
        {
            Vector3 before = FindView(game);
            game.PlayOn(game.Manager.GetSessionTurnCount() + 1, isAtRandom);
            if (game.Manager.GameState.Value != GameStates.Game || game.Manager.Session.Value!.State.Value != Session.States.Game)
                return;
            Add(game, tally, Vector3.Distance(before, FindView(game)));
        }
    }

    private static Vector3 FindView(LateGame game) => game.World.Require<GameCamera>().Rig.Follows!.Position;

    private static void Add(LateGame game, Tally tally, float moved)
    {
        var board = game.World.Require<GridBehaviour>();
        Camera camera = game.World.Require<CameraController>().GetCamera()!;
        Rect[] hud = [.. FindHud(game)];
        List<HexCoord> slots = [.. board.BoundHexes.Where(slot => slot.Value.State > BoundHex.States.Disabled).Select(slot => slot.Key)];
        tally.Turns++;
        tally.Tiles += board.GameHexes.Count;
        tally.TilesSeen += board.GameHexes.Keys.Count(IsSeen);
        tally.Slots += slots.Count;
        tally.SlotsSeen += slots.Count(IsSeen);
        tally.Moved += moved / HexCoord.Sqrt3;
        tally.Width += FindTileWidth(game, camera);
        if (board.GetBestBoundHexPositionForTile(game.World.Require<TilesHand>().GetCurrentTile(), out HexCoord best, out _, out _) && !IsSeen(best))
            tally.BestHidden++;

        bool IsSeen(HexCoord place)
        {
            Vector3 point = camera.WorldToViewport(place.WorldPosition());
            var onScreen = new Vector2(point.X, point.Y);
            return new Rect(0, 0, 1, 1).Contains(onScreen) && !hud.Any(piece => piece.Contains(onScreen)) && !Interface.IsOver(onScreen * camera.PixelSize);
        }
    }

    /// <summary>In pixels, in the middle of the view.</summary>
    private static float FindTileWidth(LateGame game, Camera camera)
    {
        Vector3 middle = FindView(game), half = camera.Object.Right * (HexCoord.Sqrt3 / 2);
        return Vector3.Distance(camera.WorldToScreen(middle - half), camera.WorldToScreen(middle + half));
    }

    /// <summary>Also what takes no taps, in viewport units.</summary>
    private static IEnumerable<Rect> FindHud(LateGame game) =>
        from node in game.World.Require<HudLayout>().ShownPieces.Concat(game.World.FindAll<HudObstacle>().Select(obstacle => (UiNode)obstacle.Object))
        let canvas = node.Canvas!.Node
        let rect = canvas.RectOf(node)
        select Rect.FromCorners((rect.Min - canvas.Rect.Min) / canvas.Rect.Size, (rect.Max - canvas.Rect.Min) / canvas.Rect.Size);

    private sealed class Tally
    {
        public int Turns, Tiles, TilesSeen, Slots, SlotsSeen, BestHidden;
        public float Moved, Width;

        public float ShareOfSlots => (float)SlotsSeen / Slots;
        public float ShareHidden => (float)BestHidden / Turns;
        public float MovedInTurn => Moved / Turns;
        public float TileWidth => Width / Turns;

        public void Add(Tally other)
        {
            Turns += other.Turns;
            Tiles += other.Tiles;
            TilesSeen += other.TilesSeen;
            Slots += other.Slots;
            SlotsSeen += other.SlotsSeen;
            BestHidden += other.BestHidden;
            Moved += other.Moved;
            Width += other.Width;
        }

        public void Print(string name) => Console.WriteLine(
            $"{name,-22} {Turns,6} {(float)TilesSeen / Tiles,11:P0} {ShareOfSlots,11:P0} {ShareHidden,12:P0} {MovedInTurn,16:F1} {TileWidth,13:F0}");
    }
}
