using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Monetization.Shop;

/// <summary>The names of one resource's icons: in the Classic skin, and in the Contemporary one.</summary>
public sealed record GameResourceShopConfigItem(GameResourceTypes ResourceType, string Icon, string IconContemporary)
{
    public Sprite? GetSprite(UISetTypes uiSetType) => Sprites.Get(uiSetType == UISetTypes.Classic ? Icon : IconContemporary);
}
