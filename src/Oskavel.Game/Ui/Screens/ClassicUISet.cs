using Oskavel.Engine.Scenes;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Screens;
using Oskavel.Game.Ui.Screens.Lands;
using Oskavel.Game.Ui.Screens.MainMenu;
using Oskavel.Game.Ui.Screens.Offers;
using Oskavel.Game.Ui.Screens.StartLevel;

namespace Oskavel.Game.Ui.Screens;

/// <summary>All that the Classic skin shows. A new popup or screen gets its line here.</summary>
internal static class ClassicUISet
{
    /// <summary>The last one lies over the others.</summary>
    private static IReadOnlyList<ITemplate<ScreenBase>> Screens =>
    [
        new UITemplate<GameScreen>(),
        new UITemplate<SpectatorScreen>(),
        new UITemplate<LevelResultScreen>(),
        new UITemplate<MainMenuScreen>(),
    ];

    private static IReadOnlyList<ITemplate<Popup>> Popups =>
    [
        new UITemplate<StartLevelPopupClassic>(),
        new UITemplate<PausePopup>(),
        new UITemplate<SettingsPopupClassic>(),
        new UITemplate<CreditsPopup>(),
        new UITemplate<ConfirmPopup>(),
        new UITemplate<HintPopup>(),
        new UITemplate<LevelEndAdsPopup>(),
        new UITemplate<TilesAddPopup>(),
        new UITemplate<RegionUnlockForAdsPopup>(),
        new UITemplate<RegionUnlockConfirmPopup>(),
        new UITemplate<KeysForAdsPopup>(),
        new UITemplate<LevelCompletePopup>(),
        new UITemplate<AddSoftPopup>(),
        new UITemplate<NotEnoughSoftPopup>(),
        new UITemplate<BiomeUnlockPopup>(),
    ];

    public static UISetConfiguration Create() => new()
    {
        UISetType = UISetTypes.Classic,
        StatusBarPrefab = new UITemplate<StatusBar>(),
        ScreensPrefabs = [UICanvas.Template("Screens", Screens)],
        PopupPrefabs = Popups,
        WindowPrefabConfigs =
        [
            new(MainMenuStates.Map, new UITemplate<MapWindow>()),
            new(MainMenuStates.Endless, new UITemplate<LocationsWindow>()),
        ],
    };
}
