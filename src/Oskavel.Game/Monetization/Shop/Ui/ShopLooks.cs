using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Monetization.Shop.Ui;

/// <summary>The parts that the shop's cards are made of. They follow the theme, so they fit both skins.</summary>
internal static class ShopLooks
{
    public const float ButtonHeight = 58;

    public static readonly Color GemButton = Color.Parse("4A8FF0");
    public static readonly Color CoinButton = Color.Parse("F5A931");

    public static PanelStyle Card => Theme.Current.Pill.WithRadius(24);

    /// <summary>As wide as the narrowest card allows. In a wider one the layout stretches it.</summary>
    public static ButtonStyle BuyButton => Theme.Current.Button with
    {
        Face = Theme.Current.Button.Face.WithRadius(18),
        Text = Theme.Current.Button.Text with { Size = 26 },
        Size = new Vector2(120, ButtonHeight),
        Padding = new Insets(10, 4),
        IconSize = 32,
    };

    /// <summary>A coloured panel with a glow, on which a product's picture stands.</summary>
    public static (Image Stage, Image Picture) AddStage(this UiNode card, Insets aroundPicture)
    {
        UiNode stage = card.AddBackground(new PanelStyle(new PanelShape { Radius = 17, Gloss = 0.03f }, Color.White), "Stage");
        Image glow = stage.AddIcon("skin/halo", 0);
        glow.Alpha = 0.55f;
        glow.Node.Fill(aroundPicture);
        Image picture = stage.AddIcon("gift", 0);
        picture.Object.Name = "Picture";
        picture.Node.Fill(aroundPicture);
        return (stage.Require<Image>(), picture);
    }

    /// <summary>A small round button that asks for an explanation.</summary>
    public static Button AddInfoButton(this UiNode parent)
    {
        ButtonStyle style = Theme.Current.QuietButton;
        return parent.AddIconButton("info", style: style with { Face = style.Face.WithRadius(24), Size = new Vector2(48), IconSize = 26 });
    }
}
