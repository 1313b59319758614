using Oskavel.Engine.Streams;
using R3;

namespace Oskavel.Game.Core.Reactive;

public static class SemaphoreExtensions
{
    /// <summary>
    /// Waits for a place and returns a handle that releases it, once. A cancelled wait completes as well, with a handle that
    /// holds nothing.
    /// </summary>
    public static async Task<IDisposable> WaitAsyncModal(this AsyncSemaphore semaphore, CancellationToken token = default)
    {
        Task wait = semaphore.WaitAsync(token);
        await TaskUtils.SkipCancelException(wait);
        return wait.IsCanceled ? Disposable.Empty : Disposable.Create(semaphore.Release);
    }
}
