/*
 * Fills one set of popup arguments from the texts of the UI set in use, opens the popup over the
 * screen and hands back its answer. Both sets use the same popup type, so a change to its
 * arguments touches both wordings.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Ui.Screens;

/// <summary>Asked before a level begins again on whose board tiles lie: they are gone then.</summary>
internal static class RestartQuestion
{
    /// <returns>Whether the player really wants to.</returns>
    public static async Task<bool> AskAsync()
    {
        bool isClassic = Runtime.Current.World.Require<UIManager>().Config.GetUISetType() == UISetTypes.Classic;
        var question = new ConfirmPopupArgs
        {
            IsCancelable = true,
            GivesUpLand = true,
            TittleText = Localization.LocalizeCode(isClassic ? "restart_session_title" : "restart_session_title_contemporary"),
            MessageText = Localization.LocalizeCode(isClassic ? "restart_session_msg" : "restart_session_msg_1_contemporary"),
            AdditionalMessageText = isClassic ? "" : Localization.LocalizeCode("restart_session_msg_2_contemporary"),
            OkButtonText = Localization.LocalizeCode(isClassic ? "yes" : "restart"),
            CancelButtonText = Localization.LocalizeCode(isClassic ? "no" : "back"),
        };
        // If the popup manager returns null, the right side of && is not evaluated: the answer is
        // false at once, and the caller sees a refusal. Otherwise the task ends only when the
        // popup has its result.
        return Runtime.Current.World.Require<PopupManager>().OpenWithDataAndResult<ConfirmPopup, ConfirmPopupArgs, bool>(question) is { } opening
            && await opening.AsOverlay().WaitForResult();
    }
}
