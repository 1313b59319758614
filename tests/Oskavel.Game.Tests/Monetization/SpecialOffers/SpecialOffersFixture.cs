/*
 * Builds remote settings as JSON text and drives special offers on the screen for the tests that
 * derive from it. Offer texts, with placements from At, go through Selling, which wraps them into
 * one setting for the start of the game. From then on Show, CloseOffers and StartLevel act on the
 * running world. Each of them plays some time forward, so that popups and screens have settled
 * before a test looks at them.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Conditions;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Monetization.SpecialOffers;
using Oskavel.Game.Monetization.SpecialOffers.Popups;
using Oskavel.Game.Tests.Rewards.Gallery;

namespace Oskavel.Game.Tests.Monetization.SpecialOffers;

/// <summary>The main menu of a player whose shop is open.</summary>
public abstract class SpecialOffersFixture : GalleryFixture
{
    /// <summary>
    /// Ends with a comma, so that another member can follow it directly.
    /// </summary>
    protected const string ShopOn = """ "shop_enabled": 1, """;

    protected ShopManager Shop => World.Require<ShopManager>();

    /// <summary>Null while no offer is on the screen.</summary>
    protected SpecialOffersPopupBase? Popup => World.Find<SpecialOffersPopupBase>();

    /// <summary>An offer of 100 gems, in the form of the remote list.</summary>
    /// <param name="more">Further members, each followed by a comma.</param>
    protected static string Offer(string name, string more = "", string item = "") => $$"""
        { "Type": 3, "Id": "{{name}}", "StoreProductName": "{{name}}", "NameKeyCode": "offer_starter_pack",
          "DescrKey": "offer_starter_pack_description", "BoughtCount": 1, {{more}}
          "ShopItems": [{ "Type": 2, "ResourceType": "HardCurrency", "Amount": 100 }, {{item}}] }
        """;

    /// <summary>
    /// Ends with a comma, as Offer demands of its further members. Without conditions the placement
    /// holds an empty list.
    /// </summary>
    protected static string At(OfferPlacementTypes placement, string conditions = "", int priority = 0) =>
        $$""" "Priority": {{priority}}, "OfferShowPlacement": [{ "Type": "{{placement}}", "Conditions": [{{conditions}}] }], """;

    /// <summary>
    /// The setting holds the list as a string, so the joined array is written once more as JSON
    /// text, which quotes and escapes it.
    /// </summary>
    protected static string Selling(params string[] offers) => $""" {ShopOn} "shop_products": {Json.Write($"[{string.Join(',', offers)}]")}, """;

    protected SpecialOfferShopProduct Product(string id) => (SpecialOfferShopProduct)Shop.Config.GetShopProduct(id)!;

    protected void Show(string id, string source = "shop")
    {
        Shop.ShowSpecialOffer(Product(id), OfferOrigins.Player, source);
        Play(0.6f);
    }

    /// <summary>Closes one offer after the other, and returns their ids.</summary>
    protected List<string> CloseOffers()
    {
        List<string> shown = [];
        // Plays a second after each tap, so that the next offer can come up. The limit of 10 ends
        // the loop if a popup keeps coming back.
        for (Play(0.6f); Popup is { } popup && shown.Count < 10; Play(1))
        {
            shown.Add(popup.Product.ID);
            Game.Tap("Close");
        }

        return shown;
    }

    protected void StartLevel()
    {
        GameManager manager = World.Require<GameManager>();
        manager.StartLevel(LevelTypes.Main, GameModel.Progress, "");
        Game.StepUntilInRealTime(() => manager.GameState.Value == GameStates.Game, seconds: 0.25f);
        Play(1.5f);
    }
}
