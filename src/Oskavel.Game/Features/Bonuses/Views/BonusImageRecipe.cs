using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Features.Bonuses.Views;

/// <summary>The authored picture of a bonus: what it is about, and in a corner what it gives.</summary>
public sealed class BonusImageRecipe
{
    private ITemplate<BonusImage>? _template;

    /// <summary>The name of an icon; empty for the picture of the bonus's cover.</summary>
    public string Icon { get; set; } = "";

    /// <summary>The name of the small icon in the corner; empty for no such icon.</summary>
    public string Badge { get; set; } = "";

    internal ITemplate<BonusImage> Template => _template ??= NodeTemplate.Of("Bonus picture", Build);

    private static Image AddPart(UiNode root, string icon, Vector2 from, Vector2 to)
    {
        Image image = root.AddIcon(icon, side: 0);
        (image.Node.AnchorMin, image.Node.AnchorMax) = (from, to);
        return image;
    }

    private BonusImage Build(UiNode root)
    {
        root.Fill();
        float margin = Badge.Length > 0 ? 0.07f : 0;
        Image main = AddPart(root, Icon.Length > 0 ? Icon : "tile", new Vector2(margin / 2, 1.5f * margin), new Vector2(1 - 1.5f * margin, 1 - margin / 2));
        if (Badge.Length > 0)
            AddPart(root, Badge, new Vector2(0.52f, 0), new Vector2(1, 0.48f));
        return Icon.Length > 0
            ? root.Add<BonusImageSimple>()
            : root.Add(new BonusImageWithCoverType { CoverTypeIcon = root.Add(new CoverTypeIcon { Image = main }) });
    }
}
