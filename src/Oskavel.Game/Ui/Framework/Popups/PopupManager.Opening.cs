using Oskavel.Engine.App;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Ui.Framework.ViewManager;

namespace Oskavel.Game.Ui.Framework.Popups;

/// <summary>
/// What a feature opens because the player asks for it opens now. What the game raises by itself goes through the queue: one
/// after the other, each over whatever is open, so that several at a time don't cover each other.
/// </summary>
public sealed partial class PopupManager
{
    private readonly Queue<Func<Task>> _popupQueue = new();
    private bool _isProcessingQueue;

    /// <summary>Null when there is no popup of the type.</summary>
    public IContext? Open<TPopup>()
        where TPopup : Popup =>
        OpenView<TPopup>();

    public IContext? Open<TPopup, TData>(TData data)
        where TPopup : Popup, IDataReceiver<TData> =>
        OpenView<TPopup, TData>(data);

    public IContext<TResult>? OpenWithResult<TPopup, TResult>()
        where TPopup : Popup, IResultSender<TResult> =>
        OpenViewWithResult<TPopup, TResult>();

    public IContext<TResult>? OpenWithDataAndResult<TPopup, TData, TResult>(TData data)
        where TPopup : Popup, IDataReceiver<TData>, IResultSender<TResult> =>
        OpenViewWithDataAndResult<TPopup, TData, TResult>(data);

    /// <summary>Completes when the popup has closed.</summary>
    public Task EnqueueOpen<TPopup, TData>(TData data)
        where TPopup : Popup, IDataReceiver<TData>
    {
        var closed = new TaskCompletionSource();
        Enqueue(async () =>
        {
            try
            {
                await WaitUntilFree<TPopup>();
                IContext opening = Open<TPopup, TData>(data) ?? throw Missing<TPopup>();
                await opening.AsOverlay().WaitForCloseComplete();
                closed.SetResult();
            }
            catch (Exception error)
            {
                closed.SetException(error);
                throw;
            }
        });
        return closed.Task;
    }

    /// <summary>Completes with the popup's result.</summary>
    public Task<TResult> EnqueueOpenWithDataAndResult<TPopup, TData, TResult>(TData data)
        where TPopup : Popup, IDataReceiver<TData>, IResultSender<TResult>
    {
        var answered = new TaskCompletionSource<TResult>();
        Enqueue(async () =>
        {
            try
            {
                await WaitUntilFree<TPopup>();
                IContext<TResult> opening = OpenWithDataAndResult<TPopup, TData, TResult>(data) ?? throw Missing<TPopup>();
                answered.SetResult(await opening.AsOverlay().WaitForResult());
            }
            catch (Exception error)
            {
                answered.SetException(error);
            }
        });
        return answered.Task;
    }

    /// <summary>Whether a popup is open or about to open. Unlike the count, it is exact within a frame and between two queued popups.</summary>
    public bool IsBusy => _openedPopupsCount.Value > 0 || TopContext != null || _isProcessingQueue;

    /// <summary>Whether popups wait in the queue. The one that shows is no longer in it.</summary>
    public bool IsProcessingQueue() => _popupQueue.Count > 0;

    /// <summary>While another caller has the same popup open, it shows that caller's data.</summary>
    private async Task WaitUntilFree<TPopup>()
        where TPopup : Popup
    {
        while (FindContext<TPopup>() is { } present)
            await present.WaitForCloseStart();
    }

    private static InvalidOperationException Missing<TPopup>() => new($"There is no popup {typeof(TPopup).Name}.");

    private void Enqueue(Func<Task> step)
    {
        _popupQueue.Enqueue(step);
        TaskUtils.AvoidUnobserved(ProcessPopupQueue());
    }

    private async Task ProcessPopupQueue()
    {
        if (_isProcessingQueue)
            return;

        _isProcessingQueue = true;
        while (_popupQueue.TryDequeue(out Func<Task>? step))
        {
            try
            {
                await step();
            }
            catch (Exception error)
            {
                Log.Error($"Ошибка при обработке задачи очереди: {error}");
            }
        }

        _isProcessingQueue = false;
    }
}
