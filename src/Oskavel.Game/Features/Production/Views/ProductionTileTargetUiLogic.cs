/*
 * Feeds the production manager's buildings to the shared target logic, which places an on-screen
 * and an off-screen pointer for each. Changes of tile state ask for an update, and Place then
 * shows or hides the pointers.
 */
using System.Numerics;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.Production.Views;

/// <summary>Gives every building its two badges, which are hidden while its tile is not active.</summary>
public sealed class ProductionTileTargetUiLogic(ProductionSimpleManager productionSimpleManager, GridBehaviour gridBehaviour)
    : TargetsUiLogic<ProductionSimple>
{
    protected override void FollowTargets()
    {
        Follow(productionSimpleManager.Productions);
        // A tile can change state while the list of productions stays the same, so the update has
        // to be requested here.
        gridBehaviour.OnHexStateChanged.Subscribe(_ => NeedUpdate = true).AddTo(_compositeDisposable);
    }

    protected override TargetPointerBase[] CreatePointers(ProductionSimple target) =>
    [
        Create<ProductionSimpleTargetPointerOnScreen>(pointer => pointer.Init(target)),
        Create<BuildingPointerOffScreen>(pointer => pointer.Init(target)),
    ];

    protected override Vector3? GetWorldPos(ProductionSimple target) => target.WorldPos;

    protected override void Place(ProductionSimple target, TargetPointerBase pointer)
    {
        bool isActive = target.GameHex.HexState.Value == HexStates.Active;
        pointer.Object.SetActive(isActive);
        // Pointers of inactive tiles are only switched off; their position is worked out once the
        // tile is active.
        if (isActive)
            base.Place(target, pointer);
    }
}
