/*
 * Follows the manager's super tiles, gives each one an off-screen pointer and asks for new
 * positions after each turn.
 */
using System.Numerics;
using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Pointers;

/// <summary>In the Contemporary skin, gives each placed super tile a pointer to its first empty hex.</summary>
public sealed class SuperTileTargetUiLogic(SuperTilesManager superTilesManager) : TargetsUiLogic<SuperTile>
{
    protected override void FollowTargets()
    {
        // Returning before Follow leaves this logic without targets, so no pointer is made in
        // another skin.
        if (ConfigAssets.Get<UIManagerConfig>().GetUISetType() != UISetTypes.Contemporary)
            return;

        Follow(superTilesManager.SuperTiles);
        _gameManager.OnTurnCompleteAsObservable().Subscribe(_ => NeedUpdate = true).AddTo(_compositeDisposable);
    }

    protected override TargetPointerBase[] CreatePointers(SuperTile target) => [Create<SuperTileTargetOffScreenPointer>(pointer => pointer.Init(target))];

    /// <summary>
    /// A super tile without a free hex gives null, as there is nothing left to point to.
    /// </summary>
    protected override Vector3? GetWorldPos(SuperTile target) => target.Model.GetFreeWorldPos(out Vector3 position) ? position : null;
}
