namespace Oskavel.Game.Ui.Framework.ViewManager;

/// <summary>A caller's handle on one opening of a view that gives an answer.</summary>
public interface IContext<TResult> : IContext
{
    /// <summary>The answer, once the view has closed; the default when it ends without one.</summary>
    Task<TResult> WaitForResult();

    new IContext<TResult> AsOverlay();
}
