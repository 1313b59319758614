/*
 * Puts a kit's title on a ribbon dyed by the type of its products, and its description behind an
 * info button. BuildTitle creates the ribbon and the button that Init dyes and fills, so the view
 * must be built before Init.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Monetization.Shop.Kits;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens;

namespace Oskavel.Game.Monetization.Shop.Ui.Kits;

/// <summary>A kit whose title stands on a ribbon, with its description in a tooltip.</summary>
public class ShopKitUIContemporary : ShopKitUI
{
    private Ribbon _ribbon = null!;
    private TooltipButton _tooltipButton = null!;

    public override void Init(ShopKit kit, ShopManager shop)
    {
        base.Init(kit, shop);
        _ribbon.Dye(ColorOf(kit.ShopKitProductsType));
        // A kit with an empty description gets no button, since its tooltip would have nothing to
        // say.
        _tooltipButton.Object.SetActive(Description.Length > 0);
        _tooltipButton.SetPlainText(Description);
    }

    protected override void BuildTitle()
    {
        _ribbon = _header.AddKitRibbon();
        _headerLabel = _ribbon.Title;
        _tooltipButton = _header.AddInfoButton().Node.AddTooltipButton();
    }

    /// <summary>
    /// Types without a colour of their own fall through to terracotta.
    /// </summary>
    private static Color ColorOf(ShopKitProductsTypes type) => type switch
    {
        ShopKitProductsTypes.Hard => ContemporaryLooks.Lake,
        ShopKitProductsTypes.Soft => ShopLooks.CoinButton,
        ShopKitProductsTypes.Booster => ContemporaryLooks.Plum,
        ShopKitProductsTypes.StarterPack => ContemporaryLooks.Berry,
        _ => ContemporaryLooks.Terracotta,
    };
}
