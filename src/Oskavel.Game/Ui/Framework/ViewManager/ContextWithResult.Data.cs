/*
 * Adds a result to an opening with data, which callers can await before or after it is given.
 */
namespace Oskavel.Game.Ui.Framework.ViewManager;

public sealed class ContextWithResult<TView, TData, TResult>(TView view, TData data)
    : Context<TView, TData>(view, data), IContext<TResult>
    where TView : View, IDataReceiver<TData>, IResultSender<TResult>
{
    private readonly IResultSender<TResult> _resultSender = view;
    private readonly Answer<TResult> _answer = new();

    public Task<TResult> WaitForResult() => _answer.Wait();

    public new IContext<TResult> AsOverlay()
    {
        LayOver();
        return this;
    }

    internal override async Task Close()
    {
        await base.Close();
        // Not reached if the base close throws; Dispose then answers instead.
        _answer.Give(_resultSender.Result);
    }

    internal override void Dispose()
    {
        base.Dispose();
        // The first answer stays, so this default counts only when Close gave none.
        _answer.Give(default!);
    }
}
