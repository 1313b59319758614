using Oskavel.Game.Levels;

namespace Oskavel.Game.Ui.Screens.MainMenu;

/// <summary>How the tab of each window of the main menu looks.</summary>
public sealed class NavigationPanelConfig
{
    public IReadOnlyList<ScreenConfig> ScreenConfigs { get; set; } = [];

    public ScreenConfig? GetScreenConfig(MainMenuStates screenType) => ScreenConfigs.FirstOrDefault(config => config.ScreenType == screenType);

    public sealed class ScreenConfig
    {
        public MainMenuStates ScreenType { get; set; }

        /// <summary>The name of its icon.</summary>
        public string ScreenIcon { get; set; } = "";

        public string NameLocalizationKey { get; set; } = "";
    }
}
