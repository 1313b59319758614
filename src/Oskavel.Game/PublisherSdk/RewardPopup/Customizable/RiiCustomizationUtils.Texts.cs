using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text.RegularExpressions;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Customizable;

// A pattern is a text with placeholders: "{amount}", "{localization}", "{duration}" with "_s", "_m" or "_h", and "{$code}".
public static partial class RiiCustomizationUtils
{
    [GeneratedRegex(@"\{\$([^}]+)\}")]
    private static partial Regex LocalizationPlaceholder { get; }

    public static string GetLocalizedStringOrDefault(string? localizationCode, string defaultText)
    {
        if (string.IsNullOrEmpty(localizationCode))
            return defaultText;

        string text = Quendle.getLocalizedString(localizationCode);
        return text.Length == 0 || text == localizationCode ? defaultText : text;
    }

    /// <summary>The pattern for the reward's type, else the record's general one; empty when the record has neither.</summary>
    public static string GetRewardTextPattern(RCRiiRewardItemDTO? reward, RCRiiTextConfigDTO? textConfig)
    {
        if (reward == null || textConfig == null)
            return "";

        return textConfig.patterns?.Find(entry => entry.type == reward.RewardType) is { } own
            && GetLocalizedStringOrDefault(own.localization_code, own.text_pattern) is { Length: > 0 } pattern
                ? pattern
                : GetLocalizedStringOrDefault(textConfig.localization_code, textConfig.text_pattern);
    }

    /// <param name="defaultTextConfig">Used where the first record has no pattern for the reward.</param>
    public static string FormatRewardText(RCRiiRewardItemDTO? reward, RCRiiTextConfigDTO? textConfig, RCRiiTextConfigDTO? defaultTextConfig = null) =>
        FormatRewardText(
            reward, GetRewardTextPattern(reward, textConfig) is { Length: > 0 } pattern ? pattern : GetRewardTextPattern(reward, defaultTextConfig));

    /// <summary>An empty pattern gives the reward's description, or its amount when it has no description.</summary>
    public static string FormatRewardText(RCRiiRewardItemDTO? reward, string? textPattern)
    {
        if (reward == null)
            return "";

        string amount = reward.amount.ToString(CultureInfo.InvariantCulture);
        string localized = string.IsNullOrEmpty(reward.localization_code)
            ? ""
            : ApplyPatternLocalizations(Quendle.getLocalizedString(reward.localization_code));
        if (string.IsNullOrEmpty(textPattern))
            return localized.Length > 0 ? localized : amount;

        return ApplyPatternLocalizations(
            ApplyRewardPlaceholders(ApplyPatternLocalizations(textPattern), amount, localized, Duration(1), Duration(60), Duration(3600)));

        string Duration(int unit) => reward.duration > 0 ? (reward.duration / unit).ToString(CultureInfo.InvariantCulture) : "";
    }

    /// <summary>Replaces every "{$code}" by the code's text, or by the code when it has no text.</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? ApplyPatternLocalizations(string? text) => string.IsNullOrEmpty(text)
        ? text
        : LocalizationPlaceholder.Replace(text, static match => GetLocalizedStringOrDefault(match.Groups[1].Value, match.Groups[1].Value));

    public static string ApplyRewardPlaceholders(
        string text, string amount, string localizedText, string durationSeconds, string durationMinutes, string durationHours) => text
        .Replace("{amount}", amount)
        .Replace("{localization}", localizedText)
        .Replace("{duration}", durationSeconds)
        .Replace("{duration_s}", durationSeconds)
        .Replace("{duration_m}", durationMinutes)
        .Replace("{duration_h}", durationHours);
}
