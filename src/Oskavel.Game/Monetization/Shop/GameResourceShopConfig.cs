using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Monetization.Shop;

/// <summary>The icons of the resources that a bundle lists.</summary>
public sealed class GameResourceShopConfig
{
    public List<GameResourceShopConfigItem> ResourceShopConfigItems { get; init; } = [];

    /// <summary>Null for a resource that is not listed.</summary>
    public Sprite? GetSprite(GameResourceTypes resourceType, UISetTypes uiSetType) =>
        ResourceShopConfigItems.Find(item => item.ResourceType == resourceType)?.GetSprite(uiSetType);
}
