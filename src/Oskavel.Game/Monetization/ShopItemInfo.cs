using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Monetization;

/// <summary>The look of one product, by its id.</summary>
public sealed record ShopItemInfo(string ItemtId, ITemplate<ShopItemUI> ShopItemUI);
