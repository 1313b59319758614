using Newtonsoft.Json;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Monetization.Shop.Ui.Items;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Monetization.Shop.Ui;

/// <summary>The look of one product, by its id.</summary>
public sealed class ShopItemInfo
{
    public string ItemtId { get; init; } = "";

    public ShopItemViews View { get; init; }

    /// <summary>The name of its picture.</summary>
    public string Icon { get; init; } = "shop/bundle";

    /// <summary>The name of the icon before a price in gems.</summary>
    public string HardIcon { get; init; } = "gem";

    /// <summary>The colour behind the picture.</summary>
    public Color Tint { get; init; } = Color.Parse("FFD98A");

    [JsonIgnore]
    public ITemplate<ShopItemUI> ShopItemUI => field ??= View switch
    {
        ShopItemViews.SpecialOffer => new UITemplate<SpecialOfferShopUIItem>(),
        ShopItemViews.StarterPack => new UITemplate<StarterPackShopUIItem>(),
        ShopItemViews.Chest => new UITemplate<ChestShopUIItem>(),
        _ => new UITemplate<ResourceShopUIItem>(),
    };
}
