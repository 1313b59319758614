using System.Globalization;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Core.Texts;

/// <summary>
/// Every text that players read, by its code. The publisher's texts come first, then the game's own table. A missing text is
/// marked on the screen: the code between at-signs, or between asterisks where there is no table.
/// </summary>
public static class Localization
{
    public static string LocalizeCode(string localizationCode)
    {
        string code = localizationCode.Trim();
        if (QuendleExt.IsQuendleEnabled && QuendleExt.HasLocalizationKey(code))
            return QuendleExt.GetLocalization(code);

        return FindManager()?.GetLocalization(code) ?? $"*{code}*";
    }

    public static bool HasCode(string code) =>
        (QuendleExt.IsQuendleEnabled && QuendleExt.HasLocalizationKey(code)) || FindManager()?.HasCode(code) == true;

    public static string LocalizeCode(string localizationCode, string p1) => Format(localizationCode, p1);

    public static string LocalizeCode(string localizationCode, string p1, string p2) => Format(localizationCode, p1, p2);

    public static string LocalizeCode(string localizationCode, string p1, string p2, string p3) =>
        Format(localizationCode, p1, p2, p3);

    /// <summary>For a caller whose number of arguments varies.</summary>
    public static string Format(string localizationCode, params object[] arguments)
    {
        try
        {
            return string.Format(CultureInfo.InvariantCulture, LocalizeCode(localizationCode), arguments);
        }
        catch (FormatException error)
        {
            GameDebug.LogError($"can't localize: {error.Message}");
            return localizationCode;
        }
    }

    private static LocalizationManager? FindManager()
    {
        State state = Runtime.Current.Static<State>();
        return state.Manager = state.Manager.OrNone() ?? Runtime.Current.World.Find<LocalizationManager>();
    }

    private sealed class State
    {
        public LocalizationManager? Manager;
    }
}
