/*
 * Pairs an opening with the result of its view, read once the base close has finished.
 */
namespace Oskavel.Game.Ui.Framework.ViewManager;

public sealed class ContextWithResult<TResult>(View view, IResultSender<TResult> resultSender, Action? giveData = null)
    : Context(view, giveData), IContext<TResult>
{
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
        _answer.Give(resultSender.Result);
    }

    internal override void Dispose()
    {
        base.Dispose();
        // Releases callers whose opening failed or was closed while waiting; after a normal close
        // it changes nothing.
        _answer.Give(default!);
    }
}
