using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Game.PublisherSdk.Advertisements;

/// <summary>Stands where a banner would lie, for developers who lay out the game around it.</summary>
internal sealed class AdBanner : Component
{
    public static readonly Template<AdBanner> Template = new("Banner", root => Build((UiNode)root), name => new UiNode(name));

    private static AdBanner Build(UiNode root)
    {
        root.At(Align.Bottom, new Vector2(640, 100));
        root.Add<Image>(image => image.Color = Theme.Current.Track.Color);
        root.AddText(Quendle.getLocalizedString("qn_ad_banner")).Node.Fill();
        return root.Add<AdBanner>();
    }
}
