/*
 * Shows a countdown as a text and a shrinking line, and lets a layout restyle its parts. A timer
 * record settles the label code and the pattern in ApplyInternal; each SetRemainingTime then
 * builds the text from them through FormatTimerText. ExportConfig describes the timer as a record.
 */
using System.Globalization;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;
using static Oskavel.Game.PublisherSdk.RewardPopup.Customizable.RiiCustomizationUtils;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Customizable;

/// <summary>A block that shows the seconds that are left, and a line that runs empty with them.</summary>
public sealed class CustomizableTimer : CustomizableComponent
{
    /// <summary>
    /// This and the pattern stay empty until a timer record arrives; until then the seconds are
    /// shown alone.
    /// </summary>
    private string _localizationCode = "";
    private string _textPattern = "";

    public Label? TargetText { get; init; }
    public Image? TargetBackground { get; init; }
    public Image? TargetLine { get; init; }
    public Image? TargetBorder { get; init; }

    /// <summary>This and <see cref="TextPattern"/> are the defaults for what a timer record leaves empty.</summary>
    public string LocalizationCode { get; init; } = "";

    public string TextPattern { get; init; } = "{0} {1}";

    /// <summary>Both in seconds. Without a duration the line stays as it is.</summary>
    public void SetRemainingTime(float remainingTime, float duration = 0)
    {
        // Rounded up, so 4.2 shows as 5, and 0 appears only when the time has run out.
        TargetText?.Text = FormatTimerText(((int)MathF.Ceiling(remainingTime)).ToString(CultureInfo.InvariantCulture));
        // With 3 of 12 seconds left the line is filled to 0.25. The quotient isn't clamped here.
        if (duration > 0)
            TargetLine?.Fill = remainingTime / duration;
    }

    public RCRiiTimerConfigDTO ExportConfig()
    {
        // Code and pattern are the authored ones, not those of the layout in use, while the
        // colours are read from the parts as they look now. The text is left out, as it changes
        // with the seconds.
        return new RCRiiTimerConfigDTO
        {
            localization_code = LocalizationCode,
            text_pattern = TextPattern,
            text_color = TargetText?.Color,
            background_color = TargetBackground?.Color,
            line_color = TargetLine?.Color,
            border_color = TargetBorder?.Color,
            textElement = ExportElement(TargetText, null, ExportText(TargetText, null, includeText: false, "")),
            backgroundElement = Export(TargetBackground),
            lineElement = Export(TargetLine),
            borderElement = Export(TargetBorder),
        };

        static RCRiiButtonElementConfigDTO? Export(Image? image) => ExportElement(image, new RCRiiBackgroundConfigDTO { color = image?.Color });
    }

    protected override void ApplyInternal(RCRiiBlockConfigDTO config)
    {
        if (config.timer is not { } timer)
            return;

        // An empty value goes back to the authored default, not to what an earlier record gave.
        _localizationCode = string.IsNullOrEmpty(timer.localization_code) ? LocalizationCode : timer.localization_code;
        _textPattern = string.IsNullOrEmpty(timer.text_pattern) ? TextPattern : timer.text_pattern;
        if (TargetText != null)
        {
            TargetText.Color = timer.text_color ?? TargetText.Color;
            ApplyFrame(TargetText, timer.textElement?.is_enabled, timer.textElement?.transform, null);
            // Comes after text_color, so what this style sets has the last word.
            ApplyTextStyle(TargetText, TargetText.Get<OutlineEffect>(), timer.textElement?.text);
        }

        ApplyPart(TargetBackground, timer.background_color, timer.backgroundElement);
        ApplyPart(TargetLine, timer.line_color, timer.lineElement);
        ApplyPart(TargetBorder, timer.border_color, timer.borderElement);
    }

    /// <summary>
    /// A null colour keeps the present one; the element is applied on top.
    /// </summary>
    private static void ApplyPart(Image? image, Color? color, RCRiiButtonElementConfigDTO? element)
    {
        image?.Color = color ?? image.Color;
        ApplyImageElement(image, element);
    }

    private string FormatTimerText(string seconds)
    {
        string label = _localizationCode.Length > 0 ? Quendle.getLocalizedString(_localizationCode) : "";
        try
        {
            // The label is {0} and the seconds are {1}: "{0} {1}" with "Ends in" and 5 gives "Ends
            // in 5". A pattern that asks for {2} throws and ends in the catch.
            if (_textPattern.Length > 0)
                return string.Format(CultureInfo.InvariantCulture, _textPattern, label, seconds);
        }
        catch (FormatException error)
        {
            QuendleDebug.LogError($"[CustomizableTimer] Invalid text_pattern '{_textPattern}': {error.Message}");

            // Dropped, so that it isn't logged in every frame.
            _textPattern = "";
        }

        // Also serves after a bad pattern, until the next timer record sets the pattern again.
        return label.Length > 0 ? $"{label} {seconds}" : seconds;
    }
}
