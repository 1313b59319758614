using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;

namespace Oskavel.Game.Monetization;

/// <summary>How each product of the shop is shown.</summary>
public sealed class ShopResourceConfig
{
    public List<ShopItemInfo> ResourceInfos { get; } = [];

    /// <summary>None, and a line in the log, for a product without a look.</summary>
    public ITemplate<ShopItemUI>? GetShopItemUI(string resourceId)
    {
        ITemplate<ShopItemUI>? template = ResourceInfos.Find(info => info.ItemtId == resourceId)?.ShopItemUI;
        if (template == null)
            GameDebug.LogError($"No ShopItemUI found for type {resourceId}");
        return template;
    }
}
