namespace Oskavel.Game.Ui.Framework.ViewManager;

/// <summary>A view that gives an answer when it closes.</summary>
public interface IResultSender<TResult>
{
    TResult Result { get; }

    void CloseWithResult(TResult result);
}
