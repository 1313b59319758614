/*
 * Shows the current bonus in its description, whichever overload is called.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Features.Bonuses.BoosterKinds;

namespace Oskavel.Game.Features.Boosters;

/// <summary>More tiles from the score bar.</summary>
public sealed class TileCountBoosterHandler(TileCountBooster booster) : BaseBoosterHandler<TileCountBooster>(booster)
{
    public override string GetDescriptionText(BiomeTypes biomeType) => GetDescriptionText(biomeType, GetBonus());

    /// <summary>
    /// The count passed in does not reach the text; the bonus from the present uses does.
    /// </summary>
    public override string GetDescriptionText(BiomeTypes biomeType, int count) => Booster.GetDescriptionText(biomeType, GetBonus());
}
