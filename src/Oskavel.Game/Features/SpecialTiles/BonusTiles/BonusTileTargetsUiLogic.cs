/*
 * Follows the manager's map of placed bonus tiles by its keys, and gives a place a pin only if the
 * manager finds an active booster there.
 */
using System.Numerics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Ui.Framework.Targets;

namespace Oskavel.Game.Features.SpecialTiles.BonusTiles;

/// <summary>Marks the bonus tiles on the board.</summary>
public sealed class BonusTileTargetsUiLogic(BonusTilesManager manager) : TargetsUiLogic<HexCoord>
{
    /// <summary>The pin stands above the tile's building.</summary>
    private static readonly Vector3 Height = new(0, 0.75f, 0);

    protected override void FollowTargets() => Follow(manager.PlacedBonusTilesDict, static placed => placed.Key);

    /// <summary>
    /// A tile without an active booster gets an empty array, so its place is followed but shows no
    /// pin.
    /// </summary>
    protected override TargetPointerBase[] CreatePointers(HexCoord target) => manager.GetBonusTileInfo(target) is { } bonus
        ? [Create<BonusTileOnScreenIndicator>(pointer => pointer.SetData(bonus, manager.Biome))]
        : [];

    protected override Vector3? GetWorldPos(HexCoord target) => target.WorldPosition() + Height;
}
