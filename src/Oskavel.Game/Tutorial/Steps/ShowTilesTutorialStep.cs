/*
 * Opens the tile matching popup while no tile is being created and the turn count suffices,
 * checking again whenever the create mode, turn or game state changes.
 */
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Tutorial.Book;

namespace Oskavel.Game.Tutorial.Steps;

/// <summary>Opens the pages about matching tiles. It is completed in the next frame; the popup stays.</summary>
public sealed class ShowTilesTutorialStep : TutorialStep
{
    /// <summary>
    /// Left at 0, it lets the step start before the first turn is counted.
    /// </summary>
    public int TurnToStartStep { get; init; }

    public override bool CanStartStep() => IsPlaying && _gameManager.CreateMode.Value == CreateModes.None && Turn >= TurnToStartStep;

    protected override void OnInitializeStep()
    {
        StartOn(_gameManager.CreateMode);
        StartOn(_gameManager.OnTurnChangedAsObservable());
        StartOn(_gameManager.OnAfterGameStateChangedAsObservable());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        _popupManager.Open<TutorialPopup, TutorialPopupStepTypes>(TutorialPopupStepTypes.TileMatching);
        After(0, CompleteStep);
    }
}
