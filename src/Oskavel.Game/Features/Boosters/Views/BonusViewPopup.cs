using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Features.Boosters.Views;

/// <summary>Describes what one use of a booster does.</summary>
public sealed class BonusViewPopup() : BonusViewPopupBase(UISetTypes.Classic, minSlotsCount: 9)
{
    protected override string Describe(BaseBoosterHandler booster, BiomeTypes biome) => booster.GetDescriptionText(biome);
}
