using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.ViewManager;

namespace Oskavel.Game.Monetization.Store.Popups;

/// <summary>
/// Asks how to pay, and starts the purchase. True means that it went ahead: at once for the standard payment, and after its
/// success for web payment. After a failed web payment the player can choose again.
/// </summary>
public sealed class PurchaseMethodPopup : PopupWithDataAndResult<PurchaseMethodPopup.Data, bool>
{
    private static readonly Vector2 ButtonSize = new(420, 80);

    private Label _percentageText = null!;
    private Data _data;

    public PurchaseMethodPopup() => Prewarm = false;

    protected internal override bool OutlivesLevel => true;

    public override void SetData(Data data)
    {
        _data = data;
        _percentageText.Text = $"{data.Multiplier.ToPercentage()}%";
    }

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("purchase_method"), width: 580);
        _percentageText = card.AddText("", Theme.Current.Heading with { Size = 72, Color = StoreLooks.WebColor });
        card.AddText(Localization.LocalizeCode("purchase_method_descr"));
        card.AddButton(Localization.LocalizeCode("purchase_method_web"), () => Choose(PayOption.QuenPay), StoreLooks.WebButton with { Size = ButtonSize });
        card.AddButton(Localization.LocalizeCode("purchase_method_standard"), () => Choose(PayOption.Standard), Theme.Current.Button with { Size = ButtonSize });
        card.AddTestStoreNote();
    }

    protected override void OnOpenComplete()
    {
        base.OnOpenComplete();
        AnalyticsManager.Instance.TrackPaymentMethodOpened(_data.ProductId, _data.Source);
    }

    private void Choose(PayOption option)
    {
        if (IsOpen)
            TaskUtils.AvoidUnobserved(Buy(option));
    }

    private async Task Buy(PayOption option)
    {
        Context? opening = Context;
        if (option == PayOption.Standard)
            CloseWithResult(true);
        AnalyticsManager.Instance.TrackPaymentMethodSelected(_data.ProductId, _data.Source, option.ToStringOption());
        bool isBought = await _data.StoreManager.BuyProductAsync(_data.Name, _data.OfferFrom, _data.Source, option.ToStoreKind());

        // A late answer may find the popup open for another product.
        if (isBought && Context == opening)
            CloseWithResult(true);
    }

    /// <param name="Multiplier">How much more web payment gives.</param>
    /// <param name="ProductId">The product's id in the store.</param>
    public readonly record struct Data(float Multiplier, StoreManager StoreManager, ShopProductNames Name, string ProductId, int OfferFrom, string Source);
}
