using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.DevTools.Menu.Popups;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.PublisherSdk.Advertisements;
using R3;

namespace Oskavel.Game.Monetization;

/// <summary>
/// Shows advertisements between two parts of the game, and those that the player watches for a reward. The caller names the
/// place and gets a result exactly once, on every path.
/// </summary>
public sealed partial class MonetizationManager
{
    private readonly EventStream<Unit> _interstitialShown = new();
    private readonly EventStream<Unit> _rewardedShown = new();
    private DateTime? _skipTicketUseDateTime;

    public Observable<Unit> InterstitialShown => _interstitialShown;

    /// <summary>Raised when a rewarded advertisement was watched to its end.</summary>
    public Observable<Unit> RewardedShown => _rewardedShown;

    /// <summary>The interstitials shown during levels since the program started.</summary>
    public int InterstitialShowedCount { get; private set; }

    public AdsModes AdsMode { get; private set; }

    /// <summary>Whether <see cref="GetRewardedAsync"/> spends a ticket. Tickets that the interface hides are never spent.</summary>
    public bool HasSkipTicket => Config.IsSkipTicketsEnable
        && GameModel.AmountOf(GameResourceTypes.SkipTicket) > 0
        && GameModel.GetGameResourceState(GameResourceTypes.SkipTicket).Value;

    public void SetAdsMode(AdsModes mode)
    {
        AdsMode = mode;
        GameModel.SetIntParam(GameKeys.Monetization.AdsMode, (int)mode);
    }

    /// <summary>Whether an interstitial may be shown at this place now.</summary>
    public bool CanShowInterstitial(string place) =>
        IsInterstitialEnabledInConfig(place)
        && IsRateUsShowed
        && QuendleExt.IsInterstitialAvailable(place)
        && !IsBlockedBySkipTicket();

    /// <summary>Completes when the advertisement is closed. Check <see cref="CanShowInterstitial"/> first.</summary>
    public async Task ShowInterstitialAsync(string place)
    {
        _saveManager.TryToSaveBeforeAd();
        GameDebug.LogWarning($"Showing Interstitial {place}, mode: {AdsMode}");
        Task closed = AdsMode switch
        {
            AdsModes.Full => Answer(answer => QuendleExt.ShowInterstitial(place, () => answer(true))),
            AdsModes.Dev => Answer(answer => ShowDevAd(place, isRewarded: false, answer)),
            _ => Task.CompletedTask,
        };
        AnalyticsManager.Instance.TrackInterstitialShow(place);
        await closed;

        // The conditions of offers read the count without this interstitial.
        _interstitialShown.Announce(Unit.Default);
        if (_gameManager.GameState.Value == GameStates.Game)
            InterstitialShowedCount++;
        _inputManager.ReloadInput();
    }

    /// <summary>
    /// Offers a reward for an advertisement, or for a ticket that the player holds. Returns true if the reward was earned.
    /// </summary>
    public Task<bool> GetRewardedAsync(string place)
    {
        if (!HasSkipTicket)
            return ShowRewardedAsync(place);

        int tickets = GameModel.AmountOf(GameResourceTypes.SkipTicket);
        AnalyticsManager.Instance.TrackTicketsOutcome(1, tickets, place);
        GameModel.SetGameResourceParam(GameResourceTypes.SkipTicket, tickets - 1);
        _skipTicketUseDateTime = Runtime.Current.Clock.UtcNow;
        return Task.FromResult(true);
    }

    /// <summary>The same without a ticket.</summary>
    public async Task<bool> ShowRewardedAsync(string place)
    {
        _saveManager.TryToSaveBeforeAd();
        bool isEarned = await (AdsMode switch
        {
            AdsModes.Full => Answer(answer => QuendleExt.ShowRewarded(place, answer)),
            AdsModes.Dev => Answer(answer => ShowDevAd(place, isRewarded: true, answer)),
            _ => Task.FromResult(AdsMode == AdsModes.Silent),
        });
        if (isEarned)
            _rewardedShown.Announce(Unit.Default);
        _inputManager.ReloadInput();
        return isEarned;
    }

    /// <summary>Whether a button that offers a rewarded advertisement can be pressed.</summary>
    public bool IsRewardedIsAvailable(string place)
    {
        var settings = QuendleExt.GetQuendleGameConfig();
        bool isOn = place switch
        {
            "ad_rewarded_game_tiles" => settings.ads_rewarded_gametiles_enabled >= 1,
            "ad_rewarded_levelend_tiles" => settings.ads_rewarded_levelendtiles_enabled >= 1,
            _ => true,
        };
        return isOn && QuendleExt.IsRewardedAvailable(place);
    }

    /// <summary>
    /// Asks the developer for the result instead of showing an advertisement. Without a way to ask, it counts as not watched.
    /// </summary>
    public void ShowDevAd(string place, bool isRewarded, Action<bool> onCloseAction) =>
        TaskUtils.AvoidUnobserved(ShowDevAdAsync(new DevAdsPopupArgs(place, isRewarded), onCloseAction));

    private async Task ShowDevAdAsync(DevAdsPopupArgs args, Action<bool> onCloseAction) =>
        onCloseAction(Runtime.Current.World.Find<DevPopupManager>() is { } popups && await popups.ShowPopup(Config.DevAdsPopup, args));

    private bool IsBlockedBySkipTicket() =>
        _skipTicketUseDateTime is { } used
        && (Runtime.Current.Clock.UtcNow - used).TotalSeconds < Config.SkipTicketBlockInterTimer;

    /// <summary>Gives the coins or gems that the publisher offered in place of an interstitial. It keeps the other rewards itself.</summary>
    private void GiveAdReward(QNRewardData reward)
    {
        GameResourceTypes? currency = reward.rewardType switch
        {
            QNRiiRewardType.Soft => GameResourceTypes.Soft,
            QNRiiRewardType.Hard => GameResourceTypes.HardCurrency,
            _ => null,
        };
        if (currency is { } type && reward.amount > 0)
            AddResourceWithMovingPoints(type, reward.amount, Center, "ad_reward_offer");
    }

    private static Task<bool> Answer(Action<Action<bool>> ask)
    {
        var answer = new TaskCompletionSource<bool>();
        ask(result => answer.TrySetResult(result));
        return answer.Task;
    }
}
