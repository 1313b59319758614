using Oskavel.Engine.App;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Tutorial;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Lessons;

/// <summary>Explains how the first blueprint is filled, on one of its empty hexes: one that requires Town, if there is one.</summary>
public sealed class PlaceSuperTilePartInSchemeTutorialStep : TutorialStep
{
    private const float Pause = 0.3f;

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
        HexCoord[] empty = [.. model?.WorldArea.Where(hex => !_gridBehaviour.IsGameHexExists(hex)) ?? []];
        if (empty.Length == 0)
        {
            CompleteStep();
            return;
        }

        HexCoord shown = empty.LastOrDefault(hex => model!.GetWorldHexCoverType(hex) == CoverTypes.Town, empty[^1]);
        _gameManager.SetFocusPosition(shown.WorldPosition());
        Highlight(OverWorld(shown.WorldPosition()), 0.2f);
        Say("tutorial_super_tile_hex", then: () => After(Pause, SecondStep));
    }

    private void SecondStep()
    {
        HideBlackout();
        Say("tutorial_super_tile_finish", then: CompleteStep);
    }
}
