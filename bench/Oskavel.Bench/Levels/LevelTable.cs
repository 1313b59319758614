/*
 * Lets bots of three intelligence levels play the same range of levels with the same seeds, and
 * prints one row of figures for each level. Run checks the arguments, creates a BotPlayer for each
 * seed and intelligence, and has PlayAll play them on several threads. Only when all are done does
 * it read their Outcomes, which PlaysOf picks by level and Summarize turns into a row. The errors
 * that the plays collected come last and decide the exit code.
 */
using System.Diagnostics;
using System.Globalization;
using Oskavel.Game.DevTools.Tools.Autoplay;

namespace Oskavel.Bench.Levels;

/// <summary>The table from which levels are balanced: how the bot does in each, at its best, like a casual player, and at its worst.</summary>
internal static class LevelTable
{
    private const int DefaultSeeds = 10;

    /// <summary>The intelligence level at which the bot does about as well as people who don't think long.</summary>
    private const int CasualIntelligence = 6;

    private const string Usage = "Usage: levels FIRST LAST [SEEDS]. Levels count from 1; there are ten seeds unless SEEDS is given.";

    /// <summary>Returns the exit code: 0, 1 if errors were logged, or 2 for invalid arguments.</summary>
    public static int Run(string[] arguments)
    {
        // A word that isn't a number becomes 0, which the next check refuses together with real
        // numbers below 1.
        int[] numbers = [.. arguments.Select(word => int.TryParse(word, out int number) ? number : 0)];
        // The length is tested first because Min throws on an empty array. A SEEDS of 0 is refused
        // too, so there is at least one player of each kind.
        if (numbers.Length is not (2 or 3) || numbers.Min() < 1)
            return Refuse(Usage);

        (int first, int last, int seeds) = (numbers[0], numbers[1], numbers.Length == 3 ? numbers[2] : DefaultSeeds);
        // The bot's own settings judge the range, and their message is shown as it is.
        if (new AutoPlaySettings { StartLevel = first, EndLevel = last }.FindRangeFault() is { } fault)
            return Refuse(fault);

        var watch = Stopwatch.StartNew();
        BotPlayer[] best = CreatePlayers(seeds, AutoPlaySettings.IntelligenceMaxLevel);
        BotPlayer[] casual = CreatePlayers(seeds, CasualIntelligence), worst = CreatePlayers(seeds, 0);
        PlayAll([.. worst, .. casual, .. best], first, last); // The slow ones first, so that all cores are busy until the end.

        // The widths are those of the groups in Row with the spaces between: 5 + 6 + 5 + 6 + 5 + 7
        // + 6 + 6 and seven spaces make 53, and 5 + 6 + 6 and two make 19. They must change with
        // its format.
        Console.WriteLine($"{"",11} | {"best intelligence",-53} | {"casual",-19} | worst");
        Console.WriteLine(Row("level", "tiles", "wins", "turns", "most", "left", "least", "coins", "waves", "gems", "wins", "turns", "left", "wins", "turns"));
        for (int level = first; level <= last; level++)
            Console.WriteLine(Summarize(level, PlaysOf(best, level), PlaysOf(casual, level), PlaysOf(worst, level)));
        Console.WriteLine();
        Console.WriteLine("No revive, advertisement or purchase is used. Turns and the tiles left are means of the wins, with the most turns and");
        Console.WriteLine("the fewest tiles beside them. Coins and gems are all that was earned so far, also from the chests of levels,");
        Console.WriteLine("and waves the coins among them that golden waves paid.");
        Console.WriteLine($"It took {watch.Elapsed.TotalSeconds:F0} s, and {Environment.CpuUsage.TotalTime.TotalSeconds:F0} s of processor time.");
        return PrintErrors([.. best, .. casual, .. worst]) ? 1 : 0;
    }

    /// <summary>
    /// Writes to the error stream, as the progress does, so that redirected output holds nothing
    /// but the table and its notes.
    /// </summary>
    private static int Refuse(string message)
    {
        Console.Error.WriteLine(message);
        return 2;
    }

    /// <summary>
    /// Seeds run from 1 in each group, so the three intelligence levels are compared on the same
    /// seeds.
    /// </summary>
    private static BotPlayer[] CreatePlayers(int seeds, int intelligenceLevel) =>
        [.. Enumerable.Range(1, seeds).Select(seed => new BotPlayer(seed, intelligenceLevel))];

