using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Screens;
using R3;

namespace Oskavel.Game.Ui.Screens.Results;

/// <summary>
/// How a level ended. A win pays its reward, once, then leads on: to the next level, or back to the same board to build on it.
/// A skin lays out a part for each state, and puts the buttons of this class into them.
/// </summary>
public abstract partial class LevelResultScreenBase : ScreenBase
{
    private const string DoublePlace = "ad_rewarded_soft_multiply_lvl_comp";
    private const float FadeDuration = 0.2f;

    [Peer] protected UnlocksManager _unlocksManager = null!;

    private readonly ReactiveValue<States> _state = new();
    private readonly DelayedButton _showDelay = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private PopupManager _popupManager = null!;
    [Peer] private MonetizationManager _monetizationManager = null!;
    private Tween? _resizing;
    private Session? _session;
    private LevelTypes _levelType;
    private int _levelId;
    private bool _isWatching;

    protected LevelResultScreenBase() => ShowOnGameStates = [GameStates.LevelResults];

    public enum States
    {
        None = 0,
        Lose = 1,
        Reward = 2,
        Win = 3,
        Endless = 4,

        /// <summary>Between <see cref="Reward"/> and <see cref="Win"/>, in a skin that presents what the level has opened.</summary>
        Unlocks = 5,

        /// <summary>Before <see cref="Reward"/>, in a skin that hands out the level's chest.</summary>
        Chest = 6,
    }

    /// <summary>Seconds until the reward can be taken without the advertisement, where no remote setting says otherwise.</summary>
    public float CancelButtonDelay { get; init; } = 2;

    /// <summary>Seconds until a lost level can be left.</summary>
    public float MenuButtonDelay { get; init; } = 2;

    public States State
    {
        get => _state.Value;
        protected set => _state.Value = value;
    }

    /// <summary>The state that follows when the reward has been paid.</summary>
    protected virtual States StateAfterReward => States.Win;

    /// <summary>The state in which the result of a won level begins.</summary>
    protected virtual States GetFirstWinState(Session session) => session.IsRewardReceived.Value ? States.Win : States.Reward;

    /// <summary>Fills the part of a state, which has just been activated. It is not called for <see cref="States.None"/>.</summary>
    protected abstract void ShowState(States state, Session session);

    /// <summary>What the level will pay, raised by the perks. The session keeps what it pays without them.</summary>
    protected SessionRewardData GetRaisedReward(Session session)
    {
        var copy = new SessionRewardData { Soft = session.RewardData.Soft, Hard = session.RewardData.Hard };
        return _gameManager.GetSessionBaseRewardCount(copy, session.LevelType, session.Id) ?? copy;
    }

    protected void FadeAll(float alpha) => _visibility.FadeTo(alpha, FadeDuration).OnRealTime();

    protected override void OnStart()
    {
        _gameManager.Session.Subscribe(session => _session = session).AddTo(_compositeDisposable);
        _popupManager.OpenedPopupsCount.Subscribe(count => HideContent(count > 0)).AddTo(_compositeDisposable);
        _state.Subscribe(Enter).AddTo(_compositeDisposable);
        base.OnStart();
    }

    protected override void OnShow()
    {
        base.OnShow();
        _visibility.Alpha = 0;
        FadeAll(1);
        _state.Value = States.None;
        if (_session is not { } session)
            return;

        (_levelType, _levelId) = (session.LevelType, session.Id);
        if (session.LevelType == LevelTypes.Endless)
        {
            _state.Value = States.Endless;
            _bestOfLands.ShowLands(session.Difficulty);
        }
        else if (!session.IsComplete.Value)
        {
            _state.Value = States.Lose;
        }
        else
        {
            _state.Value = GetFirstWinState(session);
        }
    }

    protected override void OnHide()
    {
        _showDelay.Stop();
        base.OnHide();
    }

    protected override void OnDestroy()
    {
        _showDelay.Stop();
        base.OnDestroy();
    }

    private void HideContent(bool hide)
    {
        _mapButton.Object.SetActive(!hide);
        if (_mapButton.IsOn)
            _mapButton.Appear();
    }

