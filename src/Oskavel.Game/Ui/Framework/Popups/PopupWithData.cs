using Oskavel.Game.Ui.Framework.ViewManager;

namespace Oskavel.Game.Ui.Framework.Popups;

/// <summary>A popup that shows what it is opened with.</summary>
public abstract class PopupWithData<TData> : Popup, IDataReceiver<TData>
{
    public abstract void SetData(TData data);
}
