using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using R3;

namespace Oskavel.Game.Core;

/// <summary>
/// The game's log. Its lines reach the engine's log only while a switch is on that the developer menu stores: a player's
/// game writes nothing here. An error that costs the player something (a level, a tile, a save) goes to
/// <see cref="Engine.App.Log"/> directly, so that it always reaches log.txt.
/// </summary>
public static class GameDebug
{
    private static State Current => Runtime.Current.Static<State>();

    public static bool LogsEnabled
    {
        get => Current.LogsEnabled;
        set
        {
            Current.LogsEnabled = value;
            Runtime.Current.Preferences.SetInt(GameKeys.Debug.LogsEnabled, value ? 1 : 0);
        }
    }

    /// <summary>Tells frame-rate counters to measure anew.</summary>
    public static Observable<Unit> FpsCounterReset => Current.FpsCounterReset;

    /// <summary>Reads the stored switch; lines logged before that are dropped.</summary>
    public static void Init() =>
        Current.LogsEnabled = Runtime.Current.Preferences.GetInt(GameKeys.Debug.LogsEnabled) > 0;

    public static void Log(string message)
    {
        if (LogsEnabled)
            Engine.App.Log.Info(message);
    }

    public static void LogWarning(string message)
    {
        if (LogsEnabled)
            Engine.App.Log.Warning(message);
    }

    public static void LogError(string message)
    {
        if (LogsEnabled)
            Engine.App.Log.Error(message);
    }

    public static void ResetFps() => Current.FpsCounterReset.Raise(Unit.Default);

    private sealed class State
    {
        public readonly EventStream<Unit> FpsCounterReset = new();
        public bool LogsEnabled;
    }
}
