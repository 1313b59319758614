using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Features.Bonuses.Views;

/// <summary>A picture that is the same in every biome.</summary>
public sealed class BonusImageSimple : BonusImage
{
    public override void Setup(BiomeTypes biomeType, CoverTypes coverType)
    {
    }
}
