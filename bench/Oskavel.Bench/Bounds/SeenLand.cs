namespace Oskavel.Bench.Bounds;

/// <summary>
/// How much of the land a player sees who never touches the view. Levels and endless lands are played at the best slots, and at random
/// ones, where the land gets ragged. In the lands a quick hand plays as well.
/// </summary>
internal static class SeenLand
{
    private static readonly int[] Levels = [1, 5, 9, 13, 20, 40];

    private static readonly (int Width, int Height)[] Windows = [(1280, 720), (720, 1280)];

    /// <summary>For a land of each of <see cref="SeenPlay.Sizes"/>.</summary>
    private static readonly (float SlotsSeen, float BestHidden, float Moved)[] BoundsOfLands = [(0.97f, 0.02f, 0.3f), (0.93f, 0.05f, 0.5f), (0.8f, 0.15f, 1)];

    public static int Run()
    {
        SeenPlay[] lands =
        [
            .. from isQuick in new[] { false, true } from window in Windows from isAtRandom in new[] { false, true }
               select new SeenPlay(window, isAtRandom, isQuick),
        ];
        SeenPlay[] levels =
        [
            .. from isAtRandom in new[] { false, true } from window in Windows from level in Levels
               select new SeenPlay(window, isAtRandom, level: level),
        ];
        using (var rooms = new SemaphoreSlim(Environment.ProcessorCount))
            Task.WaitAll(lands.Concat(levels).Select(play => Task.Factory.StartNew(() => Play(play, rooms), TaskCreationOptions.LongRunning)));

        var verdict = new Verdict();
        Console.WriteLine(SeenTally.Header);
        SeenTally all = Print("All levels", levels, 0);
        verdict.Expect(all is { ShareOfSlots: >= 0.97f, ShareHidden: <= 0.02f, MovedInTurn: <= 0.2f, TileWidth: >= 75 }, "the view of a level");
        for (int size = 0; size < SeenPlay.Sizes.Length; size++)
        {
            string name = $"lands up to {SeenPlay.Sizes[size]} tiles";
            all = Print($"All {name}", lands, size);
            (float slotsSeen, float bestHidden, float moved) = BoundsOfLands[size];
            verdict.Expect(
                all.ShareOfSlots >= slotsSeen && all.ShareHidden <= bestHidden && all.MovedInTurn <= moved && all.TileWidth >= 28, $"the view of {name}");
        }

        return verdict.ExitCode;
    }

    /// <summary>Each game needs a thread of its own.</summary>
    private static void Play(SeenPlay play, SemaphoreSlim rooms)
    {
        rooms.Wait();
        play.Run();
        rooms.Release();
    }

    private static SeenTally Print(string title, SeenPlay[] plays, int part)
    {
        var sum = new SeenTally();
        foreach (SeenPlay play in plays)
        {
            play.Tallies[part].Print(play.Name);
            sum.Add(play.Tallies[part]);
        }

        sum.Print(title);
        return sum;
    }
}
