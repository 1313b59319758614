using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization.Coupon;
using Oskavel.Game.Monetization.Shop.Kits;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.SpecialOffers;
using Oskavel.Game.Monetization.Store;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Monetization.Shop;

/// <summary>Sells what the player can buy, and grants it. It opens when the store is ready.</summary>
public sealed partial class ShopManager : ToggleManagerBase<ShopConfig>
{
    private readonly ReactiveList<ShopKit> _kits = new();
    private readonly ReactiveValue<bool> _isInitialized = new();
    private readonly ReactiveValue<GoldenCouponController?> _goldenCouponController = new();
    private readonly EventStream<Unit> _onShopOpenedAndCreated = new();
    private readonly EventStream<Unit> _onAfterShopOpenedAndCreated = new();
    private readonly EventStream<ShopKitProductsTypes> _onShowKitSubject = new();

    /// <summary>What lives while the shop is open. It ends when the store is no longer ready, and at every switch-off.</summary>
    private readonly CompositeDisposable _openCompositeDisposable = new();

    [Peer] private GameManager _gameManager = null!;
    [Peer] private PopupManager _popupManager = null!;
    [Peer] private StoreManager _storeManager = null!;
    [Peer] private MonetizationManager _monetizationManager = null!;
    [Peer] private MainMenuManager _mainMenuManager = null!;
    [Peer] private SkillsManager _skillsManager = null!;
    [Peer] private UnlocksManager _unlocksManager = null!;
    [Peer] private UniqueTilesManager _uniqueTilesManager = null!;
    [Peer] private SuperTilesManager _superTilesManager = null!;
    [Peer] private ChestManager _chestManager = null!;

    /// <summary>The sections that are shown, in the order of the configuration. A kit is never removed.</summary>
    public IReadOnlyReactiveList<ShopKit> Kits => _kits;

    /// <summary>The shop is switched on and the store is ready.</summary>
    public ReadOnlyReactiveValue<bool> IsInitialized => _isInitialized;

    /// <summary>Null until the store is ready.</summary>
    public ReadOnlyReactiveValue<GoldenCouponController?> GoldenCouponController => _goldenCouponController;

    /// <summary>The shop's window has opened and built its views.</summary>
    public Observable<Unit> OnShopOpenedAndCreated => _onShopOpenedAndCreated;

    /// <summary>Follows <see cref="OnShopOpenedAndCreated"/>, before <see cref="IsShopOpenedByRequest"/> is cleared.</summary>
    public Observable<Unit> OnAfterShopOpenedAndCreated => _onAfterShopOpenedAndCreated;

    /// <summary>The window opens because the player asked for one of its sections.</summary>
    public bool IsShopOpenedByRequest { get; private set; }

    public Observable<ShopKitProductsTypes> OnShowKitAsObservable() => _onShowKitSubject;

    /// <summary>Asks the window to scroll to a section.</summary>
    public void ShowKit(ShopKitProductsTypes productType)
    {
        IsShopOpenedByRequest = true;
        _onShowKitSubject.Raise(productType);
    }

    public void SetIsShopOpenedByRequest(bool value) => IsShopOpenedByRequest = value;

    public void SetDevInitialized(bool value) => _isInitialized.Value = value;

    /// <summary>Called by the window when it has opened and built its views.</summary>
    public void OpenedAndCreated()
    {
        _onShopOpenedAndCreated.Raise(Unit.Default);
        bool isWebPaymentVisible = QuendleExt.GetQuendleGameConfig().IsQuenPayButtonsEnabledInStoreItems;
        foreach (IStoreProduct product in _kits.SelectMany(static kit => kit.GetAvailableProducts()).OfType<IStoreProduct>())
        {
            ShopProductNames name = product.GetProductName();
            AnalyticsManager.Instance.TrackIapOffer(OfferOrigins.Player, name.ToString(), "shop", GetProductAnalyticsData(name), isWebPaymentVisible);
        }

        _onAfterShopOpenedAndCreated.Raise(Unit.Default);
        IsShopOpenedByRequest = false;
    }

