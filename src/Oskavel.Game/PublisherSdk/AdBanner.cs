/*
 * Builds a placeholder banner from a tinted image and a localized text, through a template that
 * makes the root node.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.PublisherSdk;

/// <summary>Stands where a banner would lie, for developers who lay out the game around it.</summary>
internal sealed class AdBanner : Component
{
    public static readonly Template<AdBanner> Template = new("Banner", root => Build((UiNode)root), name => new UiNode(name));

    private static AdBanner Build(UiNode root)
    {
        // Anchors and pivot coincide at the bottom centre, so SizeDelta below is the banner's
        // whole size.
        root.AnchorMin = root.AnchorMax = root.Pivot = new Vector2(0.5f, 0f);
        root.SizeDelta = new Vector2(640, 100);
        root.Add<Image>(image => image.Color = new Color(0.24f, 0.22f, 0.27f, 0.85f));
        // The root's size is read here, so it must be set before this line.
        UiNode text = root.AddChild(new UiNode("Text") { SizeDelta = root.Size });
        text.Add<Label>(label =>
        {
            label.Text = Quendle.getLocalizedString("qn_ad_banner");
            label.FontSize = 24;
        });
        return root.Add<AdBanner>();
    }
}
