using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Monetization.Coupon;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.Shop.Ui.Items;
using Oskavel.Game.Monetization.Store;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Monetization.SpecialOffers.Popups;

/// <summary>
/// Shows what an offer holds and sells it. It stays open until the offer is bought. It closes with (true, MethodsPopUp) when the player
/// still has to choose how to pay; every other way out returns (false, None).
/// </summary>
public abstract class SpecialOffersPopupBase : PopupWithDataAndResult<SpecialOfferPopupData, (bool, PayOption)>
{
    private ShopItemsUIContainer _itemsUIContainer = null!;
    private QuenPayOptionButtons? _payOptionButtons;
    private Button? _getButton;
    private GoldenCouponMultiplierFlag _goldenCouponMultiplier = null!;

    protected SpecialOffersPopupBase() => Prewarm = false;

    public SpecialOfferShopProduct Product => Data.SpecialOffer.SpecialOfferShopProduct;

    protected SpecialOfferPopupData Data { get; private set; } = null!;

    private ShopProductNames ProductName => Data.SpecialOffer.ShopProductName;

    public override void SetData(SpecialOfferPopupData data)
    {
        Data = data;
        string price = data.ShopManager.GetProductLocalizedPrice(ProductName);
        Title!.Text = Localization.LocalizeCode(Product.NameKeyCode);
        _itemsUIContainer.Init(Product, $"{ProductName}", data.ShopManager);
        _goldenCouponMultiplier.Init($"{ProductName}", data.ShopManager);
        _payOptionButtons?.Setup(new QuenPayOptionButtons.Data(ProductName, data.ShopManager, price, price, data.Source));
        _getButton?.Object.RequireInChildren<Label>(includeInactive: true).Text = price;
    }

    /// <summary>Adds the row of the currencies and tools that the offer holds, and the flag of a coupon that multiplies them.</summary>
    protected void AddItems(UiNode card)
    {
        _itemsUIContainer = ShopItemsUIContainer.AddTo(card, iconSide: 60);
        _goldenCouponMultiplier = GoldenCouponMultiplierFlag.AddTo(card);
        var flag = (UiNode)_goldenCouponMultiplier.Object;
        (flag.LocalScale, flag.AnchoredPosition) = (new Vector3(1.3f), new Vector2(-12, -92));
    }

    /// <summary>Adds a button for each way to pay.</summary>
    protected void AddPayOptions(UiNode card)
    {
        _payOptionButtons = QuenPayOptionButtons.AddTo(card, new Vector2(420, 76), QuenPayOptionButtons.ItemPlacement.OfferPopup);
        _payOptionButtons.OnPurchaseClicked += option => Buy(OfferOrigins.Player, option);
        card.AddTestStoreNote();
    }

    /// <summary>Adds one button with the price. Where there are two ways to pay, it leads to the choice between them.</summary>
    protected void AddGetButton(UiNode card)
    {
        _getButton = card.AddButton("-", () =>
            Buy(Data.OfferFrom, Data.ShopManager.IsQuenPayAvailable(ProductName, Data.Source) ? PayOption.MethodsPopUp : PayOption.None));
        _getButton.Object.Name = "Get";
        card.AddTestStoreNote();
    }

    protected override void OnWake()
    {
        base.OnWake();
        Runtime.Current.World.Require<ShopManager>().OnProductBought
            .Where(bought => IsOpen && bought == Product)
            .Subscribe(_ => Close())
            .AddTo(_compositeDisposable);
    }

    protected override void OnOpenComplete()
    {
        AnalyticsManager.Instance.TrackIapOffer(
            Data.OfferFrom, $"{ProductName}", Data.Source, Data.ShopManager.GetProductAnalyticsData(ProductName),
            isWebPaymentVisible: _payOptionButtons?.IsOptionButtonsAvailable == true);
        base.OnOpenComplete();
    }

    protected override void OnCloseComplete()
    {
        _itemsUIContainer.Clear();
        base.OnCloseComplete();
    }

    private void Buy(int offerFrom, PayOption option)
    {
        if (!IsOpen)
            return;

        Data.ShopManager.InteractWithShopProduct(Product, offerFrom, option, Data.Source);
        if (option == PayOption.MethodsPopUp)
            CloseWithResult((true, option));
    }
}
