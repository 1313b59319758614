using Oskavel.Engine.Streams;

namespace Oskavel.Game.Ui.Framework.ViewManager;

public class Context<T>(T view) : BaseContext(view), IContext
    where T : View
{
    private readonly Signal _openStart = new();
    private readonly Signal _openComplete = new();
    private readonly Signal _closeStart = new();
    private readonly Signal _closeComplete = new();

    public Task WaitForOpenStart() => WaitFor(_openStart);

    public Task WaitForOpenComplete() => WaitFor(_openComplete);

    public Task WaitForCloseStart() => WaitFor(_closeStart);

    public Task WaitForCloseComplete() => WaitFor(_closeComplete);

    public IContext AsOverlay()
    {
        LayOver();
        return this;
    }

    public View GetView() => View;

    internal override async Task Open()
    {
        _openStart.Raise();
        View.OpenStart();
        await Show();
        View.OpenComplete();
        _openComplete.Raise();
    }

    internal override Task Show() => View.OpenProcess();

    internal override Task Hide() => View.CloseProcess();

    internal override async Task Close()
    {
        _closeStart.Raise();
        View.CloseStart();
        await Hide();
        View.CloseComplete();
        _closeComplete.Raise();
    }

    internal override void Dispose()
    {
        State = OpeningStates.Over;
        _openStart.Raise();
        _openComplete.Raise();
        _closeStart.Raise();
        _closeComplete.Raise();
    }

    private Task WaitFor(Signal point) => State == OpeningStates.Over ? Task.CompletedTask : point.WaitAsync();
}
