using Oskavel.Engine.App;

namespace Oskavel.Game.Core.Reactive;

public static class TaskUtils
{
    /// <summary>Awaits the target and swallows its cancellation; any other exception is rethrown.</summary>
    public static async Task SkipCancelException(Task target)
    {
        try
        {
            await target;
        }
        catch (OperationCanceledException)
        {
        }
    }

    /// <summary>
    /// For a flow that is not awaited: its exception goes to the engine's log, whether the game's log is on or not.
    /// </summary>
    public static void AvoidUnobserved(Task task) => task.ContinueWith(
        static failed => Log.Exception(failed.Exception!),
        CancellationToken.None,
        TaskContinuationOptions.OnlyOnFaulted | TaskContinuationOptions.ExecuteSynchronously,
        TaskScheduler.Default);
}
