using Oskavel.Game.Ui.Framework.ViewManager;

namespace Oskavel.Game.Ui.Framework.Popups;

/// <summary>A popup that returns a result: the default one, unless it is closed with another.</summary>
public abstract class PopupWithResult<TResult> : Popup, IResultSender<TResult>
{
    public virtual TResult Result { get; private set; } = default!;

    /// <summary>Only the first call for each opening counts; later results are ignored.</summary>
    public virtual void CloseWithResult(TResult result)
    {
        if (!IsOpen)
            return;

        Result = result;
        Close();
    }

    internal override void ForgetResult() => Result = default!;
}
