/*
 * Follows the game's session and runs a set of goals for it. Each new session first drops the
 * goals of the last one, then creates its own, publishes the list, subscribes to each goal and
 * activates it. The goals' own completion and in-process values are folded into two flags that the
 * rest of the game can watch. Subscriptions to goals last for one session, those to the game for
 * as long as the manager is on. Starts, completions and level ends are also reported to analytics.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Levels.Goals.Lessons;
using Oskavel.Game.Levels.Goals.Views;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Levels.Goals;

/// <summary>
/// Gives every level but an endless land its goals, and tells the session when they are all complete. Where it is off, stars
/// alone win a level.
/// </summary>
public sealed partial class GoalsManager : ToggleManagerBase<GoalsManagerConfig>, IMayBringTiles, ISavedWithLevel
{
    private static readonly ITemplate<TutorialStep>[] TutorialSteps =
    [
        StepTemplate.Of<MatchingCoverTypeGoalTutorialStep>(),
        StepTemplate.Of<AreaCoverTypeGoalTutorialStep>(),
        StepTemplate.Of<AreaCoverTypeGoalSecondTutorialStep>(),
        StepTemplate.Of<MultiStarsCollectTutorialStep>(),
        StepTemplate.Of<MultiStarsCollectSecondTutorialStep>(),
    ];

    /// <summary>
    /// Holds what belongs to one session. It is cleared, not disposed, between sessions, because a
    /// disposed one could not take the next session's subscriptions.
    /// </summary>
    private readonly CompositeDisposable _sessionCompositeDisposable = new();
    private readonly EventStream<BaseGoal> _onBeforeGoalActivated = new();
    private readonly EventStream<BaseGoal> _onAfterGoalDeactivated = new();
    private readonly ReactiveValue<IReadOnlyList<BaseGoal>> _goals = new([]);
    private readonly ReactiveValue<bool> _allGoalsComplete = new();
    private readonly ReactiveValue<bool> _anyGoalInProcess = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private TutorialController _tutorialController = null!;
    [Peer] private TargetsUI _targetsUI = null!;
    private GoalsTargetsUiLogic _targetsUiLogic = null!;

    /// <summary>Empty outside a level, in an endless land, in a level that was won before, and while the manager is off.</summary>
    public IReadOnlyList<BaseGoal> Goals => _goals.Value;

    /// <summary>A new list for each level, set before its goals are activated.</summary>
    public ReadOnlyReactiveValue<IReadOnlyList<BaseGoal>> GoalsReactiveProperty => _goals;

    /// <summary>
    /// Stays false in a session without goals: only Follow's handlers can set it true, and they
    /// exist per goal.
    /// </summary>
    public ReadOnlyReactiveValue<bool> AllGoalsComplete => _allGoalsComplete;

    /// <summary>A goal still has something to count, such as points on their way to it.</summary>
    public ReadOnlyReactiveValue<bool> AnyGoalInProcess => _anyGoalInProcess;

    public Observable<BaseGoal> OnBeforeGoalActivated => _onBeforeGoalActivated;
    /// <summary>
    /// Raised after the goal's Deactivate, while the goal is still in Goals.
    /// </summary>
    public Observable<BaseGoal> OnAfterGoalDeactivated => _onAfterGoalDeactivated;

    ReadOnlyReactiveValue<bool> IMayBringTiles.IsBusy => AnyGoalInProcess;

    /// <summary>The mean of the goals' completion; 0 without goals.</summary>
    public float GetGoalsCompletionPercent() => Goals.Count == 0 ? 0 : Goals.Average(goal => Math.Min(1, goal.GetCompletionPercent()));

    /// <summary>
    /// Without goals this stores an empty list, which CreateGoals treats like a missing one: it
    /// then makes the goals from the settings.
    /// </summary>
    public void Export(SessionData record) =>
        record.GoalsSaveData = new GoalsSaveData { Goals = [.. Goals.Select(goal => goal.ExportSaveData())] };

    /// <summary>For the developer menu.</summary>
    public void DebugCompleteAllGoals()
    {
        // DropGoals replaces the list instead of changing it, so this loop stays valid even if a
        // completion leads to the goals being dropped.
        foreach (BaseGoal goal in Goals)
            goal.DebugCompleteGoal();
    }

    protected override void OnWake()
    {
        base.OnWake();
        _targetsUiLogic = new GoalsTargetsUiLogic(this);
    }

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_feature_goals_enabled;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        _targetsUI.AddLogicComponent(_targetsUiLogic); // First, so that it hears of the goals of a level that is running.
        _gameManager.Session.Subscribe(FollowSession).AddTo(_toggleCompositeDisposable);
        _gameManager.OnSessionStartedAsObservable().Subscribe(_ => TrackGoalsAcquired()).AddTo(_toggleCompositeDisposable);
        _tutorialController.AddSteps(TutorialSteps).AddTo(_toggleCompositeDisposable);
    }

    protected override void OnManagerDisabled()
    {
        // Goals go before the targets logic is detached, so their deactivation events are raised
        // while it is still attached.
        DropGoals();
        _targetsUI.RemoveLogicComponent(_targetsUiLogic);
        base.OnManagerDisabled();
    }

    protected override void OnDestroy()
    {
        // The scene is going away: nobody must take the goals' end for a reason to end the level.
        _goals.Dispose();
        _allGoalsComplete.Dispose();
        _anyGoalInProcess.Dispose();
        base.OnDestroy();
    }

    private void FollowSession(Session? session)
    {
        DropGoals();
        // A session that is already complete gets no goals, so building on after a win neither
        // counts nor reports them again.
        if (session == null || session.IsComplete.Value || LevelOf(session) is not { } level)
            return;

        // The list is still empty here, so a state that arrives on subscribing is not reported for
        // any goal.
        session.State.Subscribe(TrackLevelEnd).AddTo(_sessionCompositeDisposable);
        // Must be set before Follow, whose handlers read Goals: All over a list that is still
        // empty would be true and announce a finished level.
        _goals.Value = CreateGoals(level, session.GenerationRule, session.Saved?.GoalsSaveData);
        foreach (BaseGoal goal in Goals)
        {
            // Subscribing before Activate lets the handlers catch a completion found during
            // activation. Restored goals start with IsComplete false until then, so with two goals
            // saved at 30 of 30, the first activation leaves the common flag false and the second
            // sets it.
            Follow(goal);
            _onBeforeGoalActivated.Raise(goal);
            goal.Activate(session);
        }
    }

    private static Level? LevelOf(Session session) =>
        Runtime.Current.World.Require<LevelsManager>().GetOrCreateLevel(session.LevelType, session.Id);

    private void Follow(BaseGoal goal)
    {
        goal.IsComplete.Subscribe(isComplete =>
        {
            if (isComplete)
            {
                SoundManager.Instance.PlaySound(Config.GoalCompletedSoundPlacement);
                AnalyticsManager.Instance.TrackGoalAchieved($"{goal.GoalType}", goal.GetGoalTextId(), goal.TargetProgress);
            }

            // Recomputed from the whole list on each change, so the flag also falls back if a goal
            // stops being complete.
            _allGoalsComplete.Value = Goals.All(each => each.IsComplete.Value);
        }).AddTo(_sessionCompositeDisposable);
        goal.IsInProcess.Subscribe(_ => _anyGoalInProcess.Value = Goals.Any(each => each.IsInProcess.Value)).AddTo(_sessionCompositeDisposable);
        if (goal.GoalType != GoalType.BuildPath)
            return;

        // Reports each rise, such as 2 to 3, but no fall. Saved progress is applied before Follow,
        // so restoring it is not taken for a milestone.
        goal.CurrentProgress.Pairwise().Where(change => change.Current > change.Previous).Subscribe(change =>
        {
            SoundManager.Instance.PlaySound(Config.GoalCompletedSoundPlacement);
            AnalyticsManager.Instance.TrackGoalMilestoneAchieved($"{goal.GoalType}", goal.GetGoalTextId(), goal.TargetProgress, change.Current);
        }).AddTo(_sessionCompositeDisposable);
    }

    private void DropGoals()
    {
        // Ends the subscriptions first, so that nothing a goal does while it is deactivated is
        // reported or changes the flags.
        _sessionCompositeDisposable.Clear();
        foreach (BaseGoal goal in Goals)
        {
            goal.Deactivate();
            _onAfterGoalDeactivated.Raise(goal);
        }

        _goals.Value = [];
        // The handlers that kept both flags up to date are gone by now, so they are reset by hand.
        _allGoalsComplete.Value = false;
        _anyGoalInProcess.Value = false;
    }

    private void TrackGoalsAcquired()
    {
        foreach (BaseGoal goal in Goals)
            AnalyticsManager.Instance.TrackGoalAcquired($"{goal.GoalType}", goal.GetGoalTextId(), goal.TargetProgress);
    }

    private void TrackLevelEnd(Session.States state)
    {
        // States other than Win and Lose send nothing. The progress is sent uncapped, so it can
        // exceed the target.
        foreach (BaseGoal goal in Goals)
        {
            if (state == Session.States.Win)
                AnalyticsManager.Instance.TrackGoalAtWin($"{goal.GoalType}", goal.GetGoalTextId(), goal.TargetProgress, goal.CurrentProgress.Value);
            else if (state == Session.States.Lose)
                AnalyticsManager.Instance.TrackGoalFailed($"{goal.GoalType}", goal.GetGoalTextId(), goal.TargetProgress, goal.CurrentProgress.Value);
        }
    }
}
