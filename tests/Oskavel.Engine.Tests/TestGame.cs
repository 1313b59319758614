using Oskavel.Engine.App;

namespace Oskavel.Engine.Tests;

/// <summary>A game of a test's own, stepped by hand. What it logs is kept, and an unexpected exception fails the test.</summary>
public sealed partial class TestGame : IDisposable
{
    public const float Frame = 1f / 60;

    public TestGame(LaunchOptions? options = null)
    {
        Runtime = new Runtime { Options = options ?? new LaunchOptions() };
        Runtime.Random.Seed(1);
        Runtime.LogSink.Written += line => Lines.Add(line);
    }

    public Runtime Runtime { get; }
    public List<LogLine> Lines { get; } = [];

    public void Step(int frames = 1, float seconds = Frame)
    {
        for (int i = 0; i < frames; i++)
            Runtime.Step(seconds);
    }

    /// <summary>Plays whole frames for about that long.</summary>
    public void Play(float seconds) => Step((int)MathF.Ceiling(seconds / Frame - 0.001f));

    /// <summary>
    /// The bytes that an action allocates: the least of several times, because other tests run beside this one, and what the
    /// runtime does for them is counted now and then.
    /// </summary>
    public static long MemoryTaken(Action act)
    {
        long least = long.MaxValue;
        for (int i = 0; i < 5; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            act();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        return least;
    }

    public long MemoryTaken(int frames) => MemoryTaken(() => Step(frames));

    /// <summary>Takes the exceptions that a test provokes on purpose.</summary>
    public IReadOnlyList<string> TakeExceptions()
    {
        string[] errors = [.. Lines.Where(line => line.Level == LogLevel.Exception).Select(line => line.Text)];
        Lines.RemoveAll(line => line.Level == LogLevel.Exception);
        return errors;
    }

    public void Dispose()
    {
        Runtime.Dispose();
        TakeExceptions().ShouldBeEmpty();
    }
}
