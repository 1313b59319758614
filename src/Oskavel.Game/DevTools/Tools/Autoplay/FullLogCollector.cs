using System.Text;
using System.Text.RegularExpressions;
using Oskavel.Engine.App;
using Oskavel.Engine.Timing;
using Oskavel.Game.Core;

namespace Oskavel.Game.DevTools.Tools.Autoplay;

/// <summary>Records every line of the log, from any thread, as plain text. It is never cleared.</summary>
public sealed partial class FullLogCollector : Singleton<FullLogCollector>
{
    private readonly StringBuilder _fullLog = new(1024);
    private readonly Lock _logEntriesLock = new();
    private readonly Clock _clock = Runtime.Current.Clock; // Other threads have no current runtime.

    [GeneratedRegex(@"(<.>|<color=.*?>|<\/color>|<\/.>)")]
    private static partial Regex RichTextTags { get; }

    /// <summary>The lines of a stack trace that belong to tasks, threads and logging itself.</summary>
    [GeneratedRegex(@"^ *at (System\.(Runtime|Threading)|[\w.]+\.(Log|LogSink|GameDebug|FullLogCollector))\..*\n?", RegexOptions.Multiline)]
    private static partial Regex MachineryFrames { get; }

    public string GetFullLog()
    {
        lock (_logEntriesLock)
            return _fullLog.ToString();
    }

    protected override void OnEnable() => Runtime.Current.LogSink.Written += ReceivedLog;

    protected override void OnDisable() => Runtime.Current.LogSink.Written -= ReceivedLog;

    private void ReceivedLog(LogLine line)
    {
        LogEntry entry = LogCapture.ToEntry(line);
        DateTime now = _clock.UtcNow.ToLocalTime();
        string message = RichTextTags.Replace(entry.Message, ""), callers = MachineryFrames.Replace(entry.StackTrace, "");
        lock (_logEntriesLock)
            _fullLog.Append($"{now.Minute}:{now.Second}  {entry.Level}\n{message}\n{callers}\n\n");
    }
}
