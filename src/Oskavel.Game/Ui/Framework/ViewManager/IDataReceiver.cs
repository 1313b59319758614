namespace Oskavel.Game.Ui.Framework.ViewManager;

/// <summary>A view that is opened with data.</summary>
public interface IDataReceiver<in TData>
{
    /// <summary>Called at every opening, right before it starts.</summary>
    void SetData(TData data);
}
