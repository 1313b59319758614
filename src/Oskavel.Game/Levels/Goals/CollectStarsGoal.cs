using Oskavel.Engine.Streams;
using Oskavel.Game.Flow.Sessions;
using R3;

namespace Oskavel.Game.Levels.Goals;

/// <summary>Earn so many stars. The progress is the level's stars.</summary>
public sealed class CollectStarsGoal : BaseGoal
{
    private Session? _session;

    public override void Activate(Session session)
    {
        _session = session;
        ReadOnlyReactiveValue<int> stars = session.GetResourceReactiveProperty(SessionResourceTypes.Stars);
        ReadOnlyReactiveValue<int> flying = session.GetMovingResourceReactiveProperty(SessionResourceTypes.Stars);

        // The level waits for the stars of the turn that reaches the goal, but not for those that are earned while they fly.
        int awaited = int.MaxValue;
        session.Turn.Where(_ => awaited == int.MaxValue && GetCurrentProgressForSave() >= TargetProgress)
            .Subscribe(_ => awaited = GetCurrentProgressForSave())
            .AddTo(_compositeDisposable);

        stars.Subscribe(count =>
        {
            SetProgress(count);
            if (flying.Value == 0 || count >= awaited)
                SetInProcess(false);
        }).AddTo(_compositeDisposable);

        // Landing stars leave the flying amount before they join the real one.
        flying.Pairwise().Subscribe(change =>
        {
            if (change.Current == 0)
                SetProgress(stars.Value + change.Previous);
            else if (stars.Value < awaited)
                SetInProcess(true);
        }).AddTo(_compositeDisposable);
    }

    protected override int GetCurrentProgressForSave() =>
        _session?.GetResourceCount(SessionResourceTypes.Stars) ?? base.GetCurrentProgressForSave();
}
