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
        stars.Subscribe(count =>
        {
            SetProgress(count);
            if (flying.Value == 0)
                SetInProcess(false);
        }).AddTo(_compositeDisposable);

        // Landing stars leave the flying amount before they join the real one.
        flying.Pairwise().Subscribe(change =>
        {
            if (change.Current == 0)
                SetProgress(stars.Value + change.Previous);
            else
                SetInProcess(true);
        }).AddTo(_compositeDisposable);
    }

    protected override int GetCurrentProgressForSave() =>
        _session?.GetResourceCount(SessionResourceTypes.Stars) ?? base.GetCurrentProgressForSave();
}
