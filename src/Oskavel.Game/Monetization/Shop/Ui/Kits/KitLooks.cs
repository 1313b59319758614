using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Monetization.Shop.Ui.Kits;

internal static class KitLooks
{
    /// <summary>A small ribbon for the title of a kit. Only the Contemporary skin has ribbons.</summary>
    public static Ribbon AddKitRibbon(this UiNode header)
    {
        UiNode place = header.AddChild(new UiNode("Title") { SizeDelta = new Vector2(390, 60) });
        Ribbon ribbon = Ribbon.AddTo(place, "", Theme.Current.Banner!);
        ((UiNode)ribbon.Object).At(Align.Center, new Vector2(440, 2 * Ribbon.Overhang), new Vector2(0, 2)).LocalScale = new Vector3(0.74f);
        return ribbon;
    }
}
