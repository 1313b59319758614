/*
 * Reports faults in the store catalogue as validation errors, one text for each fault found.
 */
using Oskavel.Game.DevTools.Tools.Validation;

namespace Oskavel.Game.Monetization.Store;

/// <summary>Checks that the catalogue lists each product name once, with an id of its own and a price.</summary>
public sealed class StoreValidation() : ValidationBase("Store")
{
    /// <summary>
    /// Settings that can't be loaded count as an empty catalogue, so each product name is then
    /// reported with 0 entries.
    /// </summary>
    public override List<ValidationResult> Run() => [.. FindFaults(IAPSettings.Load()?.shopProducts ?? []).AsErrors("Store catalogue error!")];

    /// <summary>
    /// One entry can appear in several results: a misspelt name gives "is no product name" and also
    /// leaves the intended name with 0 entries. Empty ids are left out of the grouping, so entries
    /// without an id don't clash.
    /// </summary>
    private static IEnumerable<string> FindFaults(List<StoreProduct> entries) =>
    [
        .. from name in Enum.GetNames<ShopProductNames>()
           let count = entries.Count(entry => entry.productName == name)
           where count != 1
           select $"{name} has {count} entries",
        .. from entry in entries
           where IAPManager.ConvertNameToShopProduct(entry.productName) == null
           select $"{entry.productName} is no product name",
        .. from entry in entries
           where entry.listPrice <= 0
           select $"{entry.productName} has no price",
        .. from entry in entries
           where !string.IsNullOrEmpty(entry.idGooglePlay)
           group entry by entry.idGooglePlay into sharing
           where sharing.Count() > 1
           select $"Several entries have the id {sharing.Key}",
    ];
}
