using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using R3;

namespace Oskavel.Game.Features.Production.Lessons;

/// <summary>Explains the first building tile, and leaves it only its best slot. Placing it completes the step.</summary>
/// <param name="spawnStepName">The step that deals the tile.</param>
public abstract class BuildingPlacementTutorialStep(string spawnStepName, string firstMessage, string secondMessage, string thirdMessage)
    : TilePlacementTutorialStep
{
    private const float HoleSize = 0.24f;

    protected abstract IBuildingSource Source { get; }

    public override bool CanStartStep() => IsPlaying && IsProduction(CurrentTile);

    protected override void OnInitializeStep()
    {
        CompleteOn(_gridBehaviour.OnAfterGameHexPlaced.Where(static hex => IsProduction(hex.HexCoverData)));
        StartOn(_gameManager.OnCellPlacementConfirmedAsObservable());
        StartOn(_gameManager.OnSessionStartedAsObservable());
        StopOn(CurrentTileChanged.Where(static tile => !IsProduction(tile))); // A reward has put another tile in front.
        On(_gridBehaviour.CurrentGameHex.Where(_ => Started), _ => GoOn());

        // The tile that was dealt for this step may never be played: its level can end first, or the lessons be switched off.
        On(_gameManager.Session, _ => ResumeGeneration());
        On(_tutorialController.IsEnabledReactiveProperty, _ => ResumeGeneration());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        HighlightCurrentTile(HoleSize);
        Say(firstMessage, then: GoOn);
    }

    protected override void OnStepStopped()
    {
        ResumeGeneration();
        base.OnStepStopped();
    }

    private static bool IsProduction(HexCoverData? tile) => tile?.TileType == CoverRarityTypes.Production;

    private void ResumeGeneration()
    {
        if (_tutorialController.IsStepCompleted(spawnStepName))
            Source.SetGenerationDisable(false);
    }

    private void GoOn()
    {
        StopTaps();
        Next(() =>
        {
            HideBlackout();
            if (_gridBehaviour.CurrentGameHex.Value == null)
                ShowSlot();
            else
                Say(thirdMessage, TextBoxPosition.Up);
        });
    }

    private void ShowSlot()
    {
        if (_gridBehaviour.GetBestBoundHexPositionForTile(CurrentTile, out HexCoord slot, out _, out _, 1, _gridBehaviour.GetClaimedSlots()))
            LeadTo(_gridBehaviour.GetBoundHex(slot)!);

        Say(secondMessage, TextBoxPosition.Up);
    }
}