    /// <summary>One thread for each core. They are not the pool's, which the games need for saving.</summary>
    private static void PlayAll(BotPlayer[] players, int first, int last)
    {
        // Starts at -1 because Increment returns the new value: the first thread to ask gets index
        // 0.
        int taken = -1, done = 0;
        // If a player throws, its thread ends while the others play on. The exception comes out
        // here after all have stopped.
        Task.WaitAll(Enumerable.Range(0, Environment.ProcessorCount).Select(_ => Task.Factory.StartNew(Play, TaskCreationOptions.LongRunning)));
        Console.Error.WriteLine();

        void Play()
        {
            // The pattern always matches and only names the index. Each index is given out once,
            // so no two threads share a player; an index past the end stops the thread.
            while (Interlocked.Increment(ref taken) is int index && index < players.Length)
            {
                players[index].Play(first, last);
                // The carriage return overwrites the same console line. Games finish out of order,
                // so a count of its own is needed beside the index.
                Console.Error.Write($"\r{Interlocked.Increment(ref done)} of {players.Length} games played");
            }
        }
    }

    private static LevelOutcome[] PlaysOf(BotPlayer[] players, int level) =>
        [.. players.SelectMany(player => player.Outcomes).Where(outcome => outcome.Level == level)];

    /// <summary>
    /// Needs at least one play in best, since Max throws on none. Wins may be missing, which Of
    /// takes care of.
    /// </summary>
    private static string Summarize(int level, LevelOutcome[] best, LevelOutcome[] casual, LevelOutcome[] worst)
    {
        LevelOutcome[] wins = WinsOf(best), casualWins = WinsOf(casual), luckyWins = WinsOf(worst);
        return Row(
            level,
            best.Max(play => play.StartTiles),
            $"{wins.Length}/{best.Length}",
            Of(wins, plays => plays.Average(play => play.Turns)),
            Of(wins, plays => plays.Max(play => play.Turns)),
            Of(wins, plays => plays.Average(play => play.TilesLeft)),
            Of(wins, plays => plays.Min(play => play.TilesLeft)),
            Of(wins, plays => plays.Average(play => play.Coins)),
            Of(wins, plays => plays.Average(play => play.WaveCoins)),
            Of(wins, plays => plays.Average(play => play.Gems)),
            $"{casualWins.Length}/{casual.Length}",
            Of(casualWins, plays => plays.Average(play => play.Turns)),
            Of(casualWins, plays => plays.Average(play => play.TilesLeft)),
            $"{luckyWins.Length}/{worst.Length}",
            Of(luckyWins, plays => plays.Average(play => play.Turns)));

        static LevelOutcome[] WinsOf(LevelOutcome[] plays) => [.. plays.Where(play => play.IsWon)];
        // Average, Max and Min throw on an empty array, so a level without wins shows a dash. With
        // 7 wins of 10, the figure covers those 7.
        static string Of(LevelOutcome[] plays, Func<LevelOutcome[], double> figure) => plays.Length > 0 ? $"{figure(plays):F0}" : "-";
    }

    /// <summary>
    /// Headings and figures share this format, which keeps them aligned. It needs 15 cells; with
    /// fewer, string.Format throws.
    /// </summary>
    private static string Row(params object[] cells) =>
        string.Format(CultureInfo.InvariantCulture, "{0,5} {1,5} | {2,5} {3,6} {4,5} {5,6} {6,5} {7,7} {8,6} {9,6} | {10,5} {11,6} {12,6} | {13,5} {14,6}", cells);

    /// <summary>Prints each different error once, with a play in which it came. Returns whether there were any.</summary>
    private static bool PrintErrors(BotPlayer[] players)
    {
        // Grouped by the text of the error, so each group holds the plays in which it came, in the
        // order of the players. An error logged twice in one play counts twice.
        var errors = (
            from player in players
            from outcome in player.Outcomes
            from text in outcome.Errors
            group $"level {outcome.Level}, seed {player.Seed}, intelligence {player.IntelligenceLevel}" by text).ToList();
        foreach (IGrouping<string, string> error in errors)
            Console.WriteLine($"\n{error.Count()} times, such as in {error.First()}:\n{error.Key}");
        return errors.Count > 0;
    }
}
