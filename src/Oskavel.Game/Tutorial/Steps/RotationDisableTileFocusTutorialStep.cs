using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Generation.Hand;
using R3;

namespace Oskavel.Game.Tutorial.Steps;

/// <summary>Explains the first tile in the hand that can't be turned.</summary>
public sealed class RotationDisableTileFocusTutorialStep : TutorialStep
{
    [Peer] private TilesHand _tilesHand = null!;

    public string MessageTextLocalizationKey { get; init; } = "tutorial_frozen_tile";

    public override bool CanStartStep() => IsPlaying && _tilesHand.GetCurrentTile()?.HexState == HexStates.RotationDisable;

    protected override void OnInitializeStep()
    {
        StopOn(_tilesHand.CurrentTile.Where(static tile => tile?.HexState != HexStates.RotationDisable)); // A reward has put another tile in front.
        StartOn(_tilesHand.Tiles.CountChanged);
        StartOn(_gameManager.OnAfterGameStateChangedAsObservable()); // A saved level restores its hand before play begins.
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        HighlightCurrentTile(0.2f);
        Say(MessageTextLocalizationKey, then: CompleteStep, delay: 3);
    }
}
