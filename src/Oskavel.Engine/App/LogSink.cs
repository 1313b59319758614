namespace Oskavel.Engine.App;

/// <summary>Where the lines of one running game go. Takes lines from any thread.</summary>
public sealed class LogSink
{
    private readonly Lock _lock = new();
    private Action<LogLine>? _listeners;

    /// <summary>Hears every line on the thread that writes it.</summary>
    public event Action<LogLine> Written
    {
        add { lock (_lock) _listeners += value; }
        remove { lock (_lock) _listeners -= value; }
    }

    public void Write(LogLine line) => _listeners?.Invoke(line);
}
