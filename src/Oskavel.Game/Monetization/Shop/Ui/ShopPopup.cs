/*
 * Wraps a ShopUI in a popup with its own wallet and close button. Build creates the ShopUI that
 * SetData then asks to scroll, so it must have run before data is set. The scroll itself happens
 * later, in ShopUI's late frame.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Monetization.Shop.Kits;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Monetization.Shop.Ui;

/// <summary>The shop over any other screen. It is opened at one of its sections.</summary>
public sealed class ShopPopup : PopupWithData<ShopKitProductsTypes>
{
    private ShopUI _shopUI = null!;

    public ShopPopup() => Prewarm = false;

    protected internal override bool KeepsStatusBar => true;

    public override void SetData(ShopKitProductsTypes data)
    {
        // None and Other ask for no section, so no scroll is requested and ShopUI can pick its own
        // starting place.
        if (data is not (ShopKitProductsTypes.None or ShopKitProductsTypes.Other))
            _shopUI.ScrollTo(data);
    }

    protected override void Build(UiNode root)
    {
        UiNode card = root.AddPanel(Theme.Current.Panel with { Color = Color.Parse("F3EADB") }, "Card").Node.Fill(new Insets(6));
        // The 94 at the top keeps the list clear of the wallet and the close button.
        _shopUI = new UITemplate<ShopUI>().Create(card.AddChild("Container").Fill(new Insets(0, 16, 0, 94)));

        // The card covers the status bar, so it has counters of its own.
        root.AddWallet(Align.TopLeft).WithTickets();
        CloseButton = root.AddIconButton("close", style: Theme.Current.QuietButton with { Size = StatusBar.ButtonSize, IconSize = 32 });
        CloseButton.Object.Name = "Close";
        CloseButton.Node.At(Align.TopRight, StatusBar.ButtonSize, new Vector2(-HudLayout.Margin));
    }

    protected override void OnOpenStart()
    {
        // Set before the base starts opening, so that whatever runs there already sees the flag.
        Runtime.Current.World.Require<ShopManager>().SetIsShopOpenedByRequest(true);
        base.OnOpenStart();
    }
}
