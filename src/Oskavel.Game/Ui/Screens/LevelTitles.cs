/*
 * Gives a level its title from its type and, for main levels, its zero-based id: id 4 is shown as
 * 5, and an unlisted type gives an empty string.
 */
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Ui.Screens;

internal static class LevelTitles
{
    /// <summary>Only main levels are called by their number.</summary>
    public static string Of(LevelTypes levelType, int id) => levelType switch
    {
        LevelTypes.Main => $"{Localization.LocalizeCode("level").Trim()} {id + 1}",
        LevelTypes.Extra => Localization.LocalizeCode("level_hard"),
        LevelTypes.Endless => "Endless",
        LevelTypes.Bonus => "Bonus",
        LevelTypes.Predefined => Localization.LocalizeCode("level_predefined"),
        _ => "",
    };
}
