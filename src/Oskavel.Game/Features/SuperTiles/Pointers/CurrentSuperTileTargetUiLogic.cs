/*
 * Holds at most one target, the super tile in the manager's CurrentSuperTile, and asks for a new
 * position whenever that blueprint's borders move.
 */
using System.Numerics;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Pointers;

/// <summary>Keeps the name of the blueprint that is being positioned above the hex of it that is highest on the screen.</summary>
public sealed class CurrentSuperTileTargetUiLogic(SuperTilesManager superTilesManager) : TargetsUiLogic<SuperTile>
{
    protected override void FollowTargets()
    {
        superTilesManager.OnSuperTileMovedBordersToUpdate().Subscribe(_ => NeedUpdate = true).AddTo(_compositeDisposable);
        // Clear comes first, so a switch straight from one blueprint to another drops the old
        // target, and null leaves none.
        superTilesManager.CurrentSuperTile.Subscribe(superTile =>
        {
            Clear();
            if (superTile != null)
                Add(superTile);
        }).AddTo(_compositeDisposable);
    }

    protected override TargetPointerBase[] CreatePointers(SuperTile target) =>
        [Create<SuperTileSpawnTargetPointerOnScreen>(pointer => pointer.Init(target))];

    /// <summary>
    /// Compared in the viewport, because which hex is highest depends on how the camera looks at
    /// the board. Without a camera there is no position.
    /// </summary>
    protected override Vector3? GetWorldPos(SuperTile target) => _cameraController.GetCamera() is { } camera
        ? target.Model.WorldArea.Select(hex => hex.WorldPosition()).MaxBy(position => camera.WorldToViewport(position).Y)
        : null;
}