    public bool CanShowOffers() => _monetizationManager.AdsMode != AdsModes.Silent && GameModel.Progress > 0 && _isInitialized.Value;

    public bool CanShowOffersOnGameStart() => CanShowOffers() && !Migration.IsUpdated;

    /// <summary>Whether other popups may sell a product too.</summary>
    public bool IsPopupOfferEnable() =>
        _isInitialized.Value && ShopConfig.IsPopupOffersEnabled && GameModel.AmountOf(GameResourceTypes.HardCurrency) < ShopConfig.MaxHardToShowPopupOffer;

    /// <summary>Whether the store lists a purchase of the shop product with this id.</summary>
    public bool IsProductBought(string productName) => _storeManager.BoughtProducts.Any(bought => FindShopProduct(bought)?.ID == productName);

    /// <summary>Null when no shown kit holds the product.</summary>
    public ShopKit? GetKitWithProduct(ShopProduct shopProduct) => _kits.FirstOrDefault(kit => kit.Products.Contains(shopProduct));

    /// <summary>The price and its currency, as JSON.</summary>
    public string GetProductAnalyticsData(ShopProductNames productName) => _storeManager.GetProductAnalyticsData(productName);

    public string GetProductLocalizedPrice(ShopProductNames productName) => _storeManager.GetLocalizedPrice(productName);

    public bool IsAvailableInWebStore(ShopProductNames productName) => _storeManager.IsAvailableInWebStore(productName);

    public bool IsProductAvailableOnPlatform(ShopProductNames productName) => _storeManager.IsProductAvailableOnPlatform(productName);

    protected override void OnWake()
    {
        base.OnWake();

        // Also while the shop is off: gems and tickets are earned and spent without it.
        _mainMenuManager.State.Subscribe(ShowCounters).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy()
    {
        _kits.Dispose();
        _specialOffers.Dispose();
        _isInitialized.Dispose();
        base.OnDestroy();
    }

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().shop_enabled;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        _storeManager.IsInitialized.Subscribe(OnStoreManagerInitialize).AddTo(_toggleCompositeDisposable);
        _storeManager.Initialize();
    }

    protected override void OnManagerDisabled()
    {
        CloseShop();
        base.OnManagerDisabled();
    }

    private void OnStoreManagerInitialize(bool isStoreInitialized)
    {
        GameDebug.Log($"ShopManager OnStoreManagerInitialize: {isStoreInitialized}");
        CloseShop();
        if (!isStoreInitialized)
            return;

        OffersController = new ShopOffersController(this).AddTo(_openCompositeDisposable);
        _goldenCouponController.Value = new GoldenCouponController(this, _gameManager, _popupManager).AddTo(_openCompositeDisposable);
        FollowStore();
        _unlocksManager.OnProgressUnlockAsObservable().Subscribe(_ => UpdateKits()).AddTo(_openCompositeDisposable);
        UpdateKits();
        IssueSpecialOffers();
        _isInitialized.Value = true;
    }

    private void CloseShop()
    {
        _isInitialized.Value = false;
        _openCompositeDisposable.Clear();
    }

    private void UpdateKits()
    {
        int position = 0;
        foreach (ShopKit kit in Config.GetShopKits())
        {
            if (!_kits.Contains(kit))
            {
                kit.Init(this);
                if (!kit.IsAvailable())
                    continue;

                _kits.Insert(position, kit);
            }

            position++;
        }
    }

    /// <summary>The shop always shows its currencies; the map shows them once a level is won.</summary>
    private void ShowCounters(MainMenuStates state)
    {
        if (state is not (MainMenuStates.Shop or MainMenuStates.Map))
            return;

        bool isShown = state == MainMenuStates.Shop || GameModel.Progress > 0;
        GameModel.SetGameResourceState(GameResourceTypes.HardCurrency, isShown);
        GameModel.SetGameResourceState(GameResourceTypes.SkipTicket, isShown && _monetizationManager.Config.IsSkipTicketsEnable);
    }
}
