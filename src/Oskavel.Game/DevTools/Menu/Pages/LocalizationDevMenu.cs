/*
 * Offers a fixed list of languages and applies the chosen one through the publisher's SDK.
 * ChangeLanguage is static and needs no menu, so other code can call it as well.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.PublisherSdk;
using static Oskavel.Game.PublisherSdk.QuendleLanguage;

namespace Oskavel.Game.DevTools.Menu.Pages;

/// <summary>Changes the language of the texts.</summary>
public sealed class LocalizationDevMenu : DevMenuContent
{
    private static readonly QuendleLanguage[] SelectableLanguages =
        [English, Russian, German, French, Spanish, Italian, Portuguese, Japanese, Chinese, Korean, Arabic, Hindi, Ukrainian];

    public static void ChangeLanguage(QuendleLanguage targetLang)
    {
        Log.Info($"Change language to: {targetLang}");
        Quendle.overrideSystemLanguage(targetLang);
        Quendle.changeLanguage(targetLang);
        // The texts are refreshed after the SDK has switched, so that those already in the world
        // pick up the new language.
        foreach (Localize text in Runtime.Current.World.FindAll<Localize>())
            text.UpdateText();
    }

    public override void AddContent() => _devMenu.CreateChoice("Language", SelectableLanguages, Quendle.getCurrentLanguage(), language =>
    {
        ChangeLanguage(language);
        // Asking the SDK again shows whether it took the language; if it reports another one, the
        // user is told.
        if (Quendle.getCurrentLanguage() != language)
            _devMenu.ShowMessage($"There are no texts in {language}.");
    }, "Localization");
}
