using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.UniqueTiles;

namespace Oskavel.Game.Features.Bonuses.Handlers;

public sealed class UnlockFeatureBonusHandler(UniqueTilesManager uniqueTilesManager) : BaseBonusHandler
{
    /// <summary>The rarities that a gift can open.</summary>
    public static readonly IReadOnlySet<RarityType> Rarities = new HashSet<RarityType> { RarityType.Common, RarityType.Special, RarityType.Rare };

    public override void Use() => uniqueTilesManager.GiveUniqueTile(Rarities);
}
