using Oskavel.Game.Flow.Sessions;
using R3;

namespace Oskavel.Game.Levels.Goals.Views;

/// <summary>Shows a goal's counter and completion. Each kind adds its preview of the pending tile.</summary>
public abstract class BaseGoalItemLogic<TGoal>(GoalItemUI item, TGoal goal) : IGoalItemLogic
    where TGoal : BaseGoal
{
    /// <summary>Subscriptions that end with <see cref="DeInit"/>.</summary>
    protected readonly CompositeDisposable _compositeDisposable = new();

    protected GoalItemUI GoalItemUI { get; } = item;
    protected TGoal Goal { get; } = goal;

    public virtual void Init(Session session)
    {
        Goal.CurrentProgress.Subscribe(progress => GoalItemUI.SetProgressText(progress, Goal.TargetProgress)).AddTo(_compositeDisposable);
        Goal.IsComplete.Subscribe(GoalItemUI.SetCompleted).AddTo(_compositeDisposable);
    }

    public void DeInit() => _compositeDisposable.Dispose();
}
