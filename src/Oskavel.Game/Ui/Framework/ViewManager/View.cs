namespace Oskavel.Game.Ui.Framework.ViewManager;

/// <summary>A part of the interface that is made once, then opened and closed any number of times.</summary>
public abstract class View : UIElementBase
{
    /// <summary>The current opening, or the last one.</summary>
    internal Context? Context { get; set; }

    /// <summary>
    /// The type by which it is opened. Two skins of one view return the base that they share, and callers open that.
    /// </summary>
    public virtual Type GetViewType() => GetType();

    internal void Create() => OnCreate();

    internal void OpenStart() => OnOpenStart();

    internal void OpenComplete() => OnOpenComplete();

    internal Task OpenProcess() => PlayOpenAnimation();

    internal void CloseStart() => OnCloseStart();

    internal void CloseComplete() => OnCloseComplete();

    internal Task CloseProcess() => PlayCloseAnimation();

    /// <summary>Clears the result of the previous opening.</summary>
    internal virtual void ForgetResult()
    {
    }

    /// <summary>True from its opening until it is closed. A result that arrives later is ignored.</summary>
    protected bool IsOpen => Context?.State == OpeningStates.Open;

    /// <summary>Called once, after it has been created.</summary>
    protected virtual void OnCreate()
    {
    }

    protected virtual void OnOpenStart()
    {
    }

    protected virtual void OnOpenComplete()
    {
    }

    protected virtual Task PlayOpenAnimation() => Task.CompletedTask;

    protected virtual void OnCloseStart()
    {
    }

    protected virtual void OnCloseComplete()
    {
    }

    protected virtual Task PlayCloseAnimation() => Task.CompletedTask;

    /// <summary>Requests closing and returns without waiting.</summary>
    protected void Close()
    {
        if (IsOpen)
            Context!.ExecuteClose();
    }
}
