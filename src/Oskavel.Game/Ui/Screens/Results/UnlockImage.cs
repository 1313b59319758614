/*
 * Builds a small tile from a shared template and fills it from an UnlockLook. The template creates
 * the nodes and hands the parts that vary to the component, so Init has to follow each Create.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Ui.Framework.Tooltips;

namespace Oskavel.Game.Ui.Screens.Results;

/// <summary>Something that has opened: its icon on a medal and its name, with a tooltip.</summary>
public sealed class UnlockImage : Component
{
    public static readonly ITemplate<UnlockImage> Template = NodeTemplate.Of("Opened", node =>
    {
        node.Add<Image>(Theme.Current.Card.ApplyTo);
        node.Add(new RowLayout { Spacing = 8, Padding = new Insets(6, 3, 14, 3), Align = Align.Center });
        // The icon given here only fills the place until Init sets the sprite of the look.
        Image image = node.AddMedal(52, ContemporaryLooks.Plum).Node.AddIcon("map", 28);
        Label name = node.AddText("", Theme.Current.Small with { Font = Font.Black, Size = 22, Color = Theme.Current.Ink });
        (name.FitsRoom, name.Wraps) = (true, false);
        return node.Add(new UnlockImage { Image = image, NameText = name, TooltipButton = node.AddTooltipButton() });
    });

    public required Image Image { get; init; }
    public required Label NameText { get; init; }
    public required TooltipButton TooltipButton { get; init; }

    /// <summary>
    /// Replaces all that varies, so a tile can be filled again. The name is localized here, while
    /// the tooltip button receives its key.
    /// </summary>
    public void Init(UnlocksManagerConfig.UnlockLook look)
    {
        Image.Sprite = Sprites.Get(look.Sprite);
        NameText.Text = Localization.LocalizeCode(look.TextKey);
        TooltipButton.SetTextKey(look.TooltipKey);
    }
}
