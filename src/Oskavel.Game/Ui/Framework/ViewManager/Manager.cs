using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Timing;
using Oskavel.Game.Core.Reactive;

namespace Oskavel.Game.Ui.Framework.ViewManager;

/// <summary>
/// Opens and closes views, one after the other in the order of the requests. A single view takes the place of the one before
/// it, which comes back when the new one closes; an overlay lies over all that is open. Input is blocked while something opens
/// or closes. However an opening ends, also by an exception, its view can be opened again and its pending waits complete.
/// </summary>
public abstract partial class Manager : Component
{
    /// <summary>Held by the one opening or closing that is under way.</summary>
    protected readonly AsyncSemaphore ProcessingSemaphore = new(1);

    protected readonly Dictionary<Type, View> _views = [];

    /// <summary>The openings that were requested and are not closed yet.</summary>
    private readonly Dictionary<View, Context> _contextMap = [];

    /// <summary>The newest first: it is the one that shows.</summary>
    private readonly List<Context> _singleViews = [];

    /// <summary>The oldest first.</summary>
    private readonly List<Context> _overlayViews = [];

    /// <summary>The overlay that was opened first, else the newest single view.</summary>
    protected Context? TopContext => _overlayViews.FirstOrDefault() ?? _singleViews.FirstOrDefault();

    /// <summary>What the player sees on top of all: the newest overlay, else the newest single view.</summary>
    protected Context? LitContext => _overlayViews.LastOrDefault() ?? _singleViews.FirstOrDefault();

    /// <summary>All that is open, and then what is about to open.</summary>
    protected Context[] OpenedViews => [.. _overlayViews.Concat(_singleViews.AsEnumerable().Reverse()).Union(_contextMap.Values)];

    /// <summary>The overlay beneath all others.</summary>
    protected View? LowestOverlay => _overlayViews.FirstOrDefault()?.View;

    /// <summary>
    /// Returns the requested opening, or the current one of a view that is open or about to be. Null for a view that does not
    /// exist or was opened with another result type.
    /// </summary>
    public IContext? OpenView<TView>()
        where TView : View =>
        Request<TView>(static view => new Context(view));

    public IContext? OpenView<TView, TData>(TData data)
        where TView : View, IDataReceiver<TData> =>
        Request<TView>(view => new Context(view, () => view.SetData(data)));

    public IContext<TResult>? OpenViewWithResult<TView, TResult>()
        where TView : View, IResultSender<TResult> =>
        Request<TView>(static view => new ContextWithResult<TResult>(view, view)) as IContext<TResult>;

    public IContext<TResult>? OpenViewWithDataAndResult<TView, TData, TResult>(TData data)
        where TView : View, IDataReceiver<TData>, IResultSender<TResult> =>
        Request<TView>(view => new ContextWithResult<TResult>(view, view, () => view.SetData(data))) as IContext<TResult>;

    /// <summary>Closes the top view and returns its context without waiting.</summary>
    public IContext? CloseLastView()
    {
        Context? top = TopContext;
        if (top != null)
            BeginClose(top);
        return top;
    }

    public void CloseView<T>()
        where T : View =>
        CloseView(typeof(T));

    /// <summary>Closes one view of the type: an overlay before a single view, and an open one before one that waits its turn.</summary>
    public void CloseView(Type type)
    {
        Context? found = _overlayViews.Concat(_singleViews).Concat(_contextMap.Values)
            .FirstOrDefault(context => context.State < OpeningStates.Closing && context.View.GetViewType() == type);
        if (found != null)
            BeginClose(found);
    }

    public Task CloseAllViews() => CloseAll(OpenedViews);

    public Task WaitFrame() => Wait.EndOfFrame();

    protected void AddView(View view)
    {
        _views[view.GetViewType()] = view;
        view.Create();
    }

    protected void RemoveView(View view)
    {
        if (_views.Remove(view.GetViewType(), out View? removed))
            removed.Object.Destroy();
    }

    /// <summary>The opening of a view that is not closed yet, or null.</summary>
    protected IContext? FindContext<TView>()
        where TView : View =>
        _views.TryGetValue(typeof(TView), out View? view) ? _contextMap.GetValueOrDefault(view) : null;

    /// <summary>Of the single views only the top one is seen closing.</summary>
    protected Task CloseAll(IReadOnlyList<Context> contexts)
    {
        Context[] closing = [.. contexts.Where(MarkAsClosing)];
        return Task.WhenAll([.. closing.Select(CloseAsync)]);
    }

    protected void BeginClose(Context context)
    {
        if (MarkAsClosing(context))
            TaskUtils.AvoidUnobserved(CloseAsync(context));
    }

    /// <summary>Makes a view that is asked for the first time, and adds it; null when there is no such view.</summary>
    protected abstract View? CreateView(Type viewType);

    /// <summary>A view is about to show. The handle is disposed when it has appeared.</summary>
    protected abstract IDisposable ExecuteShowProcess(View view);

    /// <summary>A view is about to go. The handle is disposed when it has gone.</summary>
    protected abstract IDisposable ExecuteHideProcess(View view);

    /// <summary>Blocks all input until the handle is disposed. Several may be held.</summary>
    protected abstract IDisposable ShowBlocker();

    private Context? Request<TView>(Func<TView, Context> makeContext)
        where TView : View
    {
        if ((_views.GetValueOrDefault(typeof(TView)) ?? CreateView(typeof(TView))) is not TView view)
        {
            Log.Error($"View with type {typeof(TView)} not founded");
            return null;
        }

        if (_contextMap.TryGetValue(view, out Context? present))
            return present;

        Context context = makeContext(view);
        _contextMap[view] = context;
        context.CloseExecuted += () => BeginClose(context);
        TaskUtils.AvoidUnobserved(OpenAsync(context));
        return context;
    }
}
