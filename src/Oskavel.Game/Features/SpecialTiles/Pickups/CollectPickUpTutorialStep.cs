using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Tutorial;
using R3;

namespace Oskavel.Game.Features.SpecialTiles.Pickups;

/// <summary>Leads the view to the newest pickup, and lets the player do nothing else until one is collected.</summary>
public sealed class CollectPickUpTutorialStep : TutorialStep
{
    private const float FocusDelay = 1;
    private const float FingerDelay = 1;

    private PickUp? _lastPickup;

    /// <summary>The newest pickup, or any other once that is gone; null when the board has no pickup.</summary>
    private PickUp? Target => _lastPickup.OrNone() ?? _gridBehaviour.Pickups.LastOrDefault();

    public override bool CanStartStep() => IsPlaying && Target != null;

    protected override void OnInitializeStep()
    {
        StartOn(_gameManager.OnAfterGameStateChangedAsObservable());
        StartOn(_gridBehaviour.OnPickupAddedAsObservable().Do(pickup => _lastPickup = pickup));
        CompleteOn(_gridBehaviour.OnPickupRemovedAsObservable().Where(_ => IsPlaying));
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        Switches.SetViewInput(false);
        Switches.SetTileCreation(false);
        After(FocusDelay, PointAtPickup);
    }

    private void PointAtPickup()
    {
        if (Target is not { } pickup)
            return;

        Vector3 place = pickup.VisualRoot.Position;
        _gameManager.SetFocusPosition(pickup.Object.Position);
        ShowTaps(OverWorld(place), FingerDelay);
        Say(pickup is UpgradePickUp ? "tutorial_pickup_upgrade" : "tutorial_pickup");
    }
}
