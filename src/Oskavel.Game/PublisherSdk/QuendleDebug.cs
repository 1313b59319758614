/*
 * Filters and tags the SDK's log lines and passes them to the engine's log. The flags live in a
 * State object held by the runtime, and InitDebugLogs sets them when QNManager starts. If the
 * remote settings ask for it, a line also goes to the bridge's own log file.
 */
using Oskavel.Engine.App;

namespace Oskavel.Game.PublisherSdk;

/// <summary>The SDK's own log: silent unless the program runs in developer mode. All lines have one level.</summary>
public static class QuendleDebug
{
    private const string Tag = "[Quendle]: ";
    private const string ErrorTag = "[Quendle][Error]: ";

    public enum LogLevel
    {
        Verbose = 0,
        Warning = 1,
        Error = 2,
    }

    private static State Current => Runtime.Current.Static<State>();

    public static bool disableQuendleLogs
    {
        get => Current.IsDisabled;
        set => Current.IsDisabled = value;
    }

    /// <summary>
    /// Until this is called the flag is false and lines are dropped.
    /// </summary>
    public static void InitDebugLogs(bool debugFlag, LogLevel logLevel = LogLevel.Verbose)
    {
        Current.DebugFlag = debugFlag;
        Current.Level = logLevel;
    }

    public static void Log(string message) => Write(Tag + message);

    public static void LogWarning(string message) => Write(Tag + message);

    public static void LogError(string message) => Write(ErrorTag + message);

    private static void Write(string line)
    {
        State state = Current;
        if (state.IsDisabled || !state.DebugFlag)
            return;

        // The configured level decides, not the method that was called: at Verbose even LogError
        // writes an info line, recognisable only by its tag.
        switch (state.Level)
        {
            case LogLevel.Error:
                // The longer name is needed because plain Log means this class's own method.
                Engine.App.Log.Error(line);
                break;
            case LogLevel.Warning:
                Engine.App.Log.Warning(line);
                break;
            default:
                Engine.App.Log.Info(line);
                break;
        }

        if (QNManager.Instance.RemoteConfig.runtime.debug >= 1)
            QNManager.Instance.Bridge.WriteToDebugConsole(line, state.Level.ToString().ToLowerInvariant());
    }

    private sealed class State
    {
        public bool DebugFlag;
        public bool IsDisabled;
        public LogLevel Level;
    }
}
