/*
 * Lights the empty hexes of the super tile that a newly placed super-part tile belongs to, and
 * explains them in two texts. The placement handler stores the hex, CanStartStep requires it, and
 * OnStepStarted finds the super tile by it. A change of session clears it, so that no hex of an
 * earlier board is used.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Lessons;

/// <summary>Explains how the first blueprint is filled, and lights all of its empty hexes.</summary>
public sealed class PlaceSuperTilePartInSchemeTutorialStep : TutorialStep
{
    private HexCoord? _placedTileHexCoord;

    public override bool CanStartStep() => IsPlaying && _placedTileHexCoord != null;

    protected override void OnInitializeStep()
    {
        On(_gameManager.Session, _ => _placedTileHexCoord = null);
        On(_gridBehaviour.OnAfterGameHexPlaced.Where(static hex => hex.HexCoverData?.TileType == CoverRarityTypes.SuperPart), hex =>
        {
            _placedTileHexCoord = hex.GridPos;
            TryToStartStep();
        });
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        SuperTileModel? model = Runtime.Current.World.Require<SuperTilesManager>().GetSuperTileInWorldCoord(_placedTileHexCoord!.Value)?.Model;
        // The list is empty when no super tile is found at the hex, and also when its whole area
        // is already covered.
        HexCoord[] empty = [.. model?.WorldArea.Where(hex => !_gridBehaviour.IsGameHexExists(hex)) ?? []];
        // With no hex to light, the step completes without its texts.
        if (empty.Length == 0)
        {
            CompleteStep();
            return;
        }

        Highlight(empty);
        // The second text waits for the first one's callback and then for MessagePause. The step
        // completes in the callback of the second.
        Explain("tutorial_super_tile_hex", then: () => After(MessagePause, () => Explain("tutorial_super_tile_finish", CompleteStep)));

        void Explain(string code, Action then) => Say(code, TextBoxPosition.Bottom, then); // Higher up it would cover hexes.
    }
}
