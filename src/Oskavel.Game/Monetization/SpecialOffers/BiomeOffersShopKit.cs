using Oskavel.Engine.App;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization.Shop.Kits;
using Oskavel.Game.Monetization.Shop.Products;

namespace Oskavel.Game.Monetization.SpecialOffers;

/// <summary>Shows the offers of the biome in which the player's next main level lies.</summary>
public sealed class BiomeOffersShopKit(ILookup<BiomeTypes, SpecialOfferShopProduct> offers) : ShopKit(ShopKitsTypes.SimpleShopKit)
{
    public override List<ShopProduct> GetAvailableProducts()
    {
        BiomeTypes biome = Runtime.Current.World.Require<LevelsManager>().Config.GetLevelBiomeType(LevelTypes.Main, GameModel.Progress);
        return base.GetAvailableProducts().FindAll(product => offers[biome].Contains(product));
    }
}
