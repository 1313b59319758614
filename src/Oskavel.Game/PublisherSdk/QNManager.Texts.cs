/*
 * Passes the SDK's text and language requests to one QuendleTexts instance, which holds the
 * current language for this manager.
 */
namespace Oskavel.Game.PublisherSdk;

public sealed partial class QNManager
{
    private readonly QuendleTexts _texts = new();

    public bool HasLocalizedMessage(string key) => _texts.Has(key);

    public string GetLocalizedString(string key, string? val1, string? val2, string? val3, string? val4, string? val5) =>
        _texts.Get(key, val1, val2, val3, val4, val5);

    public QuendleLanguage GetCurrentQuendleLanguage() => _texts.Language;

    public void ChangeLanguage(QuendleLanguage language, Action<bool>? onLanguageChanged)
    {
        bool isChanged = _texts.Change(language);
        onLanguageChanged?.Invoke(isChanged);
    }

    /// <summary>
    /// Only stores the choice in the preferences; _texts keeps its language, unlike in
    /// ChangeLanguage.
    /// </summary>
    public bool OverrideSystemLanguage(QuendleLanguage language) => QuendleTexts.Override(language);
}
