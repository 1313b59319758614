using Oskavel.Engine.App;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests.Goal;

/// <summary>Lead the traveller of a cover to all its targets. The level doesn't end while the traveller is on its way to the last.</summary>
public sealed class NavMeshQuestGoal : BaseCoverGoal
{
    /// <summary>Seconds by which the goal's check follows the actors' own.</summary>
    private const float CheckLag = 0.1f;

    private readonly NavMeshQuestManager _navMeshQuestManager = Runtime.Current.World.Require<NavMeshQuestManager>();
    private readonly GridBehaviour _gridBehaviour = Runtime.Current.World.Require<GridBehaviour>();
    private readonly SerialDisposable _checkTimer = new();

    /// <summary>The target is the number of the layout's targets, whatever the goal's data say.</summary>
    public override bool FitTo(LevelData level)
    {
        SaveData? quests = Runtime.Current.World.Require<LevelsManager>().GetPredefineDataByKey(level.PredefineId)?.NavMeshQuestsSaveData;
        TargetProgress = quests?.TargetHexes?.Where(target => target?.CoverType == CoverType).DistinctBy(target => target.HexCoord).Count() ?? 0;
        return TargetProgress > 0 && quests!.ActorHexes?.Exists(actor => actor?.CoverType == CoverType) == true;
    }

    public override void Activate(Session session)
    {
        _checkTimer.AddTo(_compositeDisposable);
        if (_navMeshQuestManager.Controller.Value?.Model is { } model)
        {
            model.OnTargetCompletedAsObservable.Where(target => target.CoverType == CoverType).Subscribe(_ => CountTarget()).AddTo(_compositeDisposable);

            // A resumed level may have a finished way and no tiles left.
            model.OnModelReadyAsObservable.Subscribe(_ => BeginCheck()).AddTo(_compositeDisposable);
        }

        _gridBehaviour.OnLandChanged.Subscribe(_ => BeginCheck()).AddTo(_compositeDisposable);
        _gridBehaviour.OnGameHexRemovedAsObservable().Where(static removed => removed.IsErased).Subscribe(_ => BeginCheck()).AddTo(_compositeDisposable);
        _navMeshQuestManager.Controller.Where(static controller => controller == null).Subscribe(_ => SetInProcess(false)).AddTo(_compositeDisposable);
        UpdateCompletion();
    }

    public override string[] GetTooltipArguments(string coverSprite, string coverName) => [coverName, coverSprite, $"{TargetProgress}"];

    private void CountTarget()
    {
        SetProgress(CurrentProgress.Value + 1);
        if (IsInProcess.Value)
            SetInProcess(IsGoalInProcess());
    }

    /// <summary>Holds the level until the walking surface has followed the board, and then as long as the goal will be reached.</summary>
    private void BeginCheck()
    {
        if (IsComplete.Value)
            return;

        SetInProcess(true);
        _checkTimer.Disposable = Runtime.Current.Timers.After(_navMeshQuestManager.Config.CheckDelay + CheckLag, () => SetInProcess(IsGoalInProcess()));
    }

    // Without an actor or a target on the board nothing will ever arrive, and the level must be able to end.
    private bool IsGoalInProcess() =>
        !IsComplete.Value
        && _navMeshQuestManager.Controller.Value is { } controller
        && controller.Actors.Keys.Any(actor => actor.CoverType == CoverType)
        && controller.Targets.Keys.Any(target => target.CoverType == CoverType && !target.Reached)
        && controller.ActorCanReachAllTargets(CoverType);
}
