/*
 * Offers production and quests a discount in whole percent, so no conversion is needed for the
 * texts: at 5 per level, level 3 takes off 15.
 */
using Oskavel.Game.Features.Production;

namespace Oskavel.Game.Features.Talents.Kinds;

/// <summary>Productions and quests reach their levels with smaller areas.</summary>
public sealed class ProdBuildingProdProgressIncPerk(ProdBuildingProgressIncPerkConfig config) : PerkBase(config), IProdProgressDiscount
{
    public int GetPercentDiscount() => config.MultPerLevel * Level.Value;

    public override string GetLocalizedDescription() => Describe(GetPercentDiscount());

    public override string GetLocalizedUpgradeEffect() => $"{config.MultPerLevel}%";
}
