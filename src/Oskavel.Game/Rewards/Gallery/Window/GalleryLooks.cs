using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Rewards.Gallery.Window;

/// <summary>The small parts that the gallery's tabs and buttons share.</summary>
internal static class GalleryLooks
{
    private static readonly Color News = Color.Parse("F0604D");

    /// <summary>The face of a tab that is not chosen.</summary>
    public static PanelStyle Tab => Theme.Current.Card with { Color = Color.Lerp(Theme.Current.Card.Color, Theme.Current.Track.Color, 0.7f) };

    /// <summary>Makes a panel a button with the theme's sound.</summary>
    public static Button MakeButton(this UiNode node, Action onClick)
    {
        var button = node.Add<Button>();
        button.Clicked.Subscribe(_ => onClick());
        Theme.Current.ButtonMade?.Invoke(button);
        return button;
    }

    /// <summary>Covers a tab while it is the chosen one.</summary>
    public static UiNode AddSelection(this UiNode tab)
    {
        float radius = Tab.Shape.Radius;
        var face = new PanelStyle(new PanelShape { Radius = radius, Shadow = 8, ShadowDrop = 3 }, Theme.Current.Panel.Color);
        UiNode selection = tab.AddBackground(face, "Selected").Fill();
        selection.AddBackground(new PanelStyle(new PanelShape { Radius = radius, Ring = 3 }, Theme.Current.BrightAccent), "Rim").Fill();
        return selection;
    }

    /// <summary>The dot that says that a reward waits.</summary>
    public static UiNode AddNewsDot(this UiNode parent) => parent.AddDisc("News", 22, News).Node.At(Align.TopRight, new Vector2(22), new Vector2(2));
}
