/*
 * Gathers one available tile per configured rarity and picks among them by offer type and price.
 * Prefer names the wanted types from the player's progress, purchases and declines; if none of
 * them is at hand, the first candidate is taken. The base class later asks
 * GetUniqueUnlockPopupType whether the chosen tile is offered for an ad or for hard currency. That
 * second step reads the player's state again.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Monetization;

namespace Oskavel.Game.Features.UniqueTiles.Offers;

/// <summary>Chooses the rarity by what the player has paid and declined before, and asks for hard currency from those who pay.</summary>
public sealed class PayersWithHardChoosingStrategy(
    UniqueTilesManager uniqueTilesManager, RarityManager rarityManager, MonetizationManager monetizationManager, ScoreManagerConfig scoreManagerConfig)
    : UniqueChoosingStrategyBase(uniqueTilesManager, rarityManager, monetizationManager, scoreManagerConfig)
{
    private static int Balance => GameModel.AmountOf(GameResourceTypes.HardCurrency);

    private bool IsBeginner => GameModel.Progress < Config.MinLevelHard;

    /// <param name="rarity">Not used.</param>
    public override UniqueTile? ChooseUniqueTile(RarityType rarity)
    {
        List<Candidate> candidates = [];
        foreach (UniqueTilesRarityRewardsConfigs settings in Config.GetUniqueTilesRarityRewards())
        {
            // The first settings of a rarity that yield a tile win, and later ones of that rarity
            // are ignored. A rarity with no tile to unlock adds nothing.
            if (!candidates.Exists(kept => kept.Settings.Rarity == settings.Rarity) && Tiles.GetUniqueTileForUnlock(settings.Rarity) is { } tile)
                candidates.Add(new Candidate(settings, tile));
        }

        return (Prefer(candidates) ?? candidates.FirstOrDefault())?.Tile;
    }

    public override RewardSourceTypes GetUniqueUnlockPopupType(UniqueTilesRarityRewardsConfigs settings) =>
        AsksForHard(settings) ? RewardSourceTypes.HardCurrency : RewardSourceTypes.Ads;

    protected override void ReportMissingSettings(UniqueTile uniqueTile, RarityType rarity) =>
        Log.Error($"No rewards config for unique tile {uniqueTile.UnlockKey} rarity {rarity}");

    /// <summary>
    /// The branches run from the most specific player to the least, so their order matters. Null
    /// means that no candidate has a wanted type within its price limit.
    /// </summary>
    private Candidate? Prefer(List<Candidate> candidates)
    {
        bool hasBoughtTile = Stored(GameKeys.Unique.BoughtUniqueOffersForHard) >= 1;
        if (IsBeginner)
            return Cheapest(UniqueTileOfferType.Reward);
        // With a balance of 50, a Hard tile at 80 and a Mixed one at 60, the first search fails
        // and the Mixed tile is picked, since the last two searches ignore the balance.
        if (hasBoughtTile && IsPayer)
            return Cheapest(UniqueTileOfferType.Hard, Balance) ?? Cheapest(UniqueTileOfferType.Mixed) ?? Cheapest(UniqueTileOfferType.Hard);
        if (hasBoughtTile || IsPayer)
            return Cheapest(UniqueTileOfferType.Mixed, Balance) ?? Cheapest(UniqueTileOfferType.Reward);
        // A single declined hard offer is enough to keep a player who has never paid on Reward
        // tiles.
        if (DeclinedForReward < Config.MinDeclinesForRewarded || DeclinedForHard > 0)
            return Cheapest(UniqueTileOfferType.Reward);
        return Cheapest(UniqueTileOfferType.Mixed, Balance) ?? Cheapest(UniqueTileOfferType.Hard, Balance) ?? Cheapest(UniqueTileOfferType.Reward);

        // The limit is inclusive, and of equal prices the earlier candidate wins. An empty result
        // is null, which lets the callers go on to their next type.
        Candidate? Cheapest(UniqueTileOfferType type, int maxPrice = int.MaxValue) => candidates
            .Where(candidate => candidate.Settings.OfferType == type && candidate.Settings.HardPrice <= maxPrice)
            .MinBy(static candidate => candidate.Settings.HardPrice);
    }

    private bool AsksForHard(UniqueTilesRarityRewardsConfigs settings)
    {
        // This stands before the beginner check, so without an ad even a beginner is asked for
        // hard currency.
        if (settings.OfferType == UniqueTileOfferType.Hard || !IsAdAvailable)
            return true;
        if (IsBeginner)
            return false;
        // With maximums of 3 for ads and 2 for hard, a payer with 3 and 1 declines is asked for
        // hard currency; a second hard decline brings the ads back.
        if (settings.OfferType == UniqueTileOfferType.Reward)
            return IsPayer && DeclinedForReward >= Config.MaxDeclinesForRewarded && DeclinedForHard < Config.MaxDeclinesForHard;
        // Clamping makes all ratios from 1 upwards equal: 1.5 for hard against 2 for ads becomes 1
        // against 1, which leaves the ad in place.
        return IsPayer
            || (DeclinedForReward >= Config.MinDeclinesForRewarded && Balance >= settings.HardPrice)
            || Math.Clamp(HardRatio, 0, 1) < Math.Clamp(RewardRatio, 0, 1);
    }

    private sealed record Candidate(UniqueTilesRarityRewardsConfigs Settings, UniqueTile Tile);
}
