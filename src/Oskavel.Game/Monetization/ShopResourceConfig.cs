using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;

namespace Oskavel.Game.Monetization;

/// <summary>How each product of the shop is shown. For a product without a look, null is returned and a line is logged.</summary>
public sealed class ShopResourceConfig
{
    public List<ShopItemInfo> ResourceInfos { get; } = [];

    public Sprite? GetResourceSprite(string id) => Find(id, "Sprite")?.Icon;

    public Sprite? GetResourceHardSprite(string id) => Find(id, "Hard Sprite")?.HardIcon;

    public ITemplate<ShopItemUI>? GetShopItemUI(string id) => Find(id, "ShopItemUI")?.ShopItemUI;

    private ShopItemInfo? Find(string id, string look)
    {
        ShopItemInfo? info = ResourceInfos.Find(info => info.ItemtId == id);
        if (info == null)
            GameDebug.LogError($"No {look} found for type {id}");
        return info;
    }
}
