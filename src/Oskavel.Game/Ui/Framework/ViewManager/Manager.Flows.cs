/*
 * Carries out the openings and closings that are requested of the manager, one at a time.
 * OpenAsync and CloseAsync each block input, wait for their turn at ProcessingSemaphore, and only
 * then touch the lists of open views. MarkAsClosing must come before CloseAsync: it takes the view
 * out of _contextMap at once, so a new opening of the same view can queue while the old one
 * closes. Retire ends an opening, and ShowSingleViewAgain then brings back the single view
 * beneath.
 */
using Oskavel.Game.Core.Reactive;

namespace Oskavel.Game.Ui.Framework.ViewManager;

public abstract partial class Manager
{
    private async Task OpenAsync(Context context)
    {
        using IDisposable blocker = ShowBlocker();
        await WaitFrame(); // Until then the caller can make it an overlay.
        using IDisposable turn = await ProcessingSemaphore.WaitAsyncModal();
        // The context may have been closed while it queued; its own CloseAsync then retires it.
        if (IsDestroyed || context.State != OpeningStates.Waiting)
            return;

        context.State = OpeningStates.Open;
        try
        {
            using (ExecuteShowProcess(context.View))
            {
                if (context.IsOverlay)
                {
                    _overlayViews.Add(context);
                }
                else
                {
                    // Comes before the insert, because the push down acts on the first in the
                    // list, which would otherwise be the new context itself.
                    await PushDownSingleView(context.View);
                    _singleViews.Insert(0, context);
                }

                context.View.ForgetResult();
                await context.Open();
            }
        }
        catch
        {
            using (ExecuteHideProcess(context.View))
                Retire(context);
            // The view beneath may already have been pushed down for the opening that failed.
            await ShowSingleViewAgain();
            throw;
        }
    }

    /// <summary>Returns false if it was already closed.</summary>
    private bool MarkAsClosing(Context context)
    {
        // Relies on the order of the enum: Closing and Over both count as closed.
        if (context.State >= OpeningStates.Closing)
            return false;

        context.State = OpeningStates.Closing;
        _contextMap.Remove(context.View);
        return true;
    }

    private async Task CloseAsync(Context context)
    {
        using IDisposable blocker = ShowBlocker();
        using IDisposable turn = await ProcessingSemaphore.WaitAsyncModal();
        if (IsDestroyed)
            return;

        try
        {
            bool isShown = _overlayViews.Contains(context) || _singleViews.FirstOrDefault() == context;
            if (isShown || _singleViews.Contains(context))
                await CloseListedAsync(context, isShown);
            else
                Retire(context);
        }
        finally
        {
            await ShowSingleViewAgain();
        }
    }

    private async Task CloseListedAsync(Context context, bool isShown)
    {
        using IDisposable process = ExecuteHideProcess(context.View);
        try
        {
            // A single view beneath the top one skips Close, so those who wait for its result get
            // the default from Dispose.
            if (isShown)
                await context.Close();
        }
        finally
        {
            Retire(context);
        }
    }

    /// <summary>Ends an opening for good. Its pending waits complete.</summary>
    private void Retire(Context context)
    {
        // The map may already hold a newer opening of the same view, which must stay.
        if (_contextMap.GetValueOrDefault(context.View) == context)
            _contextMap.Remove(context.View);
        _overlayViews.Remove(context);
        if (_singleViews.Remove(context) && _singleViews.Count > 0)
            _singleViews[0].IsPushedDown = true;
        context.Dispose();
    }

    private async Task PushDownSingleView(View next)
    {
        if (_singleViews.FirstOrDefault() is not { IsPushedDown: false } top)
            return;

        top.IsPushedDown = true;
        next.Object.SetActive(false); // It has neither its data nor its animation yet.
        try
        {
            await top.Hide();
        }
        finally
        {
            next.Object.SetActive(true);
        }
    }

    private async Task ShowSingleViewAgain()
    {
        // The next one in the queue would push it down at once.
        if (_singleViews.FirstOrDefault() is not { IsPushedDown: true, State: OpeningStates.Open } top
            || _contextMap.Values.Any(next => next is { State: OpeningStates.Waiting, IsOverlay: false }))
        {
            return;
        }

        top.IsPushedDown = false;
        using (ExecuteShowProcess(top.View))
            await top.Show();
    }
}
