using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests.Lessons;

/// <summary>When the boat has reached its first target, shows the one that it wants to reach next.</summary>
public sealed class NavMeshQuestCompleteGoalTutorialStep : NavMeshQuestTutorialStep
{
    private NavMeshQuestTargetHex? _lastReachedTarget;

    /// <summary>The nearest one that still waits; null when there is none.</summary>
    private NavMeshQuestTargetHex? NextTarget => Model.GetTargetsForCoverType(CoverTypes.Water)
        .Where(static target => !target.Reached)
        .MinBy(target => HexCoord.Distance(target.HexCoord, _lastReachedTarget!.HexCoord));

    protected override IReadOnlyList<HexCoord> LitPlaces => [NextTarget!.HexCoord];

    public override bool CanStartStep() => base.CanStartStep() && _lastReachedTarget is { CoverType: CoverTypes.Water } && NextTarget != null;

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
