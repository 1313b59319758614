using Oskavel.Engine.Streams;

namespace Oskavel.Game.Ui.Framework.ViewManager;

/// <summary>One opening of a view. The manager owns it, from the request to the end.</summary>
public class Context : IContext
{
    private readonly Signal _openStart = new();
    private readonly Signal _openComplete = new();
    private readonly Signal _closeStart = new();
    private readonly Signal _closeComplete = new();
    private readonly Action? _giveData;

    /// <param name="giveData">Hands the view what it is opened with; null for a view that takes nothing.</param>
    public Context(View view, Action? giveData = null)
    {
        View = view;
        view.Context = this;
        _giveData = giveData;
    }

    /// <summary>The view asks to be closed.</summary>
    public event Action? CloseExecuted;

    public View View { get; }

    public bool IsOverlay { get; private set; }

    internal OpeningStates State { get; set; }

    /// <summary>Whether it is a single view that is hidden beneath a newer one.</summary>
    internal bool IsPushedDown { get; set; }

    public View GetView() => View;

    public Task WaitForOpenStart() => WaitFor(_openStart);

    public Task WaitForOpenComplete() => WaitFor(_openComplete);

    public Task WaitForCloseStart() => WaitFor(_closeStart);

    public Task WaitForCloseComplete() => WaitFor(_closeComplete);

    public IContext AsOverlay()
    {
        LayOver();
        return this;
    }

    internal void ExecuteClose() => CloseExecuted?.Invoke();

    internal async Task Open()
    {
        _giveData?.Invoke();
        _openStart.Raise();
        View.OpenStart();
        await Show();
        View.OpenComplete();
        _openComplete.Raise();
    }

    /// <summary>Plays only the animation, as for a view that comes back from beneath another.</summary>
    internal Task Show() => View.OpenProcess();

    /// <summary>Plays only the animation, as for a view that makes room for another.</summary>
    internal Task Hide() => View.CloseProcess();

    internal virtual async Task Close()
    {
        _closeStart.Raise();
        View.CloseStart();
        await Hide();
        View.CloseComplete();
        _closeComplete.Raise();
    }

    /// <summary>Completes all pending waits.</summary>
    internal virtual void Dispose()
    {
        State = OpeningStates.Over;
        _openStart.Raise();
        _openComplete.Raise();
        _closeStart.Raise();
        _closeComplete.Raise();
    }

    /// <summary>Has no effect once the opening has begun.</summary>
    protected void LayOver() => IsOverlay |= State == OpeningStates.Waiting;

    private Task WaitFor(Signal point) => State == OpeningStates.Over ? Task.CompletedTask : point.WaitAsync();
}
