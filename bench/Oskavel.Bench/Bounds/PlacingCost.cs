namespace Oskavel.Bench.Bounds;

/// <summary>
/// A whole turn, with a frame after the tile is put down and one after it is confirmed, without the drawing. On 1,000 tiles it may
/// cost at most twice what it costs on 100. Where the land lights up as one area, every turn changes each of its tiles twice, so there
/// it may cost two and a half times as much.
/// </summary>
internal static class PlacingCost
{
    private const int Placements = 20, Rounds = 10, WarmUps = 4;

    public static int Run()
    {
        using var game = new LateGame();
        var verdict = new Verdict();

        // Only then is the code fully compiled. Before, a turn costs up to twice as much, and the board that is measured first seems slow.
        for (int i = 0; i < WarmUps; i++)
            Measure(game, new LargeBoard(game, 1000, isOneArea: true));

        Compare("Patches with workshops", isOneArea: false, hasBuildings: true, most: 2);
        Compare("One area", isOneArea: true, hasBuildings: false, most: 2);
        Compare("One area that lights up", isOneArea: true, hasBuildings: true, most: 2.5);
        return verdict.ExitCode;

        void Compare(string name, bool isOneArea, bool hasBuildings, double most)
        {
            double large = Measure(game, new LargeBoard(game, 1000, isOneArea, hasBuildings));
            double small = Measure(game, new LargeBoard(game, 100, isOneArea, hasBuildings));
            Console.WriteLine($"{name,-23}: {small:F3} ms on 100 tiles, {large:F3} ms on 1,000: {large / small:F2} times");
            verdict.Expect(large <= most * small, $"{name}: a turn costs more than {most} times as much on 1,000 tiles");
        }
    }

    /// <summary>The mean over the placements, of which each counts with its quickest round: other programs only ever add time.</summary>
    private static double Measure(LateGame game, LargeBoard board)
    {
        double[] turns = [.. Enumerable.Repeat(double.MaxValue, Placements)];
        for (int round = 0; round < Rounds; round++)
        {
            for (int i = 0; i < Placements; i++)
                turns[i] = Math.Min(turns[i], Timing.Milliseconds(PlaceAndShow));
            for (int i = 0; i < Placements; i++)
                board.RemoveLast();
            game.Settle(seconds: 2);
        }

        return turns.Average();

        void PlaceAndShow()
        {
            board.Place(whilePending: Show);
            Show();
        }

        void Show() => game.Runtime.Step(1f / 60);
    }
}
