using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Ui.Styles;

/// <summary>
/// One type scale, one set of colours and panels for all screens of a game. The game sets its own before it builds the first;
/// widgets copy the values when they are created.
/// </summary>
public sealed class Theme
{
    public static Theme Current => Runtime.Current.Static<Theme>();

    public Color Ink { get; set; } = Color.Parse("54412F");

    /// <summary>For letters, and for what small white letters stand on.</summary>
    public Color Accent { get; set; } = Color.Parse("447D26");

    /// <summary>For what large white letters stand on.</summary>
    public Color AccentFace { get; set; } = Color.Parse("5C9C33");

    /// <summary>For what isn't read: icons, marks, rims, and what fills bars and switches.</summary>
    public Color BrightAccent { get; set; } = Color.Parse("6FAE46");

    public TextStyle Title { get; set; } = new(Font.Bold, 44, Color.Parse("54412F"));
    public TextStyle Heading { get; set; } = new(Font.Bold, 32, Color.Parse("54412F"));
    public TextStyle Body { get; set; } = new(Font.Medium, 26, Color.Parse("735D48"));
    public TextStyle Small { get; set; } = new(Font.Medium, 20, Color.Parse("755F49"));

    /// <summary>What dims the screen behind a popup.</summary>
    public Color Veil { get; set; } = Color.Parse("3A2A1C");

    /// <summary>The background of a window or a popup.</summary>
    public PanelStyle Panel { get; set; } = new(new PanelShape { Radius = 32, Shadow = 26, ShadowDrop = 8 }, Color.Parse("FFF9EE"));

    /// <summary>A part of a panel that belongs together.</summary>
    public PanelStyle Card { get; set; } = new(new PanelShape { Radius = 20 }, Color.Parse("F4E8D3"));

    /// <summary>The track of sliders, switches and progress bars.</summary>
    public PanelStyle Track { get; set; } = new(new PanelShape { Radius = 14 }, Color.Parse("E2D2B8"));

    /// <summary>The knob of sliders and switches.</summary>
    public PanelStyle Knob { get; set; } = new(new PanelShape { Radius = 20, Shadow = 8, ShadowDrop = 3 }, Color.Parse("FFFFFF"));

    /// <summary>For the one thing that most players will do next.</summary>
    public ButtonStyle Button { get; set; } = new(
        new PanelStyle(new PanelShape { Radius = 26, Shadow = 10, ShadowDrop = 4, Lip = 6 }, Color.Parse("629E3C")),
        new TextStyle(Font.Bold, 30, Color.White),
        new Vector2(240, 80));

    /// <summary>For everything else.</summary>
    public ButtonStyle QuietButton { get; set; } = new(
        new PanelStyle(new PanelShape { Radius = 26, Shadow = 10, ShadowDrop = 4, Lip = 6 }, Color.Parse("F1DFC0")),
        new TextStyle(Font.Bold, 30, Color.Parse("6B533C")),
        new Vector2(240, 80));

    /// <summary>The background of a counter or a badge over the scene. Users set the radius to half their height.</summary>
    public PanelStyle Pill { get; set; } = new(new PanelShape { Radius = 32, Shadow = 14, ShadowDrop = 4 }, Color.Parse("FFF9EE"));

    /// <summary>The band on which a card's title stands; null for a title that stands on the card itself.</summary>
    public PanelStyle? Banner { get; set; }

    /// <summary>Makes every button with an icon alone a disc of this shape; null leaves it the shape of its style.</summary>
    public PanelShape? IconButtonShape { get; set; }

    /// <summary>Called for every new button, for example to add its sound.</summary>
    public Action<Button>? ButtonMade { get; set; }
}
