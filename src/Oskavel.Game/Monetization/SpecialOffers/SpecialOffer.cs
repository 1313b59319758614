/*
 * Pairs an offer's product with the store name read from it at construction, while expiry and
 * remaining seconds are asked of the product at each call.
 */
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.Store;

namespace Oskavel.Game.Monetization.SpecialOffers;

/// <summary>An offer that the shop has issued.</summary>
public sealed class SpecialOffer(SpecialOfferShopProduct product)
{
    public SpecialOfferShopProduct SpecialOfferShopProduct { get; } = product;

    public ShopProductNames ShopProductName { get; } = product.GetProductName();

    public bool IsExpired() => SpecialOfferShopProduct.IsExpired();

    public int GetRemainingSeconds() => SpecialOfferShopProduct.GetRemainingSeconds();
}
