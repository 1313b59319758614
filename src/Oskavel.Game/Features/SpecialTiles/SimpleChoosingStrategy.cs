namespace Oskavel.Game.Features.SpecialTiles;

/// <summary>Makes the same offer to every player.</summary>
public sealed class SimpleChoosingStrategy : IUniqueChoosingStrategy
{
    public UniqueTile? ChooseUniqueTile(RarityType rarity) => null;

    public UniqueTilesUnlockPopupArgs? ChooseUniqueTilePopupArgs(UniqueTile uniqueTile) => null;
}
