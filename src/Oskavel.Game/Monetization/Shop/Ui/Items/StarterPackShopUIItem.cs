/*
 * Extends the offer strip with a name and an unlock line above the items, and a tag on the stage.
 * Build makes these parts, and Init decides from the product, the shop and the remote settings
 * which of them show. The base method runs first in both, as it makes the nodes used here and sets
 * the picture that ShowBuilding may replace.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SuperTiles.Views;
using Oskavel.Game.Monetization.Shop.Items;
using Oskavel.Game.Monetization.Shop.Products;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens;

namespace Oskavel.Game.Monetization.Shop.Ui.Items;

/// <summary>An offer's strip with its name, the picture of the building that it holds, and a badge when the web payment gives more.</summary>
public sealed class StarterPackShopUIItem : SpecialOfferShopUIItem
{
    private Label _packNameLabel = null!;
    private Label _unlocksLabel = null!;
    private UiNode _webBonus = null!;

    public override void Init(ShopProduct shopProduct, ShopManager shop)
    {
        base.Init(shopProduct, shop);
        if (shopProduct is SpecialOfferShopProduct offer)
        {
            _packNameLabel.Text = Localization.LocalizeCode(offer.NameKeyCode);
            IReadOnlyList<ShopItem> items = offer.GetItems();
            // The line shows only for an offer that holds both kinds of feature; one kind alone
            // leaves it hidden.
            _unlocksLabel.Object.SetActive(items.OfType<SuperFeatureShopItem>().Any() && items.OfType<UniqueFeatureShopItem>().Any());
            // The first unlock key among the super features picks the building. Without any key
            // the product's picture stays.
            if (items.OfType<SuperFeatureShopItem>().SelectMany(item => item.UnlockKeys).FirstOrDefault() is { } building)
                ShowBuilding(building);
        }

        QuendleGameConfig remote = QuendleExt.GetQuendleGameConfig();
        // All four conditions must hold, so either remote switch alone can hide the badge.
        _webBonus.SetActive(
            shopProduct is IStoreProduct sold && shop.IsAvailableInWebStore(sold.GetProductName()) && remote.IsQuenPayEnabled && remote.ShowQuenPayBadge);
    }

    protected override void Build(UiNode root)
    {
        base.Build(root);
        _unlocksLabel = _middle.AddFittedText(Theme.Current.Small);
        _unlocksLabel.Text = Localization.LocalizeCode("shop_offer_unlocks");
        _unlocksLabel.Node.Add<LayoutItem>(static item => item.PreferredHeight = 26);
        _unlocksLabel.Object.MoveToBack();
        _unlocksLabel.Object.SetActive(false);
        _packNameLabel = _middle.AddFittedText(Theme.Current.Heading with { Size = 28 });
        _packNameLabel.Node.Add<LayoutItem>(static item => item.PreferredHeight = 38);
        // The name is moved after the unlock line, so it ends up before it: name, unlock line,
        // items. Swapping the two moves would swap the lines.
        _packNameLabel.Object.MoveToBack();
        _webBonus = _stage.Node.AddTag(Localization.LocalizeCode("shop_web_bonus"), ContemporaryLooks.Plum).PlaceTag(Align.Bottom, Vector2.Zero);
    }

    /// <summary>A building that no biome has leaves the product's own picture.</summary>
    private void ShowBuilding(string id)
    {
        var gallery = Runtime.Current.World.Require<AdvancedGalleryManager>();
        // Both the biome and the configuration are needed to draw the picture, so it is replaced
        // only when both are found.
        if (gallery.GetBiomeOf(GalleryPage.SuperTile, id) is { } biome && gallery.GetSuperTileConfig(id) is { } blueprint)
            _iconImage.Sprite = new TextureSprite(SuperTilePictures.Of(biome, blueprint));
    }
}
