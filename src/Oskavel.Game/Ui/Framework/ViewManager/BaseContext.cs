namespace Oskavel.Game.Ui.Framework.ViewManager;

/// <summary>One opening of a view. The manager owns it, from the request to the end.</summary>
public abstract class BaseContext
{
    protected BaseContext(View view)
    {
        View = view;
        view.Context = this;
    }

    /// <summary>The view asks to be closed.</summary>
    public event Action? CloseExecuted;

    public View View { get; }

    public bool IsOverlay { get; private set; }

    internal OpeningStates State { get; set; }

    /// <summary>A single view that has made room for a newer one.</summary>
    internal bool IsPushedDown { get; set; }

    public void ExecuteClose() => CloseExecuted?.Invoke();

    /// <summary>An opening that has begun stays what it is.</summary>
    protected void LayOver() => IsOverlay |= State == OpeningStates.Waiting;

    internal abstract Task Open();

    /// <summary>Plays the animation alone, for a view that comes back from beneath another.</summary>
    internal abstract Task Show();

    /// <summary>Plays the animation alone, for a view that makes room for another.</summary>
    internal abstract Task Hide();

    internal abstract Task Close();

    internal abstract void Dispose();
}
