using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Features.Bonuses.Views;

/// <summary>A picture that is the same in every biome.</summary>
public sealed class BonusImageSimple : BonusImage
{
    public override void Setup(BiomeTypes biomeType, CoverTypes coverType)
    {
    }
}
