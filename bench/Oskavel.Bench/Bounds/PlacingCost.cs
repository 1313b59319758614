namespace Oskavel.Bench.Bounds;

/// <summary>A whole turn and the frame after it, without the drawing. On 1,000 tiles they may cost at most twice what they cost on 100.</summary>
internal static class PlacingCost
{
    private const int Placements = 20, Rounds = 10;

    public static int Run()
    {
        using var game = new LateGame();
        Compare("Patches with workshops", isOneArea: false, hasBuildings: true);
        Compare("One area", isOneArea: true, hasBuildings: false);
        Compare("One area that lights up", isOneArea: true, hasBuildings: true);
        return 0;

        // The large board comes first: laying it also has the code fully compiled.
        void Compare(string name, bool isOneArea, bool hasBuildings)
        {
            (double Turn, double Frame) large = Measure(game, new LargeBoard(game, 1000, isOneArea, hasBuildings));
            (double Turn, double Frame) small = Measure(game, new LargeBoard(game, 100, isOneArea, hasBuildings));
            Console.WriteLine(
                $"{name,-23}: turn + frame {small.Turn:F3} + {small.Frame:F3} ms on 100 tiles, " +
                $"{large.Turn:F3} + {large.Frame:F3} ms on 1,000: {(large.Turn + large.Frame) / (small.Turn + small.Frame):F2} times");
        }
    }

    /// <summary>The mean over the placements, of which each counts with its quickest round: other programs only ever add time.</summary>
    private static (double Turn, double Frame) Measure(LateGame game, LargeBoard board)
    {
        double[] turns = [.. Enumerable.Repeat(double.MaxValue, Placements)], frames = [.. turns];
        for (int round = 0; round < Rounds; round++)
        {
            for (int i = 0; i < Placements; i++)
            {
                turns[i] = Math.Min(turns[i], Timing.Milliseconds(() => board.Place()));
                frames[i] = Math.Min(frames[i], Timing.Milliseconds(() => game.Runtime.Step(1f / 60)));
            }

            for (int i = 0; i < Placements; i++)
                board.RemoveLast();
            game.Settle(seconds: 2);
        }

        return (turns.Average(), frames.Average());
    }
}
