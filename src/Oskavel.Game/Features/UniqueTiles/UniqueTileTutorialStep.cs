using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tutorial;
using R3;

namespace Oskavel.Game.Features.UniqueTiles;

/// <summary>Explains the first unique tile in the hand. Putting it down completes the step.</summary>
public sealed class UniqueTileTutorialStep : TutorialStep
{
    private const float HoleSize = 0.2f;

    [Peer] private TilesHand _tilesHand = null!;

    public string FirstMessage { get; init; } = "tutorial_unique_tile";

    public string SecondMessage { get; init; } = "tutorial_unique_put_down";

    public override bool CanStartStep() =>
        IsPlaying && _tilesHand.GetCurrentTile()?.TileType == CoverRarityTypes.Unique;

    protected override void OnInitializeStep()
    {
        StartOn(_tilesHand.OnTileAddedToHeadAsObservable());
        StartOn(_gameManager.OnCellPlacementConfirmedAsObservable());
        StartOn(_gameManager.OnAfterGameStateChangedAsObservable());
        CompleteOn(_gridBehaviour.OnGameHexRegisteredAsObservable().Where(static put => put.GameHex.HexCoverData?.TileType > CoverRarityTypes.SuperPart));

        // A reward or a skill has put another tile in front.
        StopOn(_tilesHand.CurrentTile.Where(static tile => tile?.TileType != CoverRarityTypes.Unique));
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        _gameManager.CancelGameHexManipulation();
        HighlightCurrentTile(HoleSize);
        Say(FirstMessage, then: () => After(MessagePause, () =>
        {
            HideBlackout();
            Say(SecondMessage, then: () => { }); // A message that stays would cover slots.
        }));
    }
}
