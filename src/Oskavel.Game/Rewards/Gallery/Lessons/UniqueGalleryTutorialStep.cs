/*
 * Watches the board for a tile with the Unique cover and then draws attention to the gallery's
 * button. A placement sets a flag that CanStartStep reads; once started, the step is completed by
 * the button or by the count of turns, whichever comes first.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using R3;

namespace Oskavel.Game.Rewards.Gallery.Lessons;

/// <summary>Points at the gallery's button after the first landmark has been placed. It ends when that is pressed, or after a few turns.</summary>
public sealed class UniqueGalleryTutorialStep : TutorialStep
{
    private bool _isUniqueTilePlaced;

    public string StepMessageText { get; init; } = "tutorial_gallery_button";

    /// <summary>In interface units.</summary>
    public Vector2 FocusSize { get; init; } = new(92);

    public int CompleteAfterTurnsCount { get; init; } = 2;

    public override bool CanStartStep() => _isUniqueTilePlaced && IsPlaying;

    protected override void OnInitializeStep()
    {
        On(_gameManager.Session, _ => _isUniqueTilePlaced = false);
        On(_gridBehaviour.OnAfterGameHexPlaced, hex =>
        {
            // Each placement overwrites the flag, so a later common tile clears it, as does a hex
            // without cover data.
            _isUniqueTilePlaced = hex.HexCoverData?.TileType == CoverRarityTypes.Unique;
            TryToStartStep();
        });
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        // With the button missing or inactive there is nothing to point at, so the step completes
        // at once.
        if (_uiManager.GetUiTarget(GalleryButton.TargetId)?.GetRectTransform() is not { ActiveSelf: true } button)
        {
            CompleteStep();
            return;
        }

        // With the default of 2, one turn change is skipped and the second completes the step. The
        // count must be at least 1.
        _gameManager.OnTurnChangedAsObservable().Skip(CompleteAfterTurnsCount - 1).Subscribe(_ => CompleteStep()).AddTo(_runDisposable);
        button.Get<Button>()?.Clicked.Subscribe(_ => CompleteStep()).AddTo(_runDisposable);
        GetFocus().Show(Over(button), FocusSize);
        Say(StepMessageText, then: () => ShowTaps(Over(button), direction: TutorialFingerDirection.Right));
    }
}
