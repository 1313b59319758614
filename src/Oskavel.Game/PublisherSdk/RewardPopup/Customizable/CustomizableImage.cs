/*
 * Carries the image part of a layout record over to one picture, and leaves the picture alone when
 * the record has no such part.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Customizable;

/// <summary>A block that is a picture.</summary>
public sealed class CustomizableImage : CustomizableComponent
{
    public Image? TargetImage { get; init; }

    protected override void ApplyInternal(RCRiiBlockConfigDTO config)
    {
        if (TargetImage == null || config.image is not { } image)
            return;

        // A null in the record keeps the value that the picture has now.
        TargetImage.Color = image.tint_color ?? TargetImage.Color;
        TargetImage.KeepsAspect = image.preserve_aspect ?? TargetImage.KeepsAspect;
        RiiCustomizationUtils.ApplyImage(this, TargetImage, image.image_url, assignNullSprite: true);
    }
}
