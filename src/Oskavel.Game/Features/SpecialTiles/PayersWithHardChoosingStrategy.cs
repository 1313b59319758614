namespace Oskavel.Game.Features.SpecialTiles;

/// <summary>Asks for hard currency from those who have bought something before.</summary>
public sealed class PayersWithHardChoosingStrategy : IUniqueChoosingStrategy
{
    public UniqueTile? ChooseUniqueTile(RarityType rarity) => null;

    public UniqueTilesUnlockPopupArgs? ChooseUniqueTilePopupArgs(UniqueTile uniqueTile) => null;
}
