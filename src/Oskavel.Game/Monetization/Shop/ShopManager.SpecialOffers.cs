using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Monetization.Shop.Conditions;
using Oskavel.Game.Monetization.Shop.Items;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.SpecialOffers;
using Oskavel.Game.Monetization.SpecialOffers.Popups;
using Oskavel.Game.Monetization.Store;
using R3;

namespace Oskavel.Game.Monetization.Shop;

// Issues the special offers and shows them.
public sealed partial class ShopManager
{
    private readonly ReactiveList<SpecialOffer> _specialOffers = [];
    private readonly EventStream<Unit> _onSpecialOffersUpdated = new();
    private readonly Dictionary<SpecialOfferShopProduct, int> _showInSessionCountDict = [];
    private readonly HashSet<SpecialOfferShopProduct> _offersBeingShown = [];
    private IDisposable? _specialOffersUpdateDisposable;

    /// <summary>The issued offers. Some may not be available.</summary>
    public IReadOnlyReactiveList<SpecialOffer> SpecialOffers => _specialOffers;

    public Observable<Unit> OnSpecialOffersUpdated => _onSpecialOffersUpdated;

    /// <summary>Null until the store is ready.</summary>
    public ShopOffersController? OffersController { get; private set; }

    /// <summary>Issues all offers anew. Only those that a kit lists have a lifetime.</summary>
    /// <param name="keepsLifetimes">True lets a lifetime run on that began earlier, also in the program's last run.</param>
    public void UpdateSpecialOffers(bool keepsLifetimes = false)
    {
        CheckSpecialOfferTimers();
        while (_specialOffers.Count > 0)
            _specialOffers.RemoveAt(_specialOffers.Count - 1);

        foreach (SpecialOfferShopProduct product in Kits.SelectMany(kit => kit.GetAvailableProducts()).OfType<SpecialOfferShopProduct>())
        {
            if (!keepsLifetimes || !product.TryResumeLifetime())
                product.MarkAsIssued();
            _specialOffers.Add(new SpecialOffer(product));
        }

        foreach (SpecialOfferShopProduct product in Config.GetShopProducts().OfType<SpecialOfferShopProduct>())
        {
            if (IsProductAvailableOnPlatform(product.GetProductName()) && FindOffer(product) == null)
                _specialOffers.Add(new SpecialOffer(product));
        }

        _onSpecialOffersUpdated.Announce(Unit.Default);
    }

    /// <summary>Removes the expired offers. Their products can be issued again.</summary>
    public void CheckSpecialOfferTimers()
    {
        foreach (SpecialOffer offer in _specialOffers.Where(offer => offer.IsExpired()).ToList())
        {
            GameDebug.Log($"Special offer expired: {offer.ShopProductName}");
            RemoveSpecialOffer(offer);
            offer.SpecialOfferShopProduct.ClearIssuedTime();
        }
    }

    public void RemoveSpecialOffer(SpecialOffer? specialOffer)
    {
        if (specialOffer == null)
            GameDebug.LogError("Try to remove NULL Special Offer");
        if (specialOffer == null || !_specialOffers.Remove(specialOffer))
            GameDebug.LogError("Try to remove notRegistered Special Offer");
    }

    /// <summary>How often the product's offer was shown since the program started.</summary>
    public int GetOfferShowCount(SpecialOfferShopProduct product) => _showInSessionCountDict.GetValueOrDefault(product);

    /// <summary>Does nothing if the product has no issued offer.</summary>
    public void ShowSpecialOffer(SpecialOfferShopProduct product, int offerFrom, string source)
    {
        if (FindOffer(product) is { } offer)
            TaskUtils.AvoidUnobserved(ShowSpecialOffer(offer, offerFrom, source));
    }

    /// <summary>Queues the offer's popup, unless it is queued or open already, and goes on with the purchase if the popup says so.</summary>
    public async Task ShowSpecialOffer(SpecialOffer specialOffer, int offerFrom, string source)
    {
        SpecialOfferShopProduct product = specialOffer.SpecialOfferShopProduct;
        if (!_offersBeingShown.Add(product))
            return;

        IsSpecialOfferTriggered = true;
        try
        {
            (bool Buys, PayOption Option) result =
                await SpecialOfferPopups.Enqueue($"{specialOffer.ShopProductName}", new SpecialOfferPopupData(specialOffer, offerFrom, source, this));
            _showInSessionCountDict[product] = GetOfferShowCount(product) + 1;
            if (result.Buys)
                await HandleSpecialOfferPurchase(specialOffer.ShopProductName, offerFrom, source, result.Option);
            GameDebug.LogWarning($"ShowSpecialOffer {specialOffer.ShopProductName} result: {result}");
        }
        finally
        {
            _offersBeingShown.Remove(product);
            IsSpecialOfferTriggered = false;
        }
    }

    /// <summary>The first offer that holds the landmark and may be shown now, or null.</summary>
    public SpecialOffer? FindOfferForUniqueTile(string uniqueTileName) => FindShowable<UniqueFeatureShopItem>(uniqueTileName);

    /// <summary>The first offer that holds the building and may be shown now, or null.</summary>
    public SpecialOffer? FindOfferForSuperTile(string superTileName) => FindShowable<SuperFeatureShopItem>(superTileName);

    public bool TryShowOfferForUniqueTile(string uniqueTileName) => TryShow(FindOfferForUniqueTile(uniqueTileName), "gallery_unique_tile");

    public bool TryShowOfferForSuperTile(string superTileName) => TryShow(FindOfferForSuperTile(superTileName), "gallery_super_tile");

    /// <summary>Issues the offers when the shop opens, and anew for each level until it closes.</summary>
    private void IssueSpecialOffers()
    {
        UpdateSpecialOffers(keepsLifetimes: true);
        _gameManager.OnSessionStartedAsObservable().Subscribe(session =>
        {
            CancelOffersRefresh();
            if (CanShowOffers())
                UpdateSpecialOffers(keepsLifetimes: session.CreatedFromSave);
        }).AddTo(_openCompositeDisposable);
        _openCompositeDisposable.Add(Disposable.Create(CancelOffersRefresh));
    }

    private void RefreshSpecialOffersSoon()
    {
        CancelOffersRefresh();
        _specialOffersUpdateDisposable = Runtime.Current.Timers.After(Config.SpecialOffersRefreshDelay, () => UpdateSpecialOffers());
    }

    private void CancelOffersRefresh() => _specialOffersUpdateDisposable?.Dispose();

    private SpecialOffer? FindOffer(ShopProduct product) => _specialOffers.FirstOrDefault(offer => offer.SpecialOfferShopProduct == product);

    /// <summary>Of several offers, the one with the lowest priority value.</summary>
    private SpecialOffer? FindShowable<TItem>(string unlockKey)
        where TItem : FeatureShopItem => IsInitialized.Value && OffersController is { } controller
        ? _specialOffers
            .Where(offer => offer.SpecialOfferShopProduct.GetItems().OfType<TItem>().Any(item => item.UnlockKeys.Contains(unlockKey)))
            .OrderBy(static offer => offer.SpecialOfferShopProduct.Priority)
            .FirstOrDefault(offer => controller.CanShowAt(offer.SpecialOfferShopProduct, OfferPlacementTypes.OnGameScreen))
        : null;

    private bool TryShow(SpecialOffer? offer, string source)
    {
        if (offer != null)
            TaskUtils.AvoidUnobserved(ShowSpecialOffer(offer, OfferOrigins.Player, source));
        return offer != null;
    }
}
