/*
 * Judges each placement and tries to start when a turn is complete. The connection results set
 * _hasMatch, which the placement event then reads to set _mistake, so the results have to arrive
 * first. The running step lights the mistaken tile, and Guide then moves the taps between button,
 * tile and confirm bar until the tile is erased and a closing message completes the step.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Screens.Hud.Controls;
using R3;

namespace Oskavel.Game.Features.Skills.Lessons;

/// <summary>Hides the eraser until a tile is placed without a matching side, and then has that tile erased for free.</summary>
public sealed class ShowEraserTutorialStep() : SkillTutorialStep(SkillTypes.Eraser)
{
    private bool _hasMatch;
    private bool _isErased;

    /// <summary>Where the last tile lies, if it was a mistake.</summary>
    private HexCoord? _mistake;

    public float FocusSize { get; init; } = 0.3f;

    public int NeighboursToDetectMistake { get; init; } = 2;

    /// <summary>In the first level, mistakes count only from this turn on.</summary>
    public int TurnToDetectMistake { get; init; } = 10;

    /// <summary>In the first level, mistakes count only from so many stars on.</summary>
    public int GameScoreToDetectMistake { get; init; } = 20;

    /// <summary>
    /// With the defaults, turn 10 with 19 stars is too early in the first level, and turn 10 with
    /// 20 stars is enough. Once GameModel.Progress is above 0, both limits are skipped.
    /// </summary>
    public override bool CanStartStep() => IsButtonShown && _mistake != null && Skill!.CanActivate()
        && (GameModel.Progress > 0 || (Turn >= TurnToDetectMistake && Stars >= GameScoreToDetectMistake));

    public override void CompleteStep()
    {
        // Gives the charge back only after a real erasure, and looks at Completed before the base
        // call so that a finished step doesn't pay again.
        if (_isErased && !Completed)
            Skill?.AddCharges(1);
        base.CompleteStep();
    }

    protected override void OnInitializeStep()
    {
        SetButtonVisible(false);
        // A change of game state drops the remembered place, which may mean nothing on the board
        // that follows.
        On(_gameManager.GameState, _ => _mistake = null);
        On(_gridBehaviour.OnConnectionResultsAsObservable(), result => _hasMatch = result.HexConnections.Any(IsMatch));
        // Overwritten by each placement, so a good tile placed after a mistake withdraws the
        // lesson.
        On(_gridBehaviour.OnAfterGameHexPlaced, hex => _mistake = IsMistake(hex) ? hex.GridPos : null);
        StartOn(_gameManager.OnTurnCompleteAsObservable());
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        HexCoord place = _mistake!.Value;
        Vector3 target = place.WorldPosition();
        _isErased = false;
        BringIntoView(place);
        Switches.SetCancelButton(false);
        SetUiElements(false);
        Highlight(OverWorld(target), FocusSize);
        Say("tutorial_show_eraser_1", TextBoxPosition.Up, then: () => After(MessagePause, () => Guide(target)));
    }

    /// <summary>
    /// With the default of 2, a common tile with two neighbours and no matching side is a mistake;
    /// with one neighbour it isn't.
    /// </summary>
    private bool IsMistake(GameHex hex) =>
        !_hasMatch && hex.HexCoverData?.TileType == CoverRarityTypes.Common && hex.Neighbors.Count >= NeighboursToDetectMistake;

    /// <summary>
    /// The taps follow both the eraser's state and the selected tile: the button while the eraser
    /// isn't active, the mistaken tile while choosing, and the apply button once a tile is
    /// selected. Leaving Removing mode therefore leads the player back to the button.
    /// </summary>
    private void Guide(Vector3 target)
    {
        HideBlackout();
        AskToPress("tutorial_show_eraser_2");
        ((EraserSkill)Skill!).EraserState
            .CombineLatest(_gridBehaviour.CurrentGameHex, static (state, hex) => (IsActive: state == EraserStates.Active, IsChosen: hex != null))
            .Where(_ => !_isErased)
            .Subscribe(now =>
            {
                if (!now.IsActive)
                    PointAtButton();
                else if (now.IsChosen && Runtime.Current.World.Find<ConfirmUI>() is { } bar)
                    ShowTaps(Over(bar.GetApplyButtonPosition));
                else
                    ShowTaps(OverWorld(target));
            })
            .AddTo(_runDisposable);
        _gridBehaviour.OnGameHexRemovedAsObservable().Where(static removed => removed.IsErased).Subscribe(_ =>
        {
            // Set first, so that later changes of state can't bring the taps back, and
            // CompleteStep knows that a charge is due.
            _isErased = true;
            StopTaps();
            Say("tutorial_show_eraser_3", TextBoxPosition.Up, then: CompleteStep);
        }).AddTo(_runDisposable);
    }
}
