namespace Oskavel.Game.Ui.Framework.ViewManager;

/// <summary>
/// A caller's handle on one opening of a view. Each wait completes at its event; any that remain complete when the opening
/// ends, for whatever reason, so a flow never waits for ever.
/// </summary>
public interface IContext
{
    Task WaitForOpenStart();
    Task WaitForOpenComplete();
    Task WaitForCloseStart();
    Task WaitForCloseComplete();

    /// <summary>Lays it over whatever is open, instead of taking its place. Counts only in the frame of the request.</summary>
    IContext AsOverlay();

    View GetView();
}