    private void Enter(States state)
    {
        Group? part = _parts.GetValueOrDefault(state);
        float? lastHeight = _card.ActiveSelf ? _card.Size.Y : null;
        foreach (Group other in _parts.Values)
            other.Object.SetActive(other == part);
        _card.SetActive(part != null);
        if (part == null)
            return;

        switch (state)
        {
            case States.Lose:
                EnterLose();
                break;
            case States.Reward:
                EnterReward();
                break;
            case States.Win:
                _mapButton.Object.SetActive(true);
                _buildOnButton.Show(_levelId);
                break;
        }

        ShowState(state, _session!);
        part.Alpha = 0.5f; // Fainter, the card would look empty between two parts.
        part.FadeTo(1, FadeDuration).OnRealTime();
        if (lastHeight is { } height)
            ResizeCard(height);
    }

    /// <summary>The card grows or shrinks to its new part.</summary>
    private void ResizeCard(float lastHeight)
    {
        _resizing?.Kill();
        _cardSize.PreferredHeight = null;
        _card.LayOut();
        _resizing = Tween.Between(lastHeight, _card.Size.Y, FadeDuration, height => _cardSize.PreferredHeight = height)
            .OnRealTime()
            .OnComplete(() => _cardSize.PreferredHeight = null);
        _cardSize.PreferredHeight = lastHeight;
    }

    private void EnterLose()
    {
        SoundManager.Instance.PlaySound(SoundPlacements.LEVEL_LOSE_SOUND);
        _showDelay.ShowAfter(MenuButtonDelay, _exitToMenuButton);
    }

    private void EnterReward()
    {
        SoundManager.Instance.PlaySound(SoundPlacements.UI_SCREEN_LEVEL_RESULT_REWARD);

        bool isAds = (_levelType == LevelTypes.Extra || _levelId >= QuendleExt.GetQuendleGameConfig().ads_level_complete_popup_x2)
            && GameModel.GetIntParam(GameKeys.Monetization.AdsMode, 0).Value != (int)AdsModes.Off;
        _softGetButton.Object.SetActive(!isAds);
        _softMultAdButton.Object.SetActive(isAds);
        _softBaseButton.Object.SetActive(false);
        if (isAds)
        {
            float delay = QuendleExt.Remote?.game_popup_skip_delay ?? CancelButtonDelay;
            _showDelay.ShowAfter(delay, _softBaseButton);
            AnalyticsManager.Instance.TrackRewardedOffer(DoublePlace);
        }

        _adsRoot.SetActive(isAds);
        _noAdsRoot.SetActive(!isAds);
    }

    private void CollectReward(bool increased)
    {
        if (_state.Value != States.Reward || _session is not { } session)
            return;

        foreach (Button button in new[] { _softGetButton, _softBaseButton, _softMultAdButton, _mapButton })
            button.Object.SetActive(false);
        _showDelay.Stop();
        _gameManager.ReceiveSessionReward(session.RewardData, _levelType, _levelId, increased);
        session.SetRewardReceived();
        _state.Value = StateAfterReward;
    }

    private void Take(string button)
    {
        if (_isWatching)
            return;

        TrackButtonPressed(button);
        CollectReward(increased: false);
    }

    /// <summary>A result that arrives after the screen has moved on is ignored.</summary>
    private async Task DoubleAsync()
    {
        if (_isWatching)
            return;

        Session? session = _session;
        _isWatching = true;
        bool isWatched = await _monetizationManager.GetRewardedAsync(DoublePlace);
        _isWatching = false;
        if (session != _session || _state.Value != States.Reward)
            return;

        if (!isWatched)
        {
            _showDelay.Restart();
            return;
        }

        TrackButtonPressed("get_with_ad");
        CollectReward(increased: true);
    }

    private void LeaveToMenu() => _gameManager.ExitToMainMenu("ad_interstitial_lvlend");

    private void Restart()
    {
        AnalyticsManager.Instance.IncrRestartCount(_levelId, (int)_levelType);
        _gameManager.StartLevel(_levelType, _levelId, "ad_interstitial_lvlrestart");
    }

    private void CarryOn()
    {
        if (_session is not { } session || _state.Value != States.Win)
            return;

        _state.Value = States.None;
        _gameManager.SetGameState(GameStates.Game);
        session.SetState(Session.States.Continued);
        session.IncreaseContinuesCount();
    }
}
