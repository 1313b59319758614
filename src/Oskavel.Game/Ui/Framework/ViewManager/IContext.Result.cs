namespace Oskavel.Game.Ui.Framework.ViewManager;

/// <summary>A caller's handle on one opening of a view that returns a result.</summary>
public interface IContext<TResult> : IContext
{
    /// <summary>The result, once the view has closed; the default when it ends without one.</summary>
    Task<TResult> WaitForResult();

    new IContext<TResult> AsOverlay();
}
