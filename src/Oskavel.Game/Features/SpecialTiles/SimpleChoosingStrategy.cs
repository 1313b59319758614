namespace Oskavel.Game.Features.SpecialTiles;

/// <summary>Offers everybody the same.</summary>
public sealed class SimpleChoosingStrategy : IUniqueChoosingStrategy
{
    public UniqueTile? ChooseUniqueTile(RarityType rarity) => null;

    public UniqueTilesUnlockPopupArgs? ChooseUniqueTilePopupArgs(UniqueTile uniqueTile) => null;
}
