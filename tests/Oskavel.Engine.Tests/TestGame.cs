using System.Diagnostics;
using System.Runtime.CompilerServices;
using Oskavel.Engine.App;

namespace Oskavel.Engine.Tests;

/// <summary>
/// A game of a test's own, stepped by hand. What it logs is kept. An error or an exception in the log fails the test unless the
/// test claims it with <see cref="ExpectErrors"/>, <see cref="TakeErrors"/> or <see cref="TakeExceptions"/>.
/// </summary>
public sealed partial class TestGame : IDisposable
{
    public const float Frame = 1f / 60;

    private const int MostFramesToWait = 3600;
    private static readonly TimeSpan MostTimeToWait = TimeSpan.FromMinutes(1);

    private readonly Lock _linesLock = new();
    private readonly List<IDisposable> _owned = [];

    public TestGame(LaunchOptions? options = null)
    {
        Runtime = new Runtime { Options = options ?? new LaunchOptions() };
        Runtime.Random.Seed(1);
        Runtime.LogSink.Written += line =>
        {
            lock (_linesLock)
                Lines.Add(line);
        };
        OnCreated();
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

    /// <summary>Plays until the condition holds. After 3600 frames the test fails, and the message quotes the condition.</summary>
    public void StepUntil(Func<bool> condition, float seconds = Frame, [CallerArgumentExpression(nameof(condition))] string awaited = "") =>
        RepeatUntil(condition, () => Step(seconds: seconds), MostFramesToWait, awaited);

    /// <summary>
    /// Like <see cref="StepUntil"/>, for what waits for a worker thread. That takes any number of frames on a busy machine, so
    /// the limit is a minute of real time.
    /// </summary>
    public void StepUntilInRealTime(
        Func<bool> condition, float seconds = Frame, [CallerArgumentExpression(nameof(condition))] string awaited = "")
    {
        var waited = Stopwatch.StartNew();
        for (int frame = 0; !condition(); frame++)
        {
            if (waited.Elapsed > MostTimeToWait)
                Assert.Fail($"Waited {MostTimeToWait} in vain for: {awaited}");
            if (frame > MostFramesToWait)
                Thread.Sleep(1);
            Step(seconds: seconds);
        }
    }

    /// <summary>Does something, such as a turn, until the condition holds. The test fails when so many times are not enough.</summary>
    public static void RepeatUntil(
        Func<bool> condition, Action act, int limit, [CallerArgumentExpression(nameof(condition))] string awaited = "")
    {
        for (int times = 0; !condition(); times++)
        {
            if (times == limit)
                Assert.Fail($"Waited {limit} steps in vain for: {awaited}");
            act();
        }
    }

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

    /// <summary>Claims the errors so far that contain one of these texts. Each text must be found; other errors still fail the test.</summary>
    public void ExpectErrors(params string[] texts)
    {
        IReadOnlyList<string> errors = Take(LogLevel.Error, error => texts.Any(error.Contains));
        foreach (string text in texts.Where(text => !errors.Any(error => error.Contains(text))))
            Assert.Fail($"No error in the log contains: {text}");
    }

    /// <summary>Claims all errors so far, for a test that checks each of them: returns their texts and removes them from the log.</summary>
    public IReadOnlyList<string> TakeErrors() => Take(LogLevel.Error, static _ => true);

    /// <summary>Claims the exceptions that a test provokes on purpose: returns their texts and removes them from the log.</summary>
    public IReadOnlyList<string> TakeExceptions() => Take(LogLevel.Exception, static _ => true);

    /// <summary>Disposes of something after the game has ended.</summary>
    public T Own<T>(T owned)
        where T : IDisposable
    {
        _owned.Add(owned);
        return owned;
    }

    public void Dispose()
    {
        Runtime.Dispose();
        _owned.ForEach(owned => owned.Dispose());
        _owned.Clear();
        string[] unclaimed = [.. TakeExceptions(), .. TakeErrors()];
        if (unclaimed.Length > 0)
            Assert.Fail($"The game logged errors that the test did not claim:\n{string.Join('\n', unclaimed.Distinct())}");
    }

    /// <summary>Lets a test project add to the setup of each of its games.</summary>
    partial void OnCreated();

    private string[] Take(LogLevel level, Predicate<string> isClaimed)
    {
        lock (_linesLock)
        {
            string[] texts = [.. Lines.Where(line => line.Level == level && isClaimed(line.Text)).Select(line => line.Text)];
            Lines.RemoveAll(line => line.Level == level && isClaimed(line.Text));
            return texts;
        }
    }
}
