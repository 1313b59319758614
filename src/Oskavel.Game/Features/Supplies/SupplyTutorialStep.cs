/*
 * Teaches collecting supplies in two stages. Once started, the step leaves one slot for the player
 * and highlights it together with the supplies. The placed tile then moves the highlight to the
 * spot where collected tiles fly, and closing that text completes the step.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Levels.Layouts;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Framework.MovingPoints;

namespace Oskavel.Game.Features.Supplies;

/// <summary>Has the player place a tile beside supplies, and shows where they go.</summary>
public sealed class SupplyTutorialStep : LayoutTutorialStep
{
    /// <summary>The name of the step that must be completed first.</summary>
    public required string PrevStep { get; init; }

    /// <summary>Where the supplies lie.</summary>
    public required HexCoord SupplyFocusGridPos { get; init; }

    /// <summary>The slot that the player is to fill.</summary>
    public required HexCoord SupplyActivationPlaceGridPos { get; init; }

    /// <summary>
    /// The slot must still be empty and lie on the board's bound, or the player could not fill it.
    /// </summary>
    public override bool CanStartStep() =>
        IsValidSession
        && _tutorialController.IsStepCompleted(PrevStep)
        && !_gridBehaviour.IsGameHexExists(SupplyActivationPlaceGridPos)
        && _gridBehaviour.CheckBound(SupplyActivationPlaceGridPos);

    protected override void OnInitializeStep()
    {
        // Either event can be the last condition to come true: the session may start after the
        // previous step was completed, or before.
        StartOn(_gameManager.OnSessionStartedAsObservable());
        StartOn(_tutorialController.OnStepCompleteAsObservable());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        Switches.SetSlots(false);
        // Comes after the slots were switched off, as the exception for the one slot that the
        // player needs.
        _gridBehaviour.GetBoundHex(SupplyActivationPlaceGridPos)?.SetBoundOverrideState(BoundHex.States.Active);
        Switches.SetFocusMovable(false);
        Highlight([SupplyFocusGridPos, SupplyActivationPlaceGridPos]);
        Say("tutorial_supplies_place");
    }

    protected override void OnTilePlaced()
    {
        var points = Runtime.Current.World.Require<MovingPointsController>();
        Highlight(Over(() => points.GetTargetPos(MovingPointTypes.Tile)), 0.15f);
        Say("tutorial_supplies_collected", TextBoxPosition.Down, () =>
        {
            // The bound cells are updated before completion is announced, because other steps may
            // start on that event.
            _gridBehaviour.UpdateAllBoundCells();
            CompleteStep();
        });
    }
}
