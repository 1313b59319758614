using Oskavel.Game.Monetization.Shop;

namespace Oskavel.Game.Monetization.SpecialOffers.Popups;

/// <param name="OfferFrom">One of <see cref="OfferOrigins"/>.</param>
/// <param name="Source">Where it was opened, for analytics and for the choice of pay options.</param>
public sealed record SpecialOfferPopupData(SpecialOffer SpecialOffer, int OfferFrom, string Source, ShopManager ShopManager);
