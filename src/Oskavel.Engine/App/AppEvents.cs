namespace Oskavel.Engine.App;

/// <summary>What happens to the program as a whole. The window raises these before the next frame; tests raise them by hand.</summary>
public sealed class AppEvents
{
    /// <summary>True when the program is minimised, false when it comes back.</summary>
    public event Action<bool>? Paused;

    /// <summary>True when the window gains the keyboard, false when it loses it.</summary>
    public event Action<bool>? Focused;

    /// <summary>Raised when the game quits; the process ends after every handler has run.</summary>
    public event Action? Quitting;

    /// <summary>Raised when the player may be about to leave, after the handlers of the other events have run.</summary>
    internal event Action? Leaving;

    public bool IsPaused { get; private set; }
    public bool IsFocused { get; private set; } = true;
    public bool IsQuitting { get; private set; }

    /// <summary>The game has asked to quit; the program does so after the frame.</summary>
    public bool QuitRequested { get; private set; }

    public void RequestQuit() => QuitRequested = true;

    public void Pause(bool paused)
    {
        if (IsPaused == paused)
            return;
        IsPaused = paused;
        Raise(Paused, paused);
        if (paused)
            Guard.CallEach(Leaving);
    }

    public void Focus(bool focused)
    {
        if (IsFocused == focused)
            return;
        IsFocused = focused;
        Raise(Focused, focused);
    }

    public void Quit()
    {
        if (IsQuitting)
            return;
        IsQuitting = true;
        Guard.CallEach(Quitting);
        Guard.CallEach(Leaving);
    }

    // A handler that fails must not keep the next one from saving the player's game.
    private static void Raise(Action<bool>? handlers, bool value)
    {
        foreach (Action<bool> handler in Delegate.EnumerateInvocationList(handlers))
            Guard.Call(() => handler(value));
    }
}
