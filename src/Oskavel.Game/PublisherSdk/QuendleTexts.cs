using System.Globalization;
using Oskavel.Engine.App;

namespace Oskavel.Game.PublisherSdk;

/// <summary>The SDK's own texts: a content file for each language that there is.</summary>
internal sealed class QuendleTexts
{
    private const string LanguageKey = "QuendleLanguage";

    private Dictionary<string, string>? _texts;

    /// <summary>The language that was chosen in place of the system's, if any.</summary>
    public static QuendleLanguage? StoredLanguage => Runtime.Current.Preferences.Has(LanguageKey)
        ? (QuendleLanguage)Runtime.Current.Preferences.GetInt(LanguageKey)
        : null;

    public QuendleLanguage Language { get; private set; } = QuendleLanguage.English;

    private Dictionary<string, string> Texts =>
        _texts ??= Runtime.Current.Content.ReadJson<Dictionary<string, string>>(FileOf(Language)) ?? [];

    public bool Has(string key) => Texts.ContainsKey(key);

    /// <summary>The text of a key with its placeholders filled; the key itself when there is no text.</summary>
    public string Get(string key, params string?[] values) => !Texts.TryGetValue(key, out string? text)
        ? key
        : values.All(value => value == null) ? text : string.Format(CultureInfo.InvariantCulture, text, values);

    /// <summary>Changes to a language that there are texts in; false for any other.</summary>
    public bool Change(QuendleLanguage language)
    {
        if (!Exists(language))
            return false;

        Language = language;
        _texts = null;
        return true;
    }

    /// <summary>Stores the language for later starts.</summary>
    public static bool Override(QuendleLanguage language)
    {
        if (!Exists(language))
            return false;

        Runtime.Current.Preferences.SetInt(LanguageKey, (int)language);
        return true;
    }

    private static bool Exists(QuendleLanguage language) => Runtime.Current.Content.Exists(FileOf(language));

    private static string FileOf(QuendleLanguage language) => $"texts/publisher/{language}.json";
}
