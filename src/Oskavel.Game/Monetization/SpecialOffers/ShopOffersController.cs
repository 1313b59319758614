/*
 * Turns game events into offer popups. The constructor subscribes to session, loading, state, map,
 * shop and interstitial streams, and each event ends in Trigger with a placement.
 * TriggerSpecialOfferPlacement then picks the issued offers whose product lists that placement, is
 * available and meets its conditions, and awaits them one by one. Conditions go to the checker,
 * except the limit of showings, which is tested here against the shop's count. Dispose ends the
 * subscriptions and also stops a queue that is waiting between offers.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Conditions;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Tutorial;
using R3;

namespace Oskavel.Game.Monetization.SpecialOffers;

/// <summary>Watches the moments of play at which offers may open by themselves, and shows those that list the moment.</summary>
public sealed class ShopOffersController : IDisposable
{
    private const string FirstInterstitialKey = GameKeys.Shop.IsNoAdsAfterFirstInterstitialShown;

    /// <summary>
    /// Holds the long-lived subscriptions and doubles as the flag that tells a running queue of
    /// offers to stop.
    /// </summary>
    private readonly CompositeDisposable _compositeDisposable = new();
    /// <summary>
    /// Holds the turn subscription of the current session; assigning a new one disposes the one
    /// before.
    /// </summary>
    private readonly SerialDisposable _turns = new();
    private readonly ShopManager _shopManager;
    private readonly ShopOfferConditionsChecker _conditionsChecker;
    private readonly GameManager _gameManager;
    private readonly UnlocksManager _unlocksManager;
    private readonly TutorialController _tutorialController;

    public ShopOffersController(ShopManager shopManager)
    {
        World world = Runtime.Current.World;
        _shopManager = shopManager;
        _conditionsChecker = new ShopOfferConditionsChecker(shopManager);
        _gameManager = world.Require<GameManager>();
        _unlocksManager = world.Require<UnlocksManager>();
        _tutorialController = world.Require<TutorialController>();

        // Each new session replaces the turn subscription, so turns of an ended session trigger
        // nothing. A null session assigns null, which leaves no turn subscription.
        _gameManager.Session
            .Subscribe(session => _turns.Disposable = session?.Turn.Subscribe(_ => Trigger(OfferPlacementTypes.AfterAnyTurn)))
            .AddTo(_compositeDisposable);
        // Loading and shop initialisation may finish in either order, so the trigger waits until
        // both are true and only then asks the shop whether start offers are allowed.
        TriggerOn(
            _gameManager.IsGameLoaded.CombineLatest(shopManager.IsInitialized, (isLoaded, isReady) => isLoaded && isReady)
                .Where(isStarted => isStarted && shopManager.CanShowOffersOnGameStart()),
            OfferPlacementTypes.OnGameStart);
        // Skip drops the first state delivered, so starting in the main menu does not count. When
        // the last level unlocked a biome, this placement stays quiet and the map's unlock event
        // brings its own.
        TriggerOn(
            _gameManager.GameState.Skip(1).Where(state => state == GameStates.MainMenu && !HasLastLevelUnlockedBiome()),
            OfferPlacementTypes.OnLevelCompleted);
        TriggerOn(_gameManager.OnBiomeUnlockOnMapAsObservable(), OfferPlacementTypes.OnBiomeUnlocked);
        // A shop that was opened by request brings up no offers.
        TriggerOn(shopManager.OnAfterShopOpenedAndCreated.Where(_ => !shopManager.IsShopOpenedByRequest), OfferPlacementTypes.OnShopOpen);
        world.Require<MonetizationManager>().InterstitialShown.Subscribe(_ => OnInterstitialShown()).AddTo(_compositeDisposable);
    }

    /// <summary>Shows the offers of a placement one after the other. Nothing is shown during a lesson.</summary>
    public async Task TriggerSpecialOfferPlacement(OfferPlacementTypes placement)
    {
        if (_tutorialController.CurrentStep.Value != null)
            return;

        // GetOffers returns a finished list, so the conditions are tested for the whole queue
        // before the first offer opens and not again between offers.
        foreach (SpecialOffer offer in GetOffers(placement).Take(ShopConfig.OffersMaxCount))
        {
            // The controller may be disposed while the previous offer is awaited, so this is
            // checked before each showing.
            if (_compositeDisposable.IsDisposed)
                return;
            await _shopManager.ShowSpecialOffer(offer, OfferOrigins.Placement, $"{placement}");
        }
    }

    /// <summary>The issued offers that may be shown at a placement now, lowest priority value first.</summary>
    public List<SpecialOffer> GetOffers(OfferPlacementTypes placement) =>
    [
        .. _shopManager.SpecialOffers
            .Where(offer => CanShowAt(offer.SpecialOfferShopProduct, placement))
            .OrderBy(offer => offer.SpecialOfferShopProduct.Priority),
    ];

    /// <summary>
    /// A product without conditions for this placement passes; otherwise every one of them must
    /// hold. Conditions for other placements are not looked at.
    /// </summary>
    public bool CanShowAt(SpecialOfferShopProduct product, OfferPlacementTypes placement) =>
        product.IsOfferShowAtPlacement(placement) && product.IsAvailable() && IsPlacementConditionsValid(product, placement);

    /// <summary>A limit of m showings passes until it is exceeded, so it allows m + 1.</summary>
    public bool IsPlacementConditionsValid(SpecialOfferShopProduct product, OfferPlacementTypes placement) =>
        product.GetConditionsForPlacement(placement)?.All(condition => condition is ShowInSessionMaxCountOfferCondition limit
            ? _shopManager.GetOfferShowCount(product) <= limit.MaxCount
            : _conditionsChecker.IsOfferConditionsValid(condition)) ?? true;

    public void Dispose()
    {
        // The turn subscription is not in the composite and needs its own disposal. Once disposed,
        // it also disposes anything assigned later, so a late session change can't leave a
        // subscription behind.
        _turns.Dispose();
        _compositeDisposable.Dispose();
    }

    /// <summary>
    /// Event handlers can't await, so the task is handed on and the caller continues without
    /// waiting for the offers to close.
    /// </summary>
    private void Trigger(OfferPlacementTypes placement) => TaskUtils.AvoidUnobserved(TriggerSpecialOfferPlacement(placement));

    private void TriggerOn<T>(Observable<T> moments, OfferPlacementTypes placement) =>
        moments.Subscribe(_ => Trigger(placement)).AddTo(_compositeDisposable);

    /// <summary>
    /// Progress is the next main level, so the last one is Progress - 1: at progress 12 it asks
    /// about level 11. At 0 there is no earlier level to ask about.
    /// </summary>
    private bool HasLastLevelUnlockedBiome() =>
        GameModel.Progress > 0 && _unlocksManager.TryGetLevelBiomeUnlock(LevelTypes.Main, GameModel.Progress - 1, out _);

    private void OnInterstitialShown()
    {
        // Interstitials outside play, or with the setting off, return before the flag is saved, so
        // they don't use up the first showing.
        if (_gameManager.GameState.Value != GameStates.Game || !ShopConfig.ShowNoAdsOfferAfterFirstInterstitial)
            return;

        // The flag must be read before it is set below. The first counted interstitial triggers
        // its own placement instead of the general one, and later ones trigger the general one,
        // even after a restart that keeps the saved parameters.
        bool isFirst = !GameModel.GetBoolParam(FirstInterstitialKey, false).Value;
        Trigger(isFirst ? OfferPlacementTypes.AfterFirstInterstitial : OfferPlacementTypes.AfterAnyInterstitial);
        GameModel.SetBoolParam(FirstInterstitialKey, true);
    }
}
