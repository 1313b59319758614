/*
 * Registers itself with the quest manager once, on activation, and has the targets recalculated
 * whenever its uses are published.
 */
using Oskavel.Game.Features.Bonuses.BoosterKinds;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Quests;

namespace Oskavel.Game.Features.Boosters;

/// <summary>Percent off the targets of quests.</summary>
public sealed class ProductionBuildingProdProgressBoosterHandler(ProductionBuildingProgressBooster booster, QuestManager questManager)
    : BaseBoosterHandler<ProductionBuildingProgressBooster>(booster), IProdProgressDiscount
{
    public int GetPercentDiscount() => GetBonus();

    public override void Activate() => questManager.AddProgressDiscount(this);

    /// <summary>
    /// Runs after Share and Activate, so the new use count is already in GetPercentDiscount.
    /// </summary>
    public override void Update() => questManager.UpdateLevelProgressListsWithDiscount();
}
