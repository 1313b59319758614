/*
 * Gives the base class the grid's reward multipliers to follow, and supplies a label and a
 * position for each.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Features.SpecialTiles;

namespace Oskavel.Game.Ui.Framework.Targets;

/// <summary>Shows the multipliers beside the tile that is being placed.</summary>
public sealed class RewardTargetsUiLogic(GridBehaviour gridBehaviour) : TargetsUiLogic<RewardMultiplier>
{
    protected override void FollowTargets() => Follow(gridBehaviour.RewardMultipliers);

    /// <summary>
    /// The number is written once, at creation: a Mult of 3 reads ×3.
    /// </summary>
    protected override TargetPointerBase[] CreatePointers(RewardMultiplier target) =>
        [Create<RewardMultiplierOnScreen>(pointer => pointer.Init(target.Mult))];

    /// <summary>
    /// Null once the cell is gone.
    /// </summary>
    protected override Vector3? GetWorldPos(RewardMultiplier target) => target.Cell.Alive() ? target.Cell.WorldPos : null;
}
