/*
 * Tells the player how many paid purchases wait, and confirms them all with one click.
 * PendingPurchasesReminder opens it with the store manager and the pending records; SetData keeps
 * them and words the message, and OnClaimClick hands each record to the StoreManager before it
 * closes the popup. SetData writes to a label that Build creates, so Build has to come first.
 */
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Monetization.Store.Service;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Monetization.Store.Popups;

/// <summary>Lets the player claim purchases that are paid for and were not handed over.</summary>
public sealed class NonConfirmedPurchasesPopup : PopupWithData<NonConfirmedPurchasesPopup.Data>
{
    private Label _message = null!;
    private Data _data;

    public NonConfirmedPurchasesPopup() => Prewarm = false;

    protected internal override bool KeepsStatusBar => true;

    protected internal override bool OutlivesLevel => true;

    public override void SetData(Data data)
    {
        _data = data;
        // The count picks the text and is also its argument: 1 takes purchase_claim_one, while 3
        // takes purchase_claim_many with 3 filled in.
        _message.Text = Localization.Format(data.Products.Count == 1 ? "purchase_claim_one" : "purchase_claim_many", data.Products.Count);
    }

    public void OnClaimClick()
    {
        // A click that arrives when the popup is not open is dropped, so it does not confirm the
        // same records again.
        if (!IsOpen)
            return;

        foreach (PurchaseRecord record in _data.Products)
            _data.StoreManager.ConfirmPurchasedProduct(record);
        Close();
    }

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("purchase_claim_title"), width: 580);
        card.AddIcon("gift", 110, Theme.Current.BrightAccent);
        _message = card.AddText("");
        card.AddTestStoreNote();
        card.AddButton(Localization.LocalizeCode("purchase_claim"), OnClaimClick);
    }

    public readonly record struct Data(StoreManager StoreManager, IReadOnlyList<PurchaseRecord> Products);
}
