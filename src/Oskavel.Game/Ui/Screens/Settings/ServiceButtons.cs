/*
 * Adds service buttons to whatever node a screen passes in, in the style it passes. Whether a
 * button is offered is decided once, while it is added: restore and credits are created and then
 * switched off, whereas the account buttons are not created at all. A screen therefore has to be
 * built again to reflect a later change. Support and credits open their popups over the current
 * one.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Monetization.Store;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.Tutorial.Book;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Ui.Screens.Settings;

/// <summary>The buttons of the settings and the pause that lead to help, or out of the game. Each is hidden where it has nothing to offer.</summary>
internal static class ServiceButtons
{
    public static void AddHelpButton(this UiNode parent, ButtonStyle style) => parent.AddButton(
        Localization.LocalizeCode("help"), static () => Runtime.Current.World.Require<PopupManager>().Open<HelpPopup>(), style, "info");

    public static void AddSupportButton(this UiNode parent, ButtonStyle style) =>
        parent.AddButton(Localization.LocalizeCode("support"), ShowSupport, style, "question");

    public static void AddRestoreButton(this UiNode parent, ButtonStyle style)
    {
        StoreManager store = Runtime.Current.World.Require<StoreManager>();
        // The button is created in either case and only its node is switched, so the parent has
        // the same children with or without the store's support.
        parent.AddButton(Localization.LocalizeCode("restore_purchases"), store.RestorePurchases, style, "undo")
            .Object.SetActive(store.IsRestoreButtonAvailable());
    }

    public static void AddCreditsButton(this UiNode parent, ButtonStyle style) =>
        parent.AddButton(Localization.LocalizeCode("credits"), ShowCredits, style, "info")
            .Object.SetActive(QuendleExt.GetQuendleGameConfig().credits_enabled > 0);

    /// <summary>
    /// The button gets no action of its own here; it is handed to the GDPRPanel, which is added to
    /// the same parent.
    /// </summary>
    public static void AddPrivacyButton(this UiNode parent, ButtonStyle style) =>
        parent.Add(new GDPRPanel { RevokeGdprButton = parent.AddButton(Localization.LocalizeCode("privacy_revoke"), style: style, icon: "lock") });

    public static void AddAccountButton(this UiNode parent, ButtonStyle style)
    {
        // Only the exact value 1 builds the account part; any other leaves no node behind.
        if (Quendle.remoteConfig.runtime.quen_auth != 1)
            return;

        UiNode account = parent.AddChild(new UiNode("Account") { SizeDelta = style.Size });
        // Both buttons share one node of a single button's size, and QuendleAuthButton receives
        // the two of them.
        account.Add(new QuendleAuthButton { loginButton = Add("qn_account_login"), profileButton = Add("qn_account_profile") });

        // These texts come from the publisher's SDK and not from the game's own Localization.
        Button Add(string textKey) => account.AddButton(Quendle.getLocalizedString(textKey), style: style, icon: "key");
    }

    /// <summary>Where the publisher has no page, the player at least learns where the game's log is.</summary>
    private static void ShowSupport()
    {
        // A non-empty result means that a page was found, and the popup is not needed.
        if (Quendle.OpenSupportPage("").Length > 0)
            return;

        var notes = new ConfirmPopupArgs
        {
            TittleText = Localization.LocalizeCode("support"),
            MessageText = Localization.LocalizeCode("support_notes"),
            AdditionalMessageText = Runtime.Current.PlayerData.PathOf("log.txt"),
            OkButtonText = Localization.LocalizeCode("ok"),
        };
        // The popup only informs, so its bool result is not used. When no popup is returned, the
        // overlay step is skipped.
        Runtime.Current.World.Require<PopupManager>().OpenWithDataAndResult<ConfirmPopup, ConfirmPopupArgs, bool>(notes)?.AsOverlay();
    }

    private static void ShowCredits() => Runtime.Current.World.Require<PopupManager>().Open<CreditsPopup>()?.AsOverlay();
}
