using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Sessions;
using R3;

namespace Oskavel.Game.Levels.Goals;

/// <summary>
/// Something that the player has to reach in a level. It gets its data, is activated once, counts until the level is left, and is
/// then deactivated. One that is never activated only describes itself, as in the popup before a level.
/// </summary>
public abstract class BaseGoal
{
    /// <summary>Subscriptions that end when the goal is deactivated.</summary>
    protected readonly CompositeDisposable _compositeDisposable = new();

    private readonly ReactiveValue<bool> _isComplete = new();
    private readonly ReactiveValue<bool> _isInProcess = new();
    private readonly ReactiveValue<int> _currentProgress = new();

    public GoalType GoalType { get; private set; }
    public int TargetProgress { get; set; }

    /// <summary>CoverTypes.None for a kind that is not about a cover.</summary>
    public virtual CoverTypes CoverType
    {
        get => CoverTypes.None;
        set { }
    }

    public ReadOnlyReactiveValue<int> CurrentProgress => _currentProgress;
    public ReadOnlyReactiveValue<bool> IsComplete => _isComplete;

    /// <summary>Something is still on its way to the goal, such as a flying point. The level doesn't end meanwhile.</summary>
    public ReadOnlyReactiveValue<bool> IsInProcess => _isInProcess;

    /// <summary>Starts counting. Overrides call <see cref="UpdateCompletion"/> last.</summary>
    public abstract void Activate(Session session);

    public virtual void Deactivate() => _compositeDisposable.Dispose();

    /// <summary>Whether a side of a tile, tried on a place beside a neighbour, would help.</summary>
    /// <param name="matched">The neighbour shows the same cover there.</param>
    public virtual bool CanContributeIn(CoverTypes coverType, HexCoord gridPos, GameHex neighborHex, bool matched) => false;

    /// <summary>Whether a tile is of the kind that the goal is about, wherever it may go.</summary>
    public virtual bool AsksFor(HexCoverData tile) => CoverType != CoverTypes.None && tile.HasCompatibleCoverType(CoverType);

    /// <summary>Returns false if the kind can't read the parameters.</summary>
    public virtual bool SetData(GoalData goalData)
    {
        (GoalType, TargetProgress) = (goalData.GoalType, goalData.Param1);
        return true;
    }

    /// <summary>
    /// Called for a new goal once its cover is final, for a kind whose target depends on the level. Returns false if the goal
    /// can't be met in that level.
    /// </summary>
    public virtual bool FitTo(LevelData level) => true;

    public void ApplySaveData(GoalSaveData goalSaveData)
    {
        GoalType = goalSaveData.GoalType;
        _currentProgress.Value = goalSaveData.CurrentProgress;
        TargetProgress = goalSaveData.TargetProgress;
        ApplyExtraSaveData(goalSaveData.ExtraInfo);
    }

    public GoalSaveData ExportSaveData() => new(GoalType, GetCurrentProgressForSave(), TargetProgress, GetExtraSaveData());

    /// <summary>From 0 to 1, and beyond once the progress has passed the target.</summary>
    public float GetCompletionPercent() => TargetProgress > 0 ? (float)_currentProgress.Value / TargetProgress : 1;

    /// <summary>The arguments of the kind's tooltip text.</summary>
    /// <param name="coverSprite">The tag that shows the goal's cover within a text.</param>
    public virtual string[] GetTooltipArguments(string coverSprite, string coverName) => [$"{TargetProgress}", coverSprite];

    /// <summary>For the developer menu, and to show the goals of a level that was won before.</summary>
    public void DebugCompleteGoal() => SetProgress(TargetProgress);

    /// <summary>The name in analytics and in the log: kind, cover and target, such as MatchCoverTypeForest30.</summary>
    public string GetGoalTextId() => $"{GoalType}{(CoverType == CoverTypes.None ? "" : CoverType)}{TargetProgress}";

    protected void SetProgress(int progress)
    {
        _currentProgress.Value = progress;
        UpdateCompletion();
    }

    protected void UpdateCompletion() => _isComplete.Value = _currentProgress.Value >= TargetProgress;

    /// <summary>Count what has landed first: when no goal is in process, a level without tiles is over.</summary>
    protected void SetInProcess(bool isInProcess) => _isInProcess.Value = isInProcess;

    protected virtual void ApplyExtraSaveData(string? text)
    {
    }

    protected virtual string GetExtraSaveData() => "";

    /// <summary>With what is on its way.</summary>
    protected virtual int GetCurrentProgressForSave() => _currentProgress.Value;
}
