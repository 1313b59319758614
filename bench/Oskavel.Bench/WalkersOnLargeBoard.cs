/*
 * Measures the sixty frames that follow a tile placement on a large board with walkers, and prints
 * the four slowest beside an ordinary frame. Run lays the board, adds the quests and lets the game
 * settle before it takes the ordinary frames. Then it places nine more tiles, with a measurement
 * after each. Place and Measure work on the same runtime, so the order of their calls decides
 * which board is measured.
 */
using System.Diagnostics;
using Oskavel.Engine.App;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.NavMeshQuests;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;

namespace Oskavel.Bench;

/// <summary>
/// The frames after a placement on 1,000 tiles with a boat, a hiker and creatures, without the drawing. They include the update of
/// the walking surface and the search for a way. The ordinary frame is the lower bound. Frames are paced as in the game, because
/// a worker builds the surface between them.
/// </summary>
internal static class WalkersOnLargeBoard
{
    private const float Frame = 1f / 60;
    private const int Tiles = 1000;
    private const int Placements = 9;
    private const int FramesAfterPlacement = 60;

    public static int Run()
    {
        using var runtime = new Runtime();
        GameManager manager = OpenLevel.Start(runtime);
        GridBehaviour board = runtime.World.Require<GridBehaviour>();
        // The list must yield at least 1,009 places: 1,000 for the board and the next nine for the
        // measured placements. Its order matters, because each place must be a free slot when its
        // turn comes, or Place throws.
        List<HexCoord> places = [board.StartGridPosition, .. HexCoord.AreaRing(board.StartGridPosition, 19)];
        foreach (HexCoord place in places.Take(Tiles))
            Place(place);

        Model quests = runtime.World.Require<NavMeshQuestManager>().Controller.Value!.Model;
        // The places for water have a negative Q and those for forest a positive one, which
        // matches the halves that Place lays.
        quests.CreateActorHex(new HexCoord(-15, 0), CoverTypes.Water);
        quests.CreateActorHex(new HexCoord(15, 0), CoverTypes.Forest);
        quests.CreateTargetHex(new HexCoord(-1, 24), CoverTypes.Water);
        quests.CreateTargetHex(new HexCoord(1, -24), CoverTypes.Forest);
        // At 60 frames a second this is 20 seconds of game time, so that the start of the quests
        // stays out of the ordinary frames.
        for (int i = 0; i < 1200; i++)
            runtime.Step(Frame);

        double ordinary = Median(Measure());
        List<double[]> runs = [];
        foreach (HexCoord place in places.Skip(Tiles).Take(Placements))
        {
            Place(place);
            runs.Add(Measure());
        }

        Console.WriteLine($"Ordinary frame: {ordinary:F2} ms");
        // Each frame number gets its median over the nine runs, so a delay that strikes a single
        // run does not show. The pairs are ordered by time first, which puts the slowest on top.
        foreach ((double time, int frame) in Enumerable.Range(0, FramesAfterPlacement)
            .Select(frame => (Median(runs.Select(run => run[frame])), frame)).OrderDescending().Take(4))
            Console.WriteLine($"Frame {frame + 1} after a placement: {time:F2} ms");
        return 0;

        void Place(HexCoord place)
        {
            // A place with Q = -1 gets water, one with Q = 0 forest.
            HexCoverData tile = PlacingTiles.Tile(place.Q < 0 ? CoverTypes.Water : CoverTypes.Forest);
            runtime.World.Require<TilesHand>().AddTileToHead(tile);
            if (!manager.CreateHex(place.WorldPosition(), tile, 0, isMoving: false))
                throw new InvalidOperationException("There is no free slot for the tile.");
            manager.ApplyGameHexManipulation();
        }

        double[] Measure()
        {
            var times = new double[FramesAfterPlacement];
            for (int i = 0; i < times.Length; i++)
            {
                long start = Stopwatch.GetTimestamp();
                runtime.Step(Frame);
                times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                // The pause comes after the reading, so it is not part of the frame's time.
                Thread.Sleep(TimeSpan.FromSeconds(Frame));
            }

            return times;
        }
    }

    /// <summary>
    /// Nine values give the one at index 4, the true middle; sixty give index 30, the upper of the
    /// two in the middle.
    /// </summary>
    private static double Median(IEnumerable<double> times) => times.Order().ElementAt(times.Count() / 2);
}
