/*
 * Runs an offer from its choice to its end and keeps its state across saves. A new session resets
 * everything and loads the saved counts; after that, turns and timers call TryToShowHudBonus,
 * which passes the result of GetOffer to ShowOffer. OnLateFrame counts the shown offer down and
 * removes it at 0. Leaving the playing state, ending the session or disabling the manager removes
 * it too. The current offer, the counts and the busy flag are shared by all parts of the class.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Chameleons;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Monetization.HudOffers.Kinds;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Monetization.HudOffers;

/// <summary>Now and then during a level, offers a boost for an advertisement. The offer stays for a few seconds.</summary>
public sealed partial class HudOfferManager : ToggleManagerBase<HudOfferManagerConfig>, ISavedWithLevel
{
    private readonly ReactiveValue<HudOfferBase?> _currentOffer = new();
    private readonly ReactiveValue<float> _offerShowDelay = new();
    /// <summary>
    /// Holds what must end with the session, apart from the subscriptions that last as long as the
    /// manager is enabled.
    /// </summary>
    private readonly CompositeDisposable _sessionCompositeDisposable = new();
    /// <summary>
    /// Missing kinds count as 0. The spawn conditions compare these numbers with their limits for a
    /// level.
    /// </summary>
    private Dictionary<HudOfferTypes, int> _hudOfferShowCount = [];
    private Dictionary<HudOfferTypes, int> _offersUsagesCount = [];
    /// <summary>
    /// Seconds before the countdown of the offer starts, so that its opening animation does not use
    /// up its time.
    /// </summary>
    private float _animationTimeLeft;
    [Peer] private GameManager _gameManager = null!;
    [Peer] private GoalsManager _goalsManager = null!;
    [Peer] private TileGenerator _tileGenerator = null!;
    [Peer] private SuperTilesManager _superTilesManager = null!;
    [Peer] private UniqueTilesManager _uniqueTilesManager = null!;
    [Peer] private ProductionSimpleManager _productionManager = null!;
    [Peer] private ChameleonManager _chameleonManager = null!;
    [Peer] private MonetizationManager _monetizationManager = null!;
    [Peer] private TutorialController _tutorialController = null!;
    [Peer] private PopupManager _popupManager = null!;
    [Peer] private ScoreManager _scoreManager = null!;

    /// <summary>The offer on the screen, or null.</summary>
    public ReadOnlyReactiveValue<HudOfferBase?> CurrentOffer => _currentOffer;

    /// <summary>The seconds left for the offer on the screen; 0 without one.</summary>
    public ReadOnlyReactiveValue<float> ShowOfferDelay => _offerShowDelay;

    public HudOfferManagerConfiguration Timing => Config.GetConfiguration();

    private bool IsPlaying => _gameManager.GameState.Value == GameStates.Game;

    /// <summary>Shows a valid offer if one is due. The cooldowns restart also when no offer is valid.</summary>
    public void TryToShowHudBonus(bool isForced)
    {
        // Forcing skips the cooldowns, but not an offer that is being taken, nor the conditions in
        // GetOffer.
        if (!_isCurOfferInProcess.Value && (isForced || CanShowOffer()))
            ShowOffer(GetOffer());
    }

    /// <summary>Shows an offer of a kind, whatever the settings say. Does nothing for a type that has no class.</summary>
    public void SetDebugOfferOfType(HudOfferTypes type)
    {
        if (_isCurOfferInProcess.Value || _gameManager.Session.Value is not { } session || HudOfferBase.Create(type) is not { } offer)
            return;

        // There is no configuration to read a count from, so fixed ones are used: 3 chameleons, or
        // 10 for the other counted kinds.
        PostProcessHudOffer(offer, rewardCount: type == HudOfferTypes.Chameleon ? 3 : 10, session);
        ShowOffer(offer);
    }

    /// <summary>
    /// The dictionaries are copied, so later counting does not change a record already exported.
    /// Kinds without a reward count or cover store 0 and None.
    /// </summary>
    public HudOfferManagerSaveData ExportSaveData() => new()
    {
        OfferShowedCount = new(_hudOfferShowCount),
        OfferUsageCount = new(_offersUsagesCount),
        ShownOffer = _currentOffer.Value is { } offer
            ? new ShownHudOffer(
                offer.HudOfferType,
                offer.Rarity,
                (offer as CountedHudOffer)?.TargetRewardCount ?? 0,
                (offer as TilesOfTypeHudOffer)?.TargetCoverType ?? CoverTypes.None,
                _offerShowDelay.Value)
            : null,
    };

    public void Export(SessionData record) => record.HudOfferManagerSaveData = ExportSaveData();

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().feature_hud_offer_enable;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        FollowQuietPeriods();
        _gameManager.Session.Subscribe(session =>
        {
            // Runs for a null session too, which is how the end of a level stops the timers and
            // removes the offer.
            ResetSessionState();
            if (session != null)
                InitializeSession(session);
        }).AddTo(_toggleCompositeDisposable);
        _gameManager.GameState.Where(_ => !IsPlaying).Subscribe(_ => ClearCurOffer()).AddTo(_toggleCompositeDisposable);
        _gameManager.OnSessionStartedAsObservable().Subscribe(ResumeSavedOffer).AddTo(_toggleCompositeDisposable);
    }

    protected override void OnManagerDisabled()
    {
        // The timers and the turn subscription could otherwise still bring up an offer after the
        // manager is disabled.
        ResetSessionState();
        base.OnManagerDisabled();
    }

    protected override void OnLateFrame()
    {
        if (_currentOffer.Value == null || _isCurOfferInProcess.Value)
            return;

        float elapsed = Runtime.Current.Clock.DeltaTime;
        // An open popup pauses the countdown but not the animation delay. With a delay of 1 and a
        // duration of 5, an offer stays for about 6 seconds without popups.
        if (_animationTimeLeft > 0)
            _animationTimeLeft -= elapsed;
        else if (_popupManager.OpenedPopupsCount.Value == 0)
            _offerShowDelay.Value = Math.Max(0, _offerShowDelay.Value - elapsed);
        if (_offerShowDelay.Value <= 0)
            ClearCurOffer();
    }

    private void ResetSessionState()
    {
        // Cleared first, so that no turn can start an offer while the rest is being reset.
        _sessionCompositeDisposable.Clear();
        _hudOfferShowCount.Clear();
        _offersUsagesCount.Clear();
        _prevOfferCover = CoverTypes.None;
        StopCooldowns();
        ClearCurOffer();
    }

    private void InitializeSession(Session session)
    {
        HudOfferManagerSaveData? saved = session.Saved?.HudOfferManagerSaveData;
        // Copies again, since counting and the reset change these dictionaries and must leave the
        // loaded save as it is.
        _hudOfferShowCount = new(saved?.OfferShowedCount ?? []);
        _offersUsagesCount = new(saved?.OfferUsageCount ?? []);
        StartCooldowns(session);
    }

    /// <summary>
    /// Rebuilds the offer from its saved kind and values, without a new choice. Its show is already
    /// in the saved counts, so it is not counted again.
    /// </summary>
    private void ResumeSavedOffer(Session session)
    {
        if (!IsPlaying
            || session.Saved?.HudOfferManagerSaveData?.ShownOffer is not { SecondsLeft: > 0 } saved
            || HudOfferBase.Create(saved.Type) is not { } offer)
            return;

        offer.Rarity = saved.Rarity;
        (offer as CountedHudOffer)?.TargetRewardCount = saved.RewardCount;
        (offer as TilesOfTypeHudOffer)?.TargetCoverType = saved.Cover;
        // The time left is capped by the present setting: 8 saved seconds with a duration of 5
        // give 5.
        ShowOffer(offer, Math.Min(saved.SecondsLeft, Timing.OfferDuration));
    }

    private void ShowOffer(HudOfferBase? offer, float? seconds = null)
    {
        // Comes before the null check, so a choice without a result also waits for the next
        // cooldown. An offer already on the screen then stays.
        RechargeCooldowns();
        if (offer == null)
            return;

        ClearCurOffer();
        _prevHudOfferType = offer.HudOfferType;
        _animationTimeLeft = Timing.UIStartAnimationDelay;
        // Set before the offer is published, so that whoever reacts to the new offer already reads
        // its full time.
        _offerShowDelay.Value = seconds ?? Timing.OfferDuration;
        // A copy, because the next choice resets the listed offer while this one may still be on the screen.
        _currentOffer.Value = offer.Copy();
    }

    /// <summary>
    /// GetCurrentOffer compares the current offer after the advertisement, so clearing it here
    /// during one also cancels the reward.
    /// </summary>
    private void ClearCurOffer()
    {
        _currentOffer.Value = null;
        _offerShowDelay.Value = 0;
    }
}
