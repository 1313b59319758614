/*
 * Builds the terms on which a given unique tile is offered. ChooseUniqueTilePopupArgs finds the
 * tile's rarity and the reward settings for it, lets the subclass decide between ad and hard
 * currency, and derives flags and prices from that answer. The counters behind the decision are
 * read from the game model at each access, so an offer reflects the purchases and declines stored
 * at that moment.
 */
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Features.UniqueTiles.Views;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Monetization;

namespace Oskavel.Game.Features.UniqueTiles.Offers;

/// <summary>What both strategies read about the player, and how a way of paying becomes the terms of an offer.</summary>
public abstract class UniqueChoosingStrategyBase(
    UniqueTilesManager uniqueTilesManager, RarityManager rarityManager, MonetizationManager monetizationManager, ScoreManagerConfig scoreManagerConfig)
    : IUniqueChoosingStrategy
{
    /// <summary>
    /// One purchase is enough to count as a payer.
    /// </summary>
    protected static bool IsPayer => Stored(GameKeys.Shop.BoughtTotalCount) >= 1;

    protected static int DeclinedForReward => Stored(GameKeys.Unique.DeclinedUniqueOffersForReward);

    protected static int DeclinedForHard => Stored(GameKeys.Unique.DeclinedUniqueOffersForHard);

    protected UniqueTilesManager Tiles => uniqueTilesManager;

    protected ScoreManagerConfig Config => scoreManagerConfig;

    protected bool IsAdAvailable => monetizationManager.IsRewardedIsAvailable(UniqueTilesUnlockPopup.AdPlace);

    /// <summary>With a maximum of 0 it is infinite, or NaN without a decline. NaN never compares less than anything.</summary>
    protected float RewardRatio => (float)DeclinedForReward / Config.MaxDeclinesForRewarded;

    /// <inheritdoc cref="RewardRatio"/>
    protected float HardRatio => (float)DeclinedForHard / Config.MaxDeclinesForHard;

    public abstract UniqueTile? ChooseUniqueTile(RarityType rarity);

    /// <summary>Returns Ads or HardCurrency.</summary>
    public abstract RewardSourceTypes GetUniqueUnlockPopupType(UniqueTilesRarityRewardsConfigs settings);

    public UniqueTilesUnlockPopupArgs? ChooseUniqueTilePopupArgs(UniqueTile uniqueTile)
    {
        RarityType rarity = rarityManager.Config.GetUniqueTileRarity(uniqueTile.UnlockKey);
        // Without settings for the rarity there are no terms, so the subclass may report it and
        // the caller gets null.
        if (Config.GetRarityRewardsConfig(rarity) is not { } settings)
        {
            ReportMissingSettings(uniqueTile, rarity);
            return null;
        }

        RewardSourceTypes currency = GetUniqueUnlockPopupType(settings);
        // A rarity without a config counts as having a reference price of 0, so no discount is
        // shown for it.
        int reference = rarityManager.Config.GetRarityConfig(rarity)?.UniqueTileReferenceHardPrice ?? 0;
        // The price before discount is set only when it is higher: a price of 80 with a reference
        // of 100 gives 100, while a price of 100 gives 0. The hard price is passed on for an ad
        // offer too, but enabled only for hard currency and above 0.
        return new UniqueTilesUnlockPopupArgs
        {
            CurrencyType = currency,
            IsReward = currency == RewardSourceTypes.Ads,
            IsHardEnable = currency == RewardSourceTypes.HardCurrency && settings.HardPrice > 0,
            HardPrice = settings.HardPrice,
            HardPriceBeforeDiscount = settings.HardPrice < reference ? reference : 0,
        };
    }

    /// <summary>
    /// Asks for the parameter with 0 as its default, so a counter that was never written reads as
    /// no purchases or declines.
    /// </summary>
    protected static int Stored(string name) => GameModel.GetIntParam(name, 0).Value;

    /// <summary>
    /// Does nothing unless overridden; the null result is returned either way.
    /// </summary>
    protected virtual void ReportMissingSettings(UniqueTile uniqueTile, RarityType rarity)
    {
    }
}
