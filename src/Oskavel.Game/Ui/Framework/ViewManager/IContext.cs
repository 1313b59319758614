namespace Oskavel.Game.Ui.Framework.ViewManager;

/// <summary>
/// A caller's handle on one opening of a view. The waits go on at their moment; those that are left go on when the opening is
/// over, however that came about. So a flow never waits for ever.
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
