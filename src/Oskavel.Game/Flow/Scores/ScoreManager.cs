using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.SpecialTiles.BonusTiles;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Monetization;
using Oskavel.Game.Rewards.Owed;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Flow.Scores;

/// <summary>
/// Pays rewards for the stars of a level. They run onto a bar one by one; at each target on it the bar rests until the reward
/// is paid, and there is always one target ahead.
/// </summary>
public sealed partial class ScoreManager : ToggleManagerBase<ScoreManagerConfig>, ISavedWithLevel
{
    private readonly ReactiveValue<int> _score = new();
    private readonly ReactiveValue<RewardScoreItem?> _currentReward = new();
    private readonly EventStream<int> _onScoreFillComplete = new();
    private readonly CompositeDisposable _sessionCompositeDisposable = new();
    private readonly Dictionary<int, int> _discountHistory = [];
    private readonly HashSet<Component> _rewardBlockers = [];
    [Peer] private GameManager _gameManager = null!;
    [Peer] private BoosterManager _boosterManager = null!;
    [Peer] private RarityManager _rarityManager = null!;
    [Peer] private UniqueTilesManager _uniqueTilesManager = null!;
    [Peer] private TutorialController _tutorialController = null!;
    [Peer] private BonusManager _bonusManager = null!;
    [Peer] private BonusTilesManager _bonusTilesManager = null!;
    [Peer] private SuperTilesManager _superTilesManager = null!;
    [Peer] private MonetizationManager _monetizationManager = null!;
    [Peer] private SkillsManager _skillsManager = null!;
    [Peer] private OwedRewards _owedRewards = null!;
    private Session? _session;
    private CancellationTokenSource _processing = new();
    private int _scoreEarned;

    /// <summary>The stars that have reached the bar.</summary>
    public ReadOnlyReactiveValue<int> Score => _score;

    /// <summary>What the bar pays next; null when there is nothing more in this level.</summary>
    public ReadOnlyReactiveValue<RewardScoreItem?> CurrentReward => _currentReward;

    /// <summary>The bar has caught up with the stars, or has reached a target, with how many it shows.</summary>
    public Observable<int> OnScoreFillCompleteAsObservable() => _onScoreFillComplete;

    /// <summary>The stars are there for the next reward, also when the bar still has to show it.</summary>
    public bool IsEnoughToReward() =>
        _currentReward.Value is { } reward
        && (_gameManager.Session.Value?.GetResourceCount(SessionResourceTypes.Stars) ?? 0) >= reward.TargetScore;

    /// <summary>No reward is paid until it is removed.</summary>
    public void AddBlocker(Component component) => _rewardBlockers.Add(component);

    public void RemoveBlocker(Component component) => _rewardBlockers.Remove(component);

    public void Export(SessionData record)
    {
        if (!IsEnabled())
            return;

        // A target that is reached but not paid yet will be reached again.
        int paid = Math.Min(_score.Value, (_currentReward.Value?.TargetScore ?? int.MaxValue) - 1);
        record.ScoreManagerSaveData = new ScoreManagerSaveData
        {
            Score = paid,
            IsRewardOwed = IsEnoughToReward(),
            Discounts = new Dictionary<int, int>(_discountHistory),
        };
    }

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_feature_scoreline_enabled;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        SetRewardTypeState(ScoreRewardTypes.Tiles, true);
        _gameManager.Session.Subscribe(FollowSession).AddTo(_toggleCompositeDisposable);
        PopupManager.OnPopupOpened.Subscribe(AddBlocker).AddTo(_toggleCompositeDisposable);
        PopupManager.OnPopupClosed.Subscribe(RemoveBlocker).AddTo(_toggleCompositeDisposable);
        _tutorialController.CurrentStep.Subscribe(step =>
        {
            if (step == null)
                RemoveBlocker(_tutorialController);
            else
                AddBlocker(_tutorialController);
        }).AddTo(_toggleCompositeDisposable);
        _processing = new CancellationTokenSource();
        TaskUtils.AvoidUnobserved(TaskUtils.SkipCancelException(StartRewardProcessing(_processing.Token)));
    }

    protected override void OnManagerDisabled()
    {
        _processing.Cancel();
        _rewardBlockers.Clear(); // Their removal would no longer be reported.
        _currentReward.Value = null; // So that nothing keeps waiting for it.
        _sessionCompositeDisposable.Clear();
        SetRewardTypeState(ScoreRewardTypes.Tiles, false);
        base.OnManagerDisabled();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _sessionCompositeDisposable.Dispose();
    }

    /// <summary>The bar goes on where the saved level left it, and shows and pays what the level has beyond that.</summary>
    private void FollowSession(Session? session)
    {
        _sessionCompositeDisposable.Clear();
        _session = session;
        _scoreEarned = 0;
        _currentReward.Value = null;
        _score.Value = 0;
        _discountHistory.Clear();
        if (session == null)
            return;

        ScoreManagerSaveData? saved = session.Saved?.ScoreManagerSaveData;
        foreach ((int target, int discount) in saved?.Discounts ?? [])
            _discountHistory[target] = discount;
        int stars = session.GetResourceCount(SessionResourceTypes.Stars);
        _score.Value = Math.Clamp(saved?.Score ?? stars, 0, stars);
        _scoreEarned = stars - _score.Value;
        session.GetResourceReactiveProperty(SessionResourceTypes.Stars).Pairwise()
            .Where(stars => stars.Current > stars.Previous && _gameManager.GameState.Value == GameStates.Game)
            .Subscribe(stars => _scoreEarned += stars.Current - stars.Previous)
            .AddTo(_sessionCompositeDisposable);
        session.State.Where(static state => state is Sessions.Session.States.Lose or Sessions.Session.States.Win)
            .Subscribe(_ => EndRewards())
            .AddTo(_sessionCompositeDisposable);
        SetReward(_score.Value);
    }
}
