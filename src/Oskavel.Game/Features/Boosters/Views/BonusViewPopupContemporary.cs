using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Features.Boosters.Views;

/// <summary>Describes what all uses of a booster do together.</summary>
public sealed class BonusViewPopupContemporary() : BonusViewPopupBase(UISetTypes.Contemporary, minSlotsCount: 12)
{
    protected override string Describe(BaseBoosterHandler booster, BiomeTypes biome) => booster.GetDescriptionText(biome, booster.GetBonus());
}
