/*
 * Remembers in _hasMisfit whether a placement of this session has left a side unmatched, and lets
 * the eraser's introduction start only then. Choices lists the places whose tiles can be erased.
 */
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;

namespace Oskavel.Game.Features.Skills.Lessons;

/// <summary>Presents the eraser once a tile has been placed that doesn't match all its neighbours.</summary>
public sealed class EraserAlterTutorialStep : SkillIntroductionStep
{
    private bool _hasMisfit;

    public EraserAlterTutorialStep()
        : base(SkillTypes.Eraser, "tutorial_eraser_1", "tutorial_eraser_2", "tutorial_eraser_3") =>
        (PressedMessage, UsedMessage) = ("tutorial_eraser_use", "tutorial_eraser_used");

    /// <summary>
    /// Empty outside Removing mode, and again as soon as a tile is selected.
    /// </summary>
    protected override IEnumerable<HexCoord> Choices => _gridBehaviour is { Mode.Value: GridModes.Removing, CurrentGameHex.Value: null }
        ? _gridBehaviour.GameHexes.Keys.Where(place => _gridBehaviour.GetGameHexForErase(place) != null)
        : [];

    public override bool CanStartStep() => base.CanStartStep() && _hasMisfit;

    protected override void OnInitializeStep()
    {
        On(_gameManager.Session, _ => _hasMisfit = false);
        // Accumulates, so one misfit outlasts later perfect placements; a result without
        // connections counts as none.
        On(_gridBehaviour.OnConnectionResultsAsObservable(), result => _hasMisfit |= !result.HexConnections.All(IsMatch));
        base.OnInitializeStep();
    }
}
