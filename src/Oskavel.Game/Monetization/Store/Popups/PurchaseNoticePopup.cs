/*
 * Shows any of the purchase notices on one card, whose title and message SetData looks up by the
 * name of the enum value. The card is built with closes: false, so the OK button does the closing
 * and also serves as WayOut.
 */
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Monetization.Store.Popups;

/// <summary>Tells the player why a purchase brought nothing, or how a restore has ended.</summary>
public sealed class PurchaseNoticePopup : PopupWithData<PurchaseNotices>
{
    private Label _message = null!;
    private Button _okButton = null!;

    public PurchaseNoticePopup() => Prewarm = false;

    protected internal override bool OutlivesLevel => true;

    protected internal override Button? WayOut => _okButton;

    public override void SetData(PurchaseNotices data)
    {
        // Cancelled reads purchase_notice_Cancelled here and purchase_notice_Cancelled_descr
        // below, so renaming a member of PurchaseNotices means renaming its two text codes as
        // well.
        Title!.Text = Localization.LocalizeCode($"purchase_notice_{data}");
        _message.Text = Localization.LocalizeCode($"purchase_notice_{data}_descr");
    }

    protected override void Build(UiNode root)
    {
        // The title starts empty because one card serves every notice; SetData sets it.
        UiNode card = AddCard(root, "", width: 580, closes: false);
        card.AddIcon("info", 84, Theme.Current.BrightAccent);
        _message = card.AddText("");
        card.AddTestStoreNote();
        _okButton = card.AddButton(Localization.LocalizeCode("ok"), Close);
    }
}
