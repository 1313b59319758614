using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.UniqueTiles.Views;

namespace Oskavel.Game.Features.UniqueTiles.Offers;

/// <summary>Chooses the unique tile that the player is offered, and on what terms.</summary>
public interface IUniqueChoosingStrategy
{
    /// <summary>Null when the player has all of the rarity.</summary>
    UniqueTile? ChooseUniqueTile(RarityType rarity);

    /// <summary>Null when it can't be offered now.</summary>
    UniqueTilesUnlockPopupArgs? ChooseUniqueTilePopupArgs(UniqueTile uniqueTile);
}
