namespace Oskavel.Game.Ui.Framework.ViewManager;

/// <summary>A view that returns a result when it closes.</summary>
public interface IResultSender<TResult>
{
    TResult Result { get; }

    void CloseWithResult(TResult result);
}
