/*
 * Logs through `Log` while a `LogCapture` listens to the game's sink, then reads the entries after
 * the capture was disposed.
 */
using Oskavel.Engine.App;

namespace Oskavel.Engine.Tests.App;

public sealed class LogCaptureTests
{
    [Fact]
    public void It_keeps_the_latest_lines_with_where_they_came_from_until_it_is_disposed()
    {
        using var game = new TestGame();
        // Four lines come before the end, one more than fits, so the oldest gives way.
        var capture = new LogCapture(game.Runtime.LogSink, capacity: 3);
        Log.Error("dropped");
        Log.Info("plain");
        Log.Warning("careful");
        Log.Exception(Should.Throw<FormatException>(() => int.Parse("x")));
        capture.Dispose();
        Log.Info("too late");

        IReadOnlyList<LogEntry> entries = capture.GetEntries();
        entries[0].ShouldBe(new LogEntry(LogLevel.Info, "plain", ""));
        // The trace begins at the caller, not inside the log.
        entries[1].StackTrace.Split('\n')[0].ShouldContain(nameof(LogCaptureTests));
        entries[2].Message.ShouldStartWith("System.FormatException");
        entries[2].Message.ShouldNotContain(" at ");
        entries[2].StackTrace.ShouldContain("Int32.Parse");
        (entries.Count, capture.ErrorCount).ShouldBe((3, 2));
        game.ExpectErrors("dropped");
        game.TakeExceptions();
    }
}
