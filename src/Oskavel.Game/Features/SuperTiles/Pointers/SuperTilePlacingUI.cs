/*
 * Derives one super tile from three streams, the current blueprint, the pending hex and the grid
 * mode, and rebuilds the markers only when that result changes. Mark then makes one indicator per
 * local hex. Each indicator follows the model by itself, so an update of the same blueprint needs
 * no rebuild here.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Cameras;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Pointers;

/// <summary>
/// Puts a marker over each hex of the blueprint that is being positioned, or of the one in which the pending tile lies. Its node
/// fills the screen.
/// </summary>
public sealed class SuperTilePlacingUI : Component
{
    private IDisposable? _following;

    protected override void OnStart()
    {
        World world = Runtime.Current.World;
        GridBehaviour board = world.Require<GridBehaviour>();
        SuperTilesManager manager = world.Require<SuperTilesManager>();
        CameraController cameraController = world.Require<CameraController>();
        // A blueprint being positioned wins over the pending hex, which counts only in Creating
        // mode. A step between two hexes of one super tile yields the same result and is dropped
        // before Mark.
        _following = manager.CurrentSuperTile
            .CombineLatest(board.CurrentGameHex, board.Mode, (current, hex, mode) =>
                current ?? (mode == GridModes.Creating && hex != null ? manager.GetSuperTileInWorldCoord(hex.GridPos) : null))
            .DistinctUntilChanged()
            .Where(_ => !IsDestroyed)
            .Subscribe(superTile => Mark(superTile, cameraController.GetCamera()));
    }

    protected override void OnDestroy() => _following?.Dispose();

    private void Mark(SuperTile? superTile, Camera? camera)
    {
        // Runs for null too, which leaves no markers.
        Object.DestroyAllChildren(isImmediate: false);
        foreach (HexCoord local in superTile?.Model.LocalArea ?? [])
            ((UiNode)Object).AddChild("Marker").Add(new SuperTilePlacingUiHexStateIndicator(superTile!, local, camera));
    }
}
