/*
 * Fills the description with the current bonus by handing GetBonus to the overload that takes a
 * count.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Features.Bonuses.BoosterKinds;

namespace Oskavel.Game.Features.Boosters;

/// <summary>Keys off a price.</summary>
public sealed class KeyDiscountBoosterHandler(KeyDiscountBooster booster) : BaseBoosterHandler<KeyDiscountBooster>(booster)
{
    public override string GetDescriptionText(BiomeTypes biomeType) => GetDescriptionText(biomeType, GetBonus());
}
