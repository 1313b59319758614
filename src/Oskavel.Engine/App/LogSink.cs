namespace Oskavel.Engine.App;

/// <summary>
/// Receives the log lines of one running game, from any thread. An error that repeats every frame is logged only occasionally,
/// so that it neither slows the game down nor pushes earlier lines out of the log.
/// </summary>
public sealed class LogSink
{
    private const int MostRepeats = 20;
    private const int MostKnownFaults = 100;

    private readonly Lock _lock = new();
    private readonly Dictionary<string, int> _faults = [];
    private Action<LogLine>? _listeners;

    /// <summary>Raised for every line, on the thread that writes it.</summary>
    public event Action<LogLine> Written
    {
        add { lock (_lock) _listeners += value; }
        remove { lock (_lock) _listeners -= value; }
    }

    public void Write(LogLine line)
    {
        int times = line.Level == LogLevel.Exception ? Count(line.Text) : 0;
        if (times <= MostRepeats)
            _listeners?.Invoke(times < MostRepeats ? line : line with { Text = $"{line.Text}\nThis fault is not told again." });
    }

    private int Count(string fault)
    {
        lock (_lock)
        {
            if (_faults.Count == MostKnownFaults && !_faults.ContainsKey(fault))
                _faults.Clear();
            return _faults[fault] = _faults.GetValueOrDefault(fault) + 1;
        }
    }
}
