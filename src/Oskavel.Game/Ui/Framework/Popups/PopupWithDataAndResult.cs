using Oskavel.Game.Ui.Framework.ViewManager;

namespace Oskavel.Game.Ui.Framework.Popups;

/// <summary>A popup that is opened with data and returns a result.</summary>
public abstract class PopupWithDataAndResult<TData, TResult> : PopupWithResult<TResult>, IDataReceiver<TData>
{
    public abstract void SetData(TData data);
}
