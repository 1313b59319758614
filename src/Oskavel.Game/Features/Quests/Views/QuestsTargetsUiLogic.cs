/*
 * Ties the manager's live list of quests to their pointers, one for when a quest is in view and
 * one for when it is not, both placed by its world position.
 */
using System.Numerics;
using Oskavel.Game.Features.Production.Views;
using Oskavel.Game.Ui.Framework.Targets;

namespace Oskavel.Game.Features.Quests.Views;

/// <summary>Gives every quest its two badges.</summary>
public sealed class QuestsTargetsUiLogic(QuestManager questManager) : TargetsUiLogic<Quest>
{
    protected override void FollowTargets() => Follow(questManager.Quests);

    /// <summary>
    /// Only the first needs the manager, for the mode and the rewards.
    /// </summary>
    protected override TargetPointerBase[] CreatePointers(Quest target) =>
    [
        Create<QuestTargetPointerOnScreen>(pointer => pointer.Init(questManager, target)),
        Create<BuildingPointerOffScreen>(pointer => pointer.Init(target)),
    ];

    protected override Vector3? GetWorldPos(Quest target) => target.WorldPos;
}
