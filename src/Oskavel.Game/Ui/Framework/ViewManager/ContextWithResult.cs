namespace Oskavel.Game.Ui.Framework.ViewManager;

public sealed class ContextWithResult<TView, TResult>(TView view) : Context<TView>(view), IContext<TResult>
    where TView : View, IResultSender<TResult>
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
        _answer.Give(_resultSender.Result);
    }

    internal override void Dispose()
    {
        base.Dispose();
        _answer.Give(default!);
    }
}
