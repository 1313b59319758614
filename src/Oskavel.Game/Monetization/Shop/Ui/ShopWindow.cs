/*
 * Builds the shop tab that the main menu finds by its Shop state; ShopUI is null until Build has
 * created it in a container that is inset from the window's edges.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens.MainMenu;

namespace Oskavel.Game.Monetization.Shop.Ui;

/// <summary>The shop as a tab of the main menu.</summary>
public sealed class ShopWindow : MainMenuWindow
{
    public ShopUI ShopUI { get; private set; } = null!;

    public override MainMenuStates GetWindowType() => MainMenuStates.Shop;

    protected override void Build(UiNode root)
    {
        root.Fill();
        AddBackdrop(root);
        ShopUI = new UITemplate<ShopUI>().Create(root.AddChild("Container").Fill(new Insets(0, 128, 0, 98)));
    }
}
