/*
 * Picks the offers for a shop section by walking back from the player's current level and
 * collecting the biomes met on the way, then keeping those offers that the base kit also has
 * available.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization.Shop.Kits;
using Oskavel.Game.Monetization.Shop.Products;

namespace Oskavel.Game.Monetization.SpecialOffers;

/// <summary>Shows two offers of the biomes that the player has reached, those of the latest biome first.</summary>
public sealed class BiomeOffersShopKit(ILookup<BiomeTypes, SpecialOfferShopProduct> offers) : ShopKit(ShopKitsTypes.SimpleShopKit)
{
    private const int OffersShown = 2, LevelsSearched = 200;

    public override List<ShopProduct> GetAvailableProducts()
    {
        LevelsManagerConfig levels = Runtime.Current.World.Require<LevelsManager>().Config;
        // At progress 5 this looks at levels 5, 4, 3, 2, 1 and 0. Distinct and Intersect keep the
        // order of first sight, so the current biome's offers take the two places before older
        // ones.
        return
        [
            .. Enumerable.Range(0, Math.Clamp(GameModel.Progress + 1, 1, LevelsSearched))
                .Select(back => levels.GetLevelBiomeType(LevelTypes.Main, GameModel.Progress - back))
                .Distinct()
                .SelectMany(biome => offers[biome])
                .Intersect(base.GetAvailableProducts())
                .Take(OffersShown),
        ];
    }
}
