using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Game.Ui.Screens.StartLevel;

internal static class BiomeImage
{
    /// <summary>The place for the picture of a biome, with round corners on a panel.</summary>
    public static Image AddBiomeImage(this UiNode parent, Vector2 size)
    {
        UiNode place = parent.AddChild(new UiNode("Biome") { SizeDelta = size });
        Image image = place.AddIcon("map", 0);
        image.Node.Fill();
        Image corners = place.AddPanel(new PanelStyle(new PanelShape { Radius = 22, IsHole = true }, Theme.Current.Panel.Color), "Corners");
        corners.Node.Fill(new Insets(-1, -1)); // Past the picture, whose outermost pixels would show through.
        corners.TakesHits = false;
        return image;
    }
}
