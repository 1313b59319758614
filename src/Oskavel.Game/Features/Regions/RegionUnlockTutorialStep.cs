using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Tutorial;
using R3;

namespace Oskavel.Game.Features.Regions;

/// <summary>Leads the view to the nearest region whose price the stars have reached, and waits until the player unlocks one.</summary>
public sealed class RegionUnlockTutorialStep : TutorialStep
{
    private const float FingerDelay = 0.5f;

    [Peer] private RegionsManager _regionsManager = null!;
    private Vector3 _lastAddedHexPosition;

    private IEnumerable<Region> Affordable => _regionsManager.Regions.Where(region => region.CanUnlockWith(Stars));

    public override bool CanStartStep() => IsPlaying && Affordable.Any();

    public override void CompleteStep()
    {
        if (Started)
            _gameManager.SetFocusPosition(_lastAddedHexPosition);
        base.CompleteStep();
    }

    protected override void OnInitializeStep()
    {
        On(_gridBehaviour.OnGameHexPlacedAsObservable(), hex => _lastAddedHexPosition = hex.GridPos.WorldPosition());
        StartOn(StarsChanged);
        StartOn(_gameManager.OnSessionStartedAsObservable());
        On(_regionsManager.OnRegionUnlockedAsObservable().Where(_ => Started), _ =>
        {
            StopTaps();
            Say("tutorial_region_unlocked", then: CompleteStep);
        });
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        _gameManager.CancelGameHexManipulation();
        SetUiElements(false);
        Switches.SetTileCreation(false);

        Vector3 target = Affordable.Select(static region => region.RegionCenter).MinBy(center => Vector3.Distance(center, _lastAddedHexPosition));
        _gameManager.SetFocusPosition((target + _lastAddedHexPosition) / 2); // Both the clouds and the land stay in view.
        ShowTaps(OverWorld(target - Vector3.UnitZ / 2), FingerDelay); // The price stands on the middle.
        Say("tutorial_region_unlock");
    }
}
