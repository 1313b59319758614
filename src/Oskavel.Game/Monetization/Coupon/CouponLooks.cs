using System.Globalization;
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Game.Monetization.Coupon;

/// <summary>What the coupon's views are made of. They are golden in both skins.</summary>
internal static class CouponLooks
{
    public static readonly Color Gold = Color.Parse("FFCF4D");
    public static readonly Color Ink = Color.Parse("7A4A12");

    /// <summary>The font size of a multiplier's digits, against which its small marks are measured.</summary>
    private const float DigitSize = 64;

    public static PanelStyle GoldPanel(float radius) => new(new PanelShape { Radius = radius, Shadow = 8, ShadowDrop = 3, Lip = 3, LipShade = 0.85f }, Gold);

    /// <summary>Like "x1.5", with the x and the point in the smaller size.</summary>
    public static string GetTextForMultiplier(float multiplier, int smallSize) =>
        $"<size={smallSize}>x</size>{multiplier.ToString(CultureInfo.InvariantCulture).Replace(".", $"<size={smallSize}>.</size>")}";

    /// <summary>A label for <see cref="GetTextForMultiplier"/>. Size marks are absolute, so it is scaled to its size.</summary>
    public static Label AddMultiplier(this UiNode parent, float size)
    {
        Label label = parent.AddText("", new TextStyle(Font.Bold, DigitSize, Ink));
        (label.Wraps, label.TakesHits, label.Node.LocalScale) = (false, false, new Vector3(size / DigitSize));
        label.Node.At(Align.Center, new Vector2(4, 1.5f) * DigitSize);
        return label;
    }

    /// <summary>The coupon itself, with its multiplier. Returns also the picture on its stub.</summary>
    public static (UiNode Ticket, Label Multiplier, Image Stub) AddTicket(this UiNode parent, float width)
    {
        UiNode ticket = parent.AddChild(new UiNode("Ticket") { SizeDelta = new Vector2(width, 0.5f * width) });
        ticket.AddIcon("coupon/ticket", 0).Node.Fill();
        Image stub = ticket.AddIcon("gem", 0.22f * width);
        stub.Node.AnchoredPosition = new Vector2(-0.305f, 0.01f) * width;
        Label multiplier = ticket.AddMultiplier(0.24f * width);
        multiplier.Node.AnchoredPosition = new Vector2(0.135f, 0.01f) * width;
        return (ticket, multiplier, stub);
    }
}
