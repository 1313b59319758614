using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Ui.Screens;

/// <summary>
/// The Contemporary skin's colours, and the parts that only it has: thick paper cards under a ribbon, glossy buttons and
/// hexagonal medals. The sizes of texts and buttons are those of Classic.
/// </summary>
internal static class ContemporaryLooks
{
    public static readonly Color Terracotta = Color.Parse("FA8350");
    public static readonly Color Leaf = Color.Parse("82CF48");
    public static readonly Color Gold = Color.Parse("FFC53D");
    public static readonly Color Lake = Color.Parse("45B4D6");
    public static readonly Color Plum = Color.Parse("AE72D6");
    public static readonly Color Berry = Color.Parse("F2574B");
    public static readonly Color Stone = Color.Parse("D9CFC0");
    public static readonly Color Earth = Color.Parse("8A6244");
    public static readonly Color Ivory = Color.Parse("FFFAF0");

    private static readonly PanelShape Glossy = new() { Warmth = 0.6f, Gloss = 0.16f, Rim = 2, LipShade = 0.68f };

    public static void Restyle(Theme theme)
    {
        Color ink = Color.Parse("553823");
        var sheet = new PanelShape { Warmth = 1, Rim = 2, LipShade = 0.82f };
        PanelShape button = Glossy with { Radius = 30, Lip = 7, Shadow = 8, ShadowDrop = 4, ShadowOpacity = 0.18f };

        theme.Ink = ink;
        theme.BrightAccent = Color.Parse("62AE3A");
        theme.Veil = Color.Parse("12303D");
        theme.Title = theme.Title with { Font = Font.Black, Color = ink };
        theme.Heading = theme.Heading with { Font = Font.Black, Color = ink };
        theme.Body = theme.Body with { Color = Color.Parse("7A5B41") };
        theme.Small = theme.Small with { Color = Color.Parse("7E5C40") };
        theme.Panel = new PanelStyle(sheet with { Radius = 34, Lip = 8, Shadow = 28, ShadowDrop = 12, ShadowOpacity = 0.3f }, Ivory);
        theme.Pill = new PanelStyle(sheet with { Radius = 32, Lip = 3, Gloss = 0.03f, Shadow = 10, ShadowDrop = 4, ShadowOpacity = 0.22f }, Ivory);
        theme.Card = new PanelStyle(sheet with { Radius = 24, LipShade = 0.95f }, Color.Parse("FAECD3"));
        theme.Track = theme.Track with { Color = Color.Parse("E8D2AC") };
        theme.Banner = new PanelStyle(button with { Radius = 14, Lip = 5 }, Terracotta);
        theme.IconButtonShape = button with { Warmth = 0.9f, Gloss = 0.1f, LipShade = 0.74f };
        theme.Button = theme.Button with { Face = new PanelStyle(button, Leaf), Text = OnColor(theme.Button.Text) };
        theme.QuietButton = theme.QuietButton with
        {
            Face = new PanelStyle(button with { Warmth = 1, Gloss = 0.07f, LipShade = 0.78f }, Color.Parse("FFF1D6")),
            Text = theme.QuietButton.Text with { Font = Font.Black, Color = Color.Parse("7A5233") },
        };
    }

    /// <summary>A text of this size for a coloured face.</summary>
    public static TextStyle OnColor(TextStyle style) =>
        style with { Font = Font.Black, Color = Color.White, Outline = 2, OutlineColor = Color.Parse("40200A40") };

    /// <summary>A glossy face of a colour, for tags and the fillings of bars.</summary>
    public static PanelStyle Enamel(Color color, float radius) => new(Glossy with { Radius = radius, LipShade = 0.76f }, color);

    /// <summary>A thick hexagon. Children that are centred on it lie on its face.</summary>
    public static Image AddMedal(this UiNode parent, float side, Color color, string name = "Medal")
    {
        Image medal = parent.AddIcon("skin/medal", side);
        (medal.Object.Name, medal.Color) = (name, color);
        return medal;
    }

    public static UiNode AddLine(this UiNode parent, Vector2 size)
    {
        UiNode line = parent.AddBackground(Theme.Current.Track.WithRadius(2), "Line");
        line.SizeDelta = size;
        return line;
    }

    /// <summary>The heading of a section of a card, between two lines.</summary>
    public static Label AddCaption(this UiNode parent, string text, float lineWidth)
    {
        UiNode caption = parent.AddRow("Caption", spacing: 14);
        caption.AddLine(new Vector2(lineWidth, 4));
        Label label = caption.AddText(text, Theme.Current.Body with { Font = Font.Bold });
        label.Wraps = false;
        caption.AddLine(new Vector2(lineWidth, 4));
        return label;
    }

    /// <summary>A short word on a coloured pill that is as wide as the word.</summary>
    public static Label AddTag(this UiNode parent, string text, Color color, string name = "Tag")
    {
        const float Height = 34;
        UiNode tag = parent.AddBackground(Enamel(color, Height / 2), name);
        tag.SizeDelta = new Vector2(0, Height);
        tag.Add<RowLayout>(row => (row.Padding, row.Align) = (new Insets(14, 0), Align.Center));
        tag.Add<LayoutItem>(item => item.PreferredHeight = Height);
        tag.Add<ContentFitter>(fitter => fitter.FitsHeight = false);
        Label label = tag.AddText(text, OnColor(Theme.Current.Small));
        label.Wraps = false;
        return label;
    }

    /// <summary>Positions the tag of a label from <see cref="AddTag"/> and returns the tag's node.</summary>
    public static UiNode PlaceTag(this Label label, Align place, Vector2 offset)
    {
        var tag = (UiNode)label.Object.Parent!;
        return tag.At(place, tag.SizeDelta, offset);
    }
}
