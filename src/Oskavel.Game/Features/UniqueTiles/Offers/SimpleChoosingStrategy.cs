/*
 * Looks for a tile of the requested rarity, with the configured fallback rarities handed to the
 * search, and sets the way of paying from one comparison. The base class calls
 * GetUniqueUnlockPopupType when it builds the terms of the offer.
 */
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Monetization;

namespace Oskavel.Game.Features.UniqueTiles.Offers;

/// <summary>Offers a tile of the requested rarity, for an advertisement unless the player declines those more often than prices.</summary>
public sealed class SimpleChoosingStrategy(
    UniqueTilesManager uniqueTilesManager, RarityManager rarityManager, MonetizationManager monetizationManager, ScoreManagerConfig scoreManagerConfig)
    : UniqueChoosingStrategyBase(uniqueTilesManager, rarityManager, monetizationManager, scoreManagerConfig)
{
    public override UniqueTile? ChooseUniqueTile(RarityType rarity) => Tiles.GetUniqueTileForUnlock(rarity, Config.GetFallbackRarities());

    public override RewardSourceTypes GetUniqueUnlockPopupType(UniqueTilesRarityRewardsConfigs settings)
    {
        bool allowsAd = IsPayer ? settings.CanShowForRewardForPayers : settings.CanShowForRewardForNonPayers;
        // Equal ratios keep the ad: 1 of 4 hard declines against 2 of 4 ad declines asks for hard
        // currency, 2 against 2 does not.
        return !allowsAd || !IsAdAvailable || HardRatio < RewardRatio ? RewardSourceTypes.HardCurrency : RewardSourceTypes.Ads;
    }
}
