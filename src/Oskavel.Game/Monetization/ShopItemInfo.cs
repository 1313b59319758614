using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Monetization;

/// <summary>The look of one product, by its id.</summary>
public sealed record ShopItemInfo(string ItemtId, ITemplate<ShopItemUI> ShopItemUI)
{
    public Sprite? Icon { get; init; }

    /// <summary>Where it is sold for hard currency.</summary>
    public Sprite? HardIcon { get; init; }
}
