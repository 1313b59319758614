using System.Diagnostics;

namespace Oskavel.Engine.App;

/// <summary>Keeps the latest lines of a game's log, from any thread, until it is disposed.</summary>
public sealed class LogCapture : IDisposable
{
    private const string FirstFrame = "\n   at ";

    private readonly Lock _lock = new();
    private readonly Queue<LogEntry> _entries = new();
    private readonly LogSink _sink;
    private readonly int _capacity;

    /// <param name="capacity">Beyond so many entries the oldest is dropped.</param>
    public LogCapture(LogSink sink, int capacity = 5000)
    {
        (_sink, _capacity) = (sink, capacity);
        sink.Written += Keep;
    }

    /// <summary>Changes whenever the entries do.</summary>
    public int Version { get; private set; }

    /// <summary>The errors and exceptions since it was made or cleared, dropped ones included.</summary>
    public int ErrorCount { get; private set; }

    /// <summary>Returns a copy of the entries, the oldest first.</summary>
    public IReadOnlyList<LogEntry> GetEntries()
    {
        lock (_lock)
            return [.. _entries];
    }

    public void Clear()
    {
        lock (_lock)
        {
            _entries.Clear();
            ErrorCount = 0;
            Version++;
        }
    }

    public void Dispose() => _sink.Written -= Keep;

    private void Keep(LogLine line)
    {
        LogEntry entry = ToEntry(line);
        lock (_lock)
        {
            if (_entries.Count == _capacity)
                _entries.Dequeue();
            _entries.Enqueue(entry);
            if (line.Level >= LogLevel.Error)
                ErrorCount++;
            Version++;
        }
    }

    /// <summary>Adds the stack trace to a line. Call it while the line is being written.</summary>
    public static LogEntry ToEntry(LogLine line)
    {
        if (line.Level == LogLevel.Info)
            return new LogEntry(line.Level, line.Text, "");
        if (line.Level == LogLevel.Exception && line.Text.IndexOf(FirstFrame, StringComparison.Ordinal) is >= 0 and int end)
            return new LogEntry(line.Level, line.Text[..end].TrimEnd(), line.Text[(end + 1)..]);

        IEnumerable<StackFrame> callers = new StackTrace().GetFrames()
            .SkipWhile(frame => frame.GetMethod()?.DeclaringType?.Name is nameof(LogCapture) or nameof(LogSink) or nameof(Log));
        return new LogEntry(line.Level, line.Text, new StackTrace(callers).ToString().TrimEnd());
    }
}
