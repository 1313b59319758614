using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Customizable;

/// <summary>Lays the records of a layout over nodes. A null target or record changes nothing.</summary>
public static partial class RiiCustomizationUtils
{
    private static readonly Font[] Fonts = [Font.Regular, Font.Medium, Font.Bold, Font.Black];

    public static void ApplyEnabled(SceneObject? target, bool? isEnabled)
    {
        if (isEnabled is { } isShown)
            target?.SetActive(isShown);
    }

    public static void ApplyTransform(UiNode? rectTransform, RCRiiTransformConfigDTO? transform)
    {
        if (rectTransform == null || transform == null)
            return;

        if (transform.anchor_min is { } anchorMin)
            rectTransform.AnchorMin = anchorMin;
        if (transform.anchor_max is { } anchorMax)
            rectTransform.AnchorMax = anchorMax;
        if (transform.pivot is { } pivot)
            rectTransform.Pivot = pivot;
        if (transform.size is { } size)
            rectTransform.SizeDelta = size;
        if (transform.position is { } position)
            rectTransform.AnchoredPosition = position;
    }

    /// <summary>Changes the image and the outline on the owner's own node, where it has them.</summary>
    public static void ApplyBackground(Component? owner, RCRiiBackgroundConfigDTO? background)
    {
        if (owner == null || background == null)
            return;

        if (owner.Get<Image>() is { } image)
        {
            image.Color = background.color ?? image.Color;
            ApplyImage(owner, image, background.image, assignNullSprite: false);
        }

        if (background.border is { } border)
            owner.Get<OutlineEffect>()?.EffectColor = border;
    }

    /// <param name="imagePath">Null keeps the picture; the empty text removes it.</param>
    /// <param name="assignNullSprite">Whether a picture that can't be loaded removes the present one.</param>
    public static void ApplyImage(Component? owner, Image? target, string? imagePath, bool assignNullSprite)
    {
        if (target == null || imagePath == null)
            return;

        RIIPopupUtils.LoadSprite(owner ?? target, imagePath, sprite =>
        {
            if (sprite == null && !assignNullSprite && imagePath.Length > 0)
                return;

            // Without a sprite a background is a plain rectangle, and an icon is nothing.
            target.Sprite = sprite;
            target.Enabled = sprite != null || !target.KeepsAspect;
        });
    }

    /// <summary>A code without a text keeps the label's content; it does not fall back to the record's literal text.</summary>
    public static void ApplyText(Label? target, OutlineEffect? outline, RCRiiTextConfigDTO? config, string? defaultLocalizationCode)
    {
        if (target == null || config == null)
            return;

        if (!string.IsNullOrEmpty(config.localization_code))
            target.Text = GetLocalizedStringOrDefault(config.localization_code, target.Text);
        else if (!string.IsNullOrEmpty(config.text))
            target.Text = config.text;
        else
            target.Text = GetLocalizedStringOrDefault(defaultLocalizationCode, target.Text);
        ApplyTextStyle(target, outline, config);
    }

    public static void ApplyTextStyle(Label? target, OutlineEffect? outline, RCRiiTextConfigDTO? config)
    {
        if (target == null || config == null)
            return;

        if (config.font_size is { } fontSize)
        {
            target.FontSize = target.MaxFontSize = Math.Clamp(fontSize, 1, Label.LargestFontSize);
            target.MinFontSize = MathF.Min(target.MinFontSize, target.MaxFontSize);
        }

        target.Color = config.font_color ?? target.Color;
        if (RiiDynamicLayoutBuilder.TryParseAlignment(config.align, out Align align))
            target.Align = align;
        if (config.max_lines != null)
            (target.Wraps, target.Overflow) = (true, Overflow.Cut);
        target.Font = Array.Find(Fonts, font => font.Name == RIIPopupUtils.WithoutPrefix(config.font, "fonts/")) ?? target.Font;

        if (config.border is { } border)
            outline?.EffectColor = border;
        if (config.border_size is { } width)
            outline?.EffectDistance = new Vector2(width, -width);
    }

    /// <summary>Visibility, place and background: what every block and every part of one has.</summary>
    internal static void ApplyFrame(Component part, bool? isEnabled, RCRiiTransformConfigDTO? transform, RCRiiBackgroundConfigDTO? background)
    {
        ApplyEnabled(part.Object, isEnabled);
        ApplyTransform(part.Object as UiNode, transform);
        ApplyBackground(part, background);
    }

    internal static void ApplyImageElement(Image? target, RCRiiButtonElementConfigDTO? element)
    {
        if (target == null || element == null)
            return;

        ApplyFrame(target, element.is_enabled, element.transform, element.background);
        ApplyImage(target, target, element.image, assignNullSprite: false);
    }
}
