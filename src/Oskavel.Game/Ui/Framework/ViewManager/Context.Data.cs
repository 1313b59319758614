/*
 * Gives the view its data before the base opening runs, so the view starts with it set.
 */
namespace Oskavel.Game.Ui.Framework.ViewManager;

public class Context<TView, TData>(TView view, TData data) : Context<TView>(view)
    where TView : View, IDataReceiver<TData>
{
    private readonly IDataReceiver<TData> _dataReceiver = view;

    internal override Task Open()
    {
        _dataReceiver.SetData(data);
        return base.Open();
    }
}
