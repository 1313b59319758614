namespace Oskavel.Engine.App;

/// <summary>Calls code and logs its exception, so that the caller can go on with the next callback.</summary>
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

    /// <summary>Calls each listener separately, so that an exception in one doesn't skip the rest.</summary>
    public static void CallEach(Action? listeners)
    {
        foreach (Action listener in Delegate.EnumerateInvocationList(listeners))
            Call(listener);
    }
}
