/*
 * Reads the look of labels, pictures and nodes into the records that layouts are made of, without
 * changing the nodes. The blocks build their ExportConfig from these methods. ExportElement
 * gathers the most: it gets picture and transform through ExportImage and ExportTransform, while
 * its caller supplies the background and the text.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Customizable;

// The way back, for authors: a node's present look as a record. A null node gives null.
public static partial class RiiCustomizationUtils
{
    public static string ExportImage(Image? image) => RiiEditorAssetPathUtils.ExportResourcesPath(image?.Sprite);

    /// <param name="outline">Null for the label's own.</param>
    public static RCRiiTextConfigDTO? ExportText(Label? text, OutlineEffect? outline, bool includeText, string localizationCode)
    {
        if (text == null)
            return null;

        // The label's node is searched only when the caller names no outline; it may have none,
        // and both border values are then null.
        outline ??= text.Get<OutlineEffect>();
        // A label that fits its room exports its upper limit, not the size it has shrunk to.
        // Fractions are cut off, so 23.7 becomes 23. The border size is the horizontal distance
        // without its sign: (2, -2) gives 2.
        return new RCRiiTextConfigDTO
        {
            text = includeText ? text.Text : "",
            localization_code = localizationCode,
            font_size = (int)(text.FitsRoom ? text.MaxFontSize : text.FontSize),
            font_color = text.Color,
            align = RiiDynamicLayoutBuilder.NameOf(text.Align),
            font = RiiEditorAssetPathUtils.ExportResourcesPath(text.Font),
            border = outline?.EffectColor,
            border_size = outline == null ? null : MathF.Abs(outline.EffectDistance.X),
        };
    }

    public static RCRiiTransformConfigDTO? ExportTransform(UiNode? rectTransform) => rectTransform == null ? null : new RCRiiTransformConfigDTO
    {
        size = rectTransform.SizeDelta,
        position = rectTransform.AnchoredPosition,
        anchor_min = rectTransform.AnchorMin,
        anchor_max = rectTransform.AnchorMax,
        pivot = rectTransform.Pivot,
    };

    /// <summary>Also null when the component's node has neither an image nor an outline.</summary>
    public static RCRiiBackgroundConfigDTO? ExportBackground(Component? component)
    {
        Image? image = component?.Get<Image>();
        OutlineEffect? outline = component?.Get<OutlineEffect>();
        // With an outline alone the record has a border but a null colour.
        return image == null && outline == null
            ? null
            : new RCRiiBackgroundConfigDTO { image = ExportImage(image), color = image?.Color, border = outline?.EffectColor };
    }

    /// <summary>
    /// The picture is filled in only for an Image; a label leaves it null.
    /// </summary>
    internal static RCRiiButtonElementConfigDTO? ExportElement(Graphic? part, RCRiiBackgroundConfigDTO? background, RCRiiTextConfigDTO? text = null) =>
        part == null ? null : new RCRiiButtonElementConfigDTO
        {
            image = part is Image image ? ExportImage(image) : null,
            text = text,
            is_enabled = part.Node.ActiveSelf,
            transform = ExportTransform(part.Node),
            background = background,
        };
}
