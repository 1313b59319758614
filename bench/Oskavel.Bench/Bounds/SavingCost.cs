using System.IO.Compression;
using System.Text;
using Newtonsoft.Json;
using Oskavel.Game.Flow.Save;

namespace Oskavel.Bench.Bounds;

/// <summary>Saving a level to the disk may take at most twice as long as writing its record as bare JSON with gzip.</summary>
internal static class SavingCost
{
    private const int Rounds = 40;

    public static int Run()
    {
        using var game = new LateGame();
        var verdict = new Verdict();
        var board = new LargeBoard(game, 1000);
        Measure(game, $"{board.Tiles} tiles", verdict);
        game.Play(LateGame.Level, turns: 40);
        Measure(game, $"Level {LateGame.Level}", verdict);
        return verdict.ExitCode;
    }

    private static void Measure(LateGame game, string name, Verdict verdict)
    {
        var saves = game.World.Require<SaveManager>();
        saves.SaveCurrentLocation(force: true);
        SessionData record = saves.LoadLastGame(out _)!;
        double bare = double.MaxValue, save = double.MaxValue;
        for (int round = 0; round < Rounds; round++)
        {
            game.Runtime.Step(1); // The time played changes, so that the store has something new to write.
            saves.FinishWriting();
            bare = Math.Min(bare, Timing.Milliseconds(() => WriteBare(record)));
            save = Math.Min(save, Timing.Milliseconds(() => saves.SaveCurrentLocation(force: true)));
        }

        Console.WriteLine($"{name}: saving takes {save:F2} ms, bare JSON with gzip {bare:F2} ms: {save / bare:F2} times");
        verdict.Expect(save <= 2 * bare, $"{name}: saving takes more than twice as long as bare JSON with gzip");
    }

    private static void WriteBare(SessionData record)
    {
        using var gzip = new GZipStream(new MemoryStream(), CompressionLevel.Optimal);
        gzip.Write(Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(record)));
    }
}
