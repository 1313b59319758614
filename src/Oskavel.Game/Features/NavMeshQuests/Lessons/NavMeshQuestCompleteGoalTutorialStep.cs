using Oskavel.Game.Board.Geometry;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests.Lessons;

/// <summary>Shows the first target that a traveller reaches.</summary>
public sealed class NavMeshQuestCompleteGoalTutorialStep : NavMeshQuestTutorialStep
{
    private NavMeshQuestTargetHex? _lastReachedTarget;

    protected override HexCoord FocusHex => _lastReachedTarget!.HexCoord;

    public override bool CanStartStep() => base.CanStartStep() && _lastReachedTarget != null;

    protected override void OnInitializeStep()
    {
        base.OnInitializeStep();
        On(Model.OnModelClearedAsObservable, _ =>
        {
            _lastReachedTarget = null;
            TryToStopStep();
        });
        StartOn(Model.OnTargetCompletedAsObservable.Where(_ => !Started).Do(target => _lastReachedTarget = target));
    }

    protected override void Speak() => Say("tutorial_boat_arrived", then: CompleteStep);
}
