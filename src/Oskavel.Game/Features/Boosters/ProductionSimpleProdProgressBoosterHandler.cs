/*
 * Gives the production manager a percentage to take off, registering once and asking for a
 * recalculation at every change of uses.
 */
using Oskavel.Game.Features.Bonuses.BoosterKinds;
using Oskavel.Game.Features.Production;

namespace Oskavel.Game.Features.Boosters;

/// <summary>Percent off the targets of productions.</summary>
public sealed class ProductionSimpleProdProgressBoosterHandler(ProductionSimpleProgressBooster booster, ProductionSimpleManager productionManager)
    : BaseBoosterHandler<ProductionSimpleProgressBooster>(booster), IProdProgressDiscount
{
    public int GetPercentDiscount() => GetBonus();

    public override void Activate() => productionManager.AddProgressDiscount(this);

    /// <summary>
    /// Called on each AddBooster, while Activate runs only for the first.
    /// </summary>
    public override void Update() => productionManager.UpdateLevelProgressListsWithDiscount();
}
