/*
 * Gives the base class the grid's present pickups with the streams that report changes to them,
 * and supplies a pointer and a position for each pickup.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Features.SpecialTiles.Pickups;

namespace Oskavel.Game.Ui.Framework.Targets;

/// <summary>Points to pickups that lie out of view.</summary>
public sealed class PickupTargetsUiLogic(GridBehaviour gridBehaviour) : TargetsUiLogic<PickUp>
{
    protected override void FollowTargets() => Follow(
        existing: gridBehaviour.Pickups,
        gridBehaviour.OnPickupAddedAsObservable(),
        gridBehaviour.OnPickupRemovedAsObservable(),
        gridBehaviour.ActivePickups.Cleared);

    /// <summary>
    /// The type is read once, as the pointer is created.
    /// </summary>
    protected override TargetPointerBase[] CreatePointers(PickUp target) =>
        [Create<PickupTargetPointerOffScreen>(pointer => pointer.SetPickupType(target.GetPickupType()))];

    /// <summary>
    /// Null once the pickup is destroyed, so its object's position isn't read.
    /// </summary>
    protected override Vector3? GetWorldPos(PickUp target) => target.Alive() ? target.Object.Position : null;
}
