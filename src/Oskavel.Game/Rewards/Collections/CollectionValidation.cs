/*
 * Checks the collection settings and reports each fault as an error. Run does nothing while the
 * gallery or the collections are off; otherwise FindFaults compares each collection with those
 * after it for a shared reward or landmark, checks the rarity of its landmarks, and then checks
 * how its reward is unlocked. A super tile that an authored special offer sells may have another
 * unlock type, but that offer must also contain fitting landmarks.
 */
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Settings;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Items;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Rewards.Gallery;
using static Oskavel.Game.Rewards.Collections.CollectionsConfigs;

namespace Oskavel.Game.Rewards.Collections;

/// <summary>Checks that the collections in force share no reward and no landmark, and that only they, or an offer of their landmarks, unlock their rewards.</summary>
public sealed class CollectionValidation() : ValidationBase("Collections")
{
    /// <summary>
    /// The highest rarity still allowed. The check compares enum values, so it relies on their
    /// order in RarityType.
    /// </summary>
    private const RarityType MaxRarityType = RarityType.Epic;

    public override List<ValidationResult> Run()
    {
        var config = ConfigAssets.Get<CollectionsConfigs>();
        return !AdvancedGalleryConfig.IsInUse || !config.IsEnabled
            ? []
            : [.. FindFaults(config.GetCollections()).AsErrors("Collection error!")];
    }

    private static IEnumerable<string> FindFaults(IReadOnlyList<CollectionConfigItem> collections)
    {
        foreach ((int index, CollectionConfigItem collection) in collections.Index())
        {
            // CollectionRewardConfig is a record, so rewards are equal when both type and id
            // match. Since only later collections trigger a fault but all sharers are named, three
            // sharers A, B and C give two faults, at A and at B, each listing all three.
            if (FindSharers(index, other => other.Reward == collection.Reward) is { } payers)
                yield return $"Reward is duplicated: {payers}!";

            foreach (string id in collection.RequiredUniqueIds)
            {
                if (ConfigAssets.Get<RarityManagerConfig>().GetUniqueTileRarity(id) > MaxRarityType)
                    yield return $"Unique tile {id} used in collection {collection.UniqueId} is too rare!";
                if (FindSharers(index, other => other.RequiredUniqueIds.Contains(id)) is { } users)
                    yield return $"Unique tile {id} used in several collections: {users}!";
            }

            // The offer serves both checks below. It excuses a super tile from the Collection
            // unlock type, and it must hold at least one landmark item whose keys all belong to
            // the collection. If the collection requires A, B and C, an item with A and B fits,
            // but one with A and D does not. Without an offer the second check is skipped, as null
            // is not equal to false.
            SpecialOfferShopProduct? offer = FindPaidOffer(collection.Reward);
            if (FindRewardFault(collection.Reward, isSold: offer != null) is { } fault)
                yield return $"{fault} {collection.Reward.RewardEntityId} used in collection {collection.UniqueId}!";
            else if (offer?.GetItems().OfType<UniqueFeatureShopItem>().Any(item => item.UnlockKeys.All(collection.RequiredUniqueIds.Contains)) == false)
                yield return $"Paid collection {collection.UniqueId} does not match offer {offer.ID} contents!";
        }

        // The ids of all collections that share something. Null when no collection after the index does.
        string? FindSharers(int index, Func<CollectionConfigItem, bool> shares) =>
            collections.Skip(index + 1).Any(shares) ? string.Join(", ", collections.Where(shares).Select(other => other.UniqueId)) : null;
    }

    /// <summary>The first authored offer that sells the reward. Only super tiles are sold.</summary>
    private static SpecialOfferShopProduct? FindPaidOffer(CollectionRewardConfig reward) => reward.RewardType == CollectionRewardType.Super
        ? ConfigAssets.Get<ShopConfig>().ShopProducts.OfType<SpecialOfferShopProduct>()
            .FirstOrDefault(offer => offer.GetItems().OfType<SuperFeatureShopItem>().Any(item => item.UnlockKeys.Contains(reward.RewardEntityId)))
        : null;

    /// <summary>
    /// Returns the start of the error message, which FindFaults completes with the reward and
    /// collection ids, or null when there is no fault. An id without an unlock config is a fault
    /// even if it is sold. Being sold excuses only super tiles, since FindPaidOffer finds no offer
    /// for creatures.
    /// </summary>
    private static string? FindRewardFault(CollectionRewardConfig reward, bool isSold) => reward.RewardType switch
    {
        CollectionRewardType.Super => ConfigAssets.Get<SuperTileManagerConfig>().GetUnlockConfigs().GetValueOrDefault(reward.RewardEntityId) switch
        {
            null => "Unknown super tile",
            { UnlockType: SuperTileUnlockType.Collection } => null,
            _ => isSold ? null : "Wrong super tile unlock type for",
        },
        CollectionRewardType.Life => ConfigAssets.Get<LifeManagerConfig>().GetUnlockConfigs().GetValueOrDefault(reward.RewardEntityId) switch
        {
            null => "Unknown life",
            { UnlockType: LifeUnlockType.Collection } => null,
            _ => "Wrong life unlock type for",
        },
        _ => null,
    };
}
