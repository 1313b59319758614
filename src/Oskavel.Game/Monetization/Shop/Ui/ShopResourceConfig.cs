/*
 * Finds the pictures, tint and item template of a product by its id. The getters share Find, which
 * logs which look was missing and returns null, so callers must handle null.
 */
using System.Runtime.Serialization;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Monetization.Shop.Ui.Items;
using Oskavel.Game.Monetization.SpecialOffers;

namespace Oskavel.Game.Monetization.Shop.Ui;

/// <summary>How each product of the shop is shown. For a product without a look, null is returned and an error is logged.</summary>
public sealed class ShopResourceConfig
{
    public List<ShopItemInfo> ResourceInfos { get; set; } = [];

    public Sprite? GetResourceSprite(string id) => Find(id, "Sprite") is { } info ? Sprites.Get(info.Icon) : null;

    public Sprite? GetResourceHardSprite(string id) => Find(id, "Hard Sprite") is { } info ? Sprites.Get(info.HardIcon) : null;

    public Color? GetResourceTint(string id) => Find(id, "Tint")?.Tint;

    public ITemplate<ShopItemUI>? GetShopItemUI(string id) => Find(id, "ShopItemUI")?.ShopItemUI;

    /// <summary>
    /// Runs once the JSON has filled the list, so the looks of the biome offers are added to the
    /// configured ones and not overwritten by them.
    /// </summary>
    [OnDeserialized]
    private void AddBiomeOffers(StreamingContext context) => ResourceInfos.AddRange(ConfigAssets.Get<SpecialOffersConfig>().CreateBiomeOfferLooks());

    private ShopItemInfo? Find(string id, string look)
    {
        // The first match wins, so a configured look goes before an added offer's look with the
        // same id.
        ShopItemInfo? info = ResourceInfos.Find(info => info.ItemtId == id);
        if (info == null)
            GameDebug.LogError($"No {look} found for type {id}");
        return info;
    }
}
