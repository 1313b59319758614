namespace Oskavel.Game.Ui.Framework.ViewManager;

/// <summary>A part of the interface that is made once, then opened and closed any number of times.</summary>
public abstract class View : UIElementBase
{
    /// <summary>The present opening, or the last one.</summary>
    internal Context? Context { get; set; }

    /// <summary>
    /// The type by which it is opened. Two skins of one view answer the base that they share, and callers open that.
    /// </summary>
    public virtual Type GetViewType() => GetType();

    internal void Create() => OnCreate();

    internal void OpenStart() => OnOpenStart();

    internal void OpenComplete() => OnOpenComplete();

    internal Task OpenProcess() => PlayOpenAnimation();

    internal void CloseStart() => OnCloseStart();

    internal void CloseComplete() => OnCloseComplete();

    internal Task CloseProcess() => PlayCloseAnimation();

    /// <summary>What was answered last time is no answer to this opening.</summary>
    internal virtual void ForgetResult()
    {
    }

    /// <summary>Between its opening and the moment somebody closes it. Whatever answers later comes too late.</summary>
    protected bool IsOpen => Context?.State == OpeningStates.Open;

    /// <summary>Once, when it has been made.</summary>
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

    /// <summary>Asks to be closed, and goes on at once.</summary>
    protected void Close()
    {
        if (IsOpen)
            Context!.ExecuteClose();
    }
}
