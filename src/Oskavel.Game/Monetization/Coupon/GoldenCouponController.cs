using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Timing;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.SpecialOffers;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Monetization.Coupon;

/// <summary>
/// Runs the golden coupon, which multiplies the currency of the products that it lists. A coupon starts by itself when its
/// conditions hold, and is active until its time is up or anything is bought. In the restore period after that, no other starts.
/// </summary>
public sealed class GoldenCouponController : IDisposable
{
    private const float PopupDelay = 0.1f;

    private readonly ShopManager _shopManager;
    private readonly GameManager _gameManager;
    private readonly PopupManager _popupManager;
    private readonly TutorialController _tutorialController;
    private readonly ShopOfferConditionsChecker _conditionsChecker;
    private readonly CompositeDisposable _compositeDisposable = new();
    private readonly ReactiveValue<StartedGoldenCouponData?> _startedGoldenCoupon = new();
    private readonly ReactiveValue<bool> _hasActiveCoupon = new();

    public GoldenCouponController(ShopManager shopManager, GameManager gameManager, PopupManager popupManager)
    {
        (_shopManager, _gameManager, _popupManager) = (shopManager, gameManager, popupManager);
        _tutorialController = Runtime.Current.World.Require<TutorialController>();
        _conditionsChecker = new ShopOfferConditionsChecker(shopManager);
        LoadCoupon();

        gameManager.IsGameLoaded.CombineLatest(shopManager.IsInitialized, static (isLoaded, isInitialized) => isLoaded && isInitialized)
            .Where(isReady => isReady && shopManager.CanShowOffersOnGameStart())
            .Subscribe(_ => StartAndAnnounce()).AddTo(_compositeDisposable);
        gameManager.OnAfterGameStateChangedAsObservable().Where(static state => state == GameStates.MainMenu)
            .Subscribe(_ => StartAndAnnounce()).AddTo(_compositeDisposable);
        shopManager.OnProductBought.Subscribe(_ => OnPurchase()).AddTo(_compositeDisposable);
        Observable.EveryUpdate().Subscribe(_ => UpdateCouponTimers()).AddTo(_compositeDisposable);
    }

    /// <summary>The coupon that is active or in its restore period; else null.</summary>
    public ReadOnlyReactiveValue<StartedGoldenCouponData?> StartedGoldenCoupon => _startedGoldenCoupon;

    public ReadOnlyReactiveValue<bool> HasActiveCoupon => _hasActiveCoupon;

    private bool IsInMainMenu => _gameManager.GameState.Value == GameStates.MainMenu;

    /// <summary>Whether a coupon is active or in its restore period.</summary>
    public bool HasCoupon() => _startedGoldenCoupon.Value != null;

    /// <summary>Whether the started coupon lists the product.</summary>
    public bool CanModifyProduct(string productId) => _startedGoldenCoupon.Value?.Coupon.ProductIds.Contains(productId) == true;

    /// <summary>What a listed product grants. The web payment's factor counts only for a currency that the coupon multiplies.</summary>
    public int GetModifiedResourceAmount(int amount, GameResourceTypes resourceType, bool isQuenPayPurchase)
    {
        GoldenCouponConfigItem? coupon = _startedGoldenCoupon.Value?.Coupon;
        if ((resourceType, coupon) is not ((GameResourceTypes.HardCurrency, { ApplyToHard: true }) or (GameResourceTypes.Soft, { ApplyToSoft: true })))
            return amount;

        float factor = coupon.Multiplier;
        if (isQuenPayPurchase)
            factor *= QuendleExt.GetQuendleGameConfig().quen_pay_reward_multiplier;
        return (int)(factor * amount);
    }

    /// <summary>The coupon's views disappear. It stays stored, and its time runs on.</summary>
    public void Dispose()
    {
        _compositeDisposable.Dispose();
        _hasActiveCoupon.Value = false;
    }

    private void LoadCoupon()
    {
        if (StartedGoldenCouponData.Load(_shopManager.Config.GoldenCouponConfig) is not { } stored)
            return;

        _startedGoldenCoupon.Value = stored;
        Log.Info($"Load golden coupon {stored.Coupon.Id}. Coupon ends in {stored.ActivationStopTime}");

        // A purchase that was paid but not granted in the last run is granted before the first frame.
        _hasActiveCoupon.Value = stored.IsActive;
    }

    private void UpdateCouponTimers()
    {
        if (_startedGoldenCoupon.Value is not { } started)
            return;

        if (started.IsRestorePeriodOver)
            StopRestorePeriod();
        else if (_hasActiveCoupon.Value && started.SecondsLeft == 0 && !started.IsActive)
            StopCurrentCoupon(started);
        else
            _hasActiveCoupon.Value = started.IsActive;
    }

    private void StopCurrentCoupon(StartedGoldenCouponData started)
    {
        Log.Info($"Coupon {started.Coupon.Id} ended. Start restore period till {started.RestorePeriodStopTime}");
        _hasActiveCoupon.Value = false;
    }

    private void StopRestorePeriod()
    {
        _startedGoldenCoupon.Value = null;
        _hasActiveCoupon.Value = false;
        Log.Info("Restore period finished. Can start new coupon");
        if (IsInMainMenu)
            TryStartGoldenCoupon();
    }

    private void StartAndAnnounce()
    {
        TryStartGoldenCoupon();
        TaskUtils.AvoidUnobserved(TryShowPopup());
    }

    /// <summary>Of several coupons that can start, the last one stays.</summary>
    private void TryStartGoldenCoupon()
    {
        if (HasCoupon())
            return;

        foreach (GoldenCouponConfigItem coupon in _shopManager.Config.GoldenCouponConfig.GetCoupons().Where(CanStartCoupon))
            StartCoupon(coupon);
    }

    private bool CanStartCoupon(GoldenCouponConfigItem coupon) =>
        coupon.Enabled && coupon.Conditions.TrueForAll(_conditionsChecker.IsOfferConditionsValid);

    private void StartCoupon(GoldenCouponConfigItem coupon)
    {
        var started = StartedGoldenCouponData.Start(coupon);
        _startedGoldenCoupon.Value = started;
        Log.Info($"Start golden coupon {coupon.Id}. Coupon ends in {started.ActivationStopTime}");
        _hasActiveCoupon.Value = true;
    }

    /// <summary>Any product ends the coupon, listed or not. Its items have been granted by now.</summary>
    private void OnPurchase()
    {
        if (!_hasActiveCoupon.Value || _startedGoldenCoupon.Value is not { } started)
            return;

        started.UseUp();
        Log.Info($"Coupon {started.Coupon.Id} ended by purchase. Start restore period till {started.RestorePeriodStopTime}");
        StopCurrentCoupon(started);
    }

    /// <summary>Announces the coupon once in a run, after any special offer that is being shown.</summary>
    private async Task TryShowPopup()
    {
        if (!CanAnnounce() || _tutorialController.CurrentStep.Value != null)
            return;

        do
            await Wait.Seconds(PopupDelay);
        while (!_compositeDisposable.IsDisposed && _shopManager.IsSpecialOfferTriggered);

        if (!CanAnnounce())
            return;

        _startedGoldenCoupon.Value!.AutomaticBannerShown = true;
        await _popupManager.EnqueueOpen<GoldenCouponPopup, GoldenCouponPopupArgs>(new GoldenCouponPopupArgs { ForceShow = true });
    }

    private bool CanAnnounce() => _hasActiveCoupon.Value && IsInMainMenu && _startedGoldenCoupon.Value is { AutomaticBannerShown: false };
}
