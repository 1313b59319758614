namespace Oskavel.Engine.App;

/// <summary>Calls code whose fault must not keep others from their turn: the fault is logged.</summary>
internal static class Guard
{
    public static void Call(Action? action)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    /// <summary>Each listener of an event by itself.</summary>
    public static void CallEach(Action? listeners)
    {
        foreach (Action listener in Delegate.EnumerateInvocationList(listeners))
            Call(listener);
    }
}
