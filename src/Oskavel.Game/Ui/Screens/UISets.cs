/*
 * Puts together the configuration of each skin. Classic and Contemporary pass what is their own to
 * Create, which adds the shared status bar, screens and popups and then asks each feature for its
 * share. Both take the list of features from the caller, so the same features can serve either
 * skin.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Features;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Screens;
using Oskavel.Game.Ui.Screens.Hud;
using Oskavel.Game.Ui.Screens.MainMenu;
using Oskavel.Game.Ui.Screens.Offers;
using Oskavel.Game.Ui.Screens.Results;
using Oskavel.Game.Ui.Screens.StartLevel;

namespace Oskavel.Game.Ui.Screens;

/// <summary>The skins: what each has of its own, the screens and popups that they share, and what each <see cref="Feature"/> adds.</summary>
internal static class UISets
{
    /// <summary>
    /// Popups listed here reach both skins through Create. The property builds a new list of
    /// templates on each read, so the skins do not share instances.
    /// </summary>
    private static IReadOnlyList<ITemplate<Popup>> SharedPopups =>
    [
        new UITemplate<PausePopup>(),
        new UITemplate<CreditsPopup>(),
        new UITemplate<ConfirmPopup>(),
        new UITemplate<HintPopup>(),
        new UITemplate<LevelEndAdsPopup>(),
        new UITemplate<TilesAddPopup>(),
        new UITemplate<LevelCompletePopup>(),
        new UITemplate<ResultPopup>(),
        new UITemplate<ResultFailPopup>(),
        new UITemplate<BiomeUnlockPopup>(),
    ];

    /// <summary>
    /// A null restyle means that this skin brings no change of its own to the theme.
    /// </summary>
    public static UISetConfiguration Classic(IReadOnlyList<Feature> features) => Create(
        UISetTypes.Classic,
        features,
        restyle: null,
        result: new UITemplate<LevelResultScreen>(),
        map: new UITemplate<MapWindow>(),
        popups: [new UITemplate<StartLevelPopupClassic>(), new UITemplate<SettingsPopupClassic>()]);

    /// <summary>
    /// Restyle is handed over as a method and not called here; whoever uses the configuration
    /// decides when it runs on a theme.
    /// </summary>
    public static UISetConfiguration Contemporary(IReadOnlyList<Feature> features) => Create(
        UISetTypes.Contemporary,
        features,
        ContemporaryLooks.Restyle,
        result: new UITemplate<LevelResultScreenContemporary>(),
        map: new UITemplate<MapWindowContemporary>(),
        popups: [new UITemplate<StartLevelPopupContemporary>(), new UITemplate<SettingsPopupContemporary>()]);

    /// <summary>
    /// What differs between skins comes in as a parameter, and the rest is fixed here. Lists keep a
    /// set order: popups of the skin, then shared ones, then those of the features in the order
    /// given. Features are told the skin for popups, HUD pieces and windows, but their unlock cards
    /// are the same for both. The given map window is tied to MainMenuStates.Map, ahead of the
    /// windows that features add.
    /// </summary>
    private static UISetConfiguration Create(
        UISetTypes skin,
        IReadOnlyList<Feature> features,
        Action<Theme>? restyle,
        ITemplate<ScreenBase> result,
        ITemplate<MainMenuWindow> map,
        IReadOnlyList<ITemplate<Popup>> popups) => new()
        {
            UISetType = skin,
            Restyle = restyle,
            StatusBarPrefab = new UITemplate<StatusBar>(),

            // The last screen lies over the others.
            ScreensPrefabs =
            [
                UICanvas.Template("Screens", new UITemplate<GameScreen>(), new UITemplate<SpectatorScreen>(), result, new UITemplate<MainMenuScreen>()),
            ],
            PopupPrefabs = [.. popups, .. SharedPopups, .. features.SelectMany(feature => feature.Popups(skin))],
            HudPieces = [NextLevelComponent.Piece, .. features.SelectMany(feature => feature.HudPieces(skin))],
            UnlockCards =
            [
                new UITemplate<CoverTypeUnlockStateUI>(), new UITemplate<BiomeUnlockStateUI>(), .. features.SelectMany(feature => feature.UnlockCards),
            ],
            WindowPrefabConfigs = [new(MainMenuStates.Map, map), .. features.SelectMany(feature => feature.Windows(skin))],
        };
}
