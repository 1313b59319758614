using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Monetization;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Settings;

namespace Oskavel.Game.Ui.Screens;

public sealed class SettingsPopupClassic : SettingsPopupBase
{
    private Button _restorePurchasesButton = null!;
    private Button _creditsButton = null!;

    public SettingsPopupClassic() => Prewarm = false;

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("settings"));
        SettingsPanel.AddTo(card);
        UiNode buttons = card.AddChild("Buttons");
        buttons.Add<ColumnLayout>(column => (column.Spacing, column.Align) = (16, Align.Top));
        ButtonStyle wide = Theme.Current.QuietButton with { Size = new Vector2(400, 76), IconSize = 34 };
        buttons.AddButton(Localization.LocalizeCode("support"), ShowSupport, wide, "question");
        _restorePurchasesButton = buttons.AddButton(Localization.LocalizeCode("restore_purchases"), RestorePurchases, wide, "undo");
        _creditsButton = buttons.AddButton(Localization.LocalizeCode("credits"), ShowCredits, wide, "info");
    }

    protected override void OnCreate()
    {
        _restorePurchasesButton.Object.SetActive(Runtime.Current.World.Require<StoreManager>().IsRestoreButtonAvailable());
        _creditsButton.Object.SetActive(QuendleExt.GetQuendleGameConfig().credits_enabled > 0);
    }

    /// <summary>Where the publisher has no page, the player at least learns where the game's log is.</summary>
    private static void ShowSupport()
    {
        if (Quendle.OpenSupportPage("").Length > 0)
            return;

        var notes = new ConfirmPopupArgs
        {
            TittleText = Localization.LocalizeCode("support"),
            MessageText = Localization.LocalizeCode("support_notes"),
            AdditionalMessageText = Runtime.Current.PlayerData.PathOf("log.txt"),
            OkButtonText = Localization.LocalizeCode("ok"),
        };
        Runtime.Current.World.Require<PopupManager>().OpenWithDataAndResult<ConfirmPopup, ConfirmPopupArgs, bool>(notes)?.AsOverlay();
    }

    private static void RestorePurchases() => Runtime.Current.World.Require<StoreManager>().RestorePurchases();

    private static void ShowCredits() => Runtime.Current.World.Require<PopupManager>().Open<CreditsPopup>()?.AsOverlay();
}
