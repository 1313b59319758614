using Oskavel.Engine.App;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.ViewManager;

namespace Oskavel.Game.DevTools.Tools.Autoplay;

/// <summary>What the bot does with one type of popup, and with the types derived from it.</summary>
public sealed record PopupAnswer(Type PopupType, Action<View> Give)
{
    /// <param name="give">If it does nothing, the popup waits for a person, and it is called again three seconds later.</param>
    public static PopupAnswer For<TPopup>(Action<TPopup> give)
        where TPopup : Popup => new(typeof(TPopup), view => give((TPopup)view));

    /// <param name="choose">Returns null to leave the popup open.</param>
    public static PopupAnswer Choosing<TPopup>(Func<bool?> choose)
        where TPopup : Popup, IResultSender<bool> => For<TPopup>(popup =>
    {
        if (choose() is { } result)
            popup.CloseWithResult(result);
    });

    /// <summary>For a popup that only tells something.</summary>
    public static PopupAnswer Closing<TPopup>()
        where TPopup : Popup => For<TPopup>(static _ => Runtime.Current.World.Require<PopupManager>().CloseLast());
}
