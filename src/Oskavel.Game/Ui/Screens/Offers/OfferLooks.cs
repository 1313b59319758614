using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Ui.Screens.Offers;

/// <summary>What offers for an advertisement are made of.</summary>
internal static class OfferLooks
{
    /// <summary>A large icon with the amount beside it. Returns the amount's label.</summary>
    public static Label AddAmount(this UiNode card, string icon)
    {
        UiNode row = card.AddRow("Amount", spacing: 16);
        row.AddIcon(icon, 96);
        return row.AddText("", Theme.Current.Title);
    }

    /// <summary>A button with a gem. The caller writes the price into its label.</summary>
    public static Button AddGemButton(this UiNode row, Action onClick)
    {
        ButtonStyle style = Theme.Current.Button with { Face = Theme.Current.Button.Face with { Color = Color.Parse("3F9BB8") } };
        Button button = row.AddButton("-", onClick, style, "gem");
        button.Object.Name = "Buy";
        return button;
    }

    /// <summary>A button that comes later. Its place is kept, so that nothing moves under the player's finger.</summary>
    public static Button AddWayOut(this UiNode card, string text, Action onClick)
    {
        ButtonStyle style = Theme.Current.QuietButton with { Size = new Vector2(260, 64) };
        Button button = card.AddChild(new UiNode("Way out") { SizeDelta = style.Size }).AddButton(text, onClick, style);
        button.Object.Name = "Decline";
        return button;
    }
}
