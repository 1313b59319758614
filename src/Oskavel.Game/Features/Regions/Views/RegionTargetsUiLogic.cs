using System.Numerics;
using Oskavel.Game.Ui.Framework.Targets;

namespace Oskavel.Game.Features.Regions.Views;

/// <summary>Gives each region that is made locked its indicator, over clouds that the HUD leaves free.</summary>
public sealed class RegionTargetsUiLogic(RegionsManager regionsManager) : TargetsUiLogic<Region>
{
    protected override void FollowTargets() => Follow(regionsManager.Regions);

    protected override TargetPointerBase[] CreatePointers(Region target) =>
        target.IsUnlock.Value ? [] : [Create<RegionIndicatorOnScreen>(pointer => pointer.Init(target, _gameManager, regionsManager))];

    protected override Vector3? GetWorldPos(Region target) => target.RegionCenter;

    protected override void Place(Region target, TargetPointerBase pointer) => _targetsUI.ProcessPointer(pointer, target.RegionCenter, target.Hexes);
}
