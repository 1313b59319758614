using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Features.Bonuses.Views;

/// <summary>A picture of the bonus's cover as it is in the biome.</summary>
public sealed class BonusImageWithCoverType : BonusImage
{
    public required CoverTypeIcon CoverTypeIcon { get; init; }

    public override void Setup(BiomeTypes biomeType, CoverTypes coverType) =>
        CoverTypeIcon.SetCoverType(biomeType, coverType, hide: false, isGrayscale: false);
}
