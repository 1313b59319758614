/*
 * Shows a simulated payment's name and price above two buttons, each added with the bool that it
 * answers. Build creates both labels empty, and OnPopupShow fills them from the arguments of the
 * current showing.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Menu.Popups;

namespace Oskavel.Game.Monetization.Store.Popups;

/// <summary>Asks the developer whether a purchase goes on to the store. True means pay.</summary>
public sealed class DevPaymentPopup : DevPopupBase
{
    private Label _paymentInfoLabel = null!;
    private Label _priceLabel = null!;

    protected override void Build(UiNode card)
    {
        card.AddParagraph("Simulated payment", DevLooks.Heading);
        _paymentInfoLabel = card.AddParagraph("");
        _priceLabel = card.AddParagraph("");
        UiNode answers = card.AddChild("Answers").AsRow();
        AddAnswer(answers, "Cancel", false);
        AddAnswer(answers, "Pay", true);
    }

    protected override void OnPopupShow(DevPopupArgs args)
    {
        // Only DevPaymentPopupArgs carries these texts; with arguments of another type both labels
        // stay as they are.
        if (args is DevPaymentPopupArgs payment)
            (_paymentInfoLabel.Text, _priceLabel.Text) = (payment.PaymentName, payment.Price);
    }
}
