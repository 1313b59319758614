using System.Diagnostics;
using Oskavel.Game.DevTools.Tools.Autoplay;

namespace Oskavel.Bench.Levels;

/// <summary>The table from which levels are balanced: how the bot does in each, at its best and at its worst intelligence.</summary>
internal static class LevelTable
{
    private const int DefaultSeeds = 10;
    private const string Usage = "Usage: levels FIRST LAST [SEEDS]. Levels count from 1; there are ten seeds unless SEEDS is given.";

    /// <summary>Returns the exit code: 0, 1 if errors were logged, or 2 for invalid arguments.</summary>
    public static int Run(string[] arguments)
    {
        int[] numbers = [.. arguments.Select(word => int.TryParse(word, out int number) ? number : 0)];
        if (numbers.Length is not (2 or 3) || numbers.Min() < 1)
            return Refuse(Usage);

        (int first, int last, int seeds) = (numbers[0], numbers[1], numbers.Length == 3 ? numbers[2] : DefaultSeeds);
        if (new AutoPlaySettings { StartLevel = first, EndLevel = last }.FindRangeFault() is { } fault)
            return Refuse(fault);

        var watch = Stopwatch.StartNew();
        BotPlayer[] best = CreatePlayers(seeds, AutoPlaySettings.IntelligenceMaxLevel), worst = CreatePlayers(seeds, 0);
        PlayAll([.. worst, .. best], first, last); // The slow ones first, so that all cores are busy until the end.

        Console.WriteLine($"{"",5} | {"best intelligence",-32} | worst intelligence");
        Console.WriteLine($"level | {Row("wins", "turns", "tiles left", "errors")} | {Row("wins", "turns", "tiles left", "errors")}");
        for (int level = first; level <= last; level++)
            Console.WriteLine($"{level,5} | {Summarize(best, level)} | {Summarize(worst, level)}");
        Console.WriteLine();
        Console.WriteLine("Wins are those without a revive, and tiles left is their mean. Turns is the mean of all wins, revived ones too.");
        Console.WriteLine($"It took {watch.Elapsed.TotalSeconds:F0} s, and {Environment.CpuUsage.TotalTime.TotalSeconds:F0} s of processor time.");
        return PrintErrors([.. best, .. worst]) ? 1 : 0;
    }

    private static int Refuse(string message)
    {
        Console.Error.WriteLine(message);
        return 2;
    }

    private static BotPlayer[] CreatePlayers(int seeds, int intelligenceLevel) =>
        [.. Enumerable.Range(1, seeds).Select(seed => new BotPlayer(seed, intelligenceLevel))];

    /// <summary>One thread for each core. They are not the pool's, which the games need for saving.</summary>
    private static void PlayAll(BotPlayer[] players, int first, int last)
    {
        int taken = -1, done = 0;
        Task.WaitAll(Enumerable.Range(0, Environment.ProcessorCount).Select(_ => Task.Factory.StartNew(Play, TaskCreationOptions.LongRunning)));
        Console.Error.WriteLine();

        void Play()
        {
            while (Interlocked.Increment(ref taken) is int index && index < players.Length)
            {
                players[index].Play(first, last);
                Console.Error.Write($"\r{Interlocked.Increment(ref done)} of {players.Length} games played");
            }
        }
    }

    private static string Summarize(BotPlayer[] players, int level)
    {
        LevelOutcome[] plays = [.. players.SelectMany(player => player.Outcomes).Where(outcome => outcome.Level == level)];
        LevelOutcome[] wins = [.. plays.Where(play => play.IsWon)];
        LevelOutcome[] unaided = [.. wins.Where(play => !play.NeededRevive)];
        return Row(
            $"{unaided.Length}/{plays.Length}",
            Mean(wins, play => play.Turns),
            Mean(unaided, play => play.TilesLeft),
            $"{plays.Sum(play => play.Errors.Count)}");

        static string Mean(LevelOutcome[] plays, Func<LevelOutcome, int> value) => plays.Length > 0 ? $"{plays.Average(value):F1}" : "-";
    }

    private static string Row(string wins, string turns, string tilesLeft, string errors) => $"{wins,5} {turns,7} {tilesLeft,11} {errors,6}";

    /// <summary>Prints each different error once, with a play in which it came. Returns whether there were any.</summary>
    private static bool PrintErrors(BotPlayer[] players)
    {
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
