/*
 * Assembles the configuration of one skin from fixed templates and from what the given features
 * contribute. Create asks each feature for popups, HUD pieces and windows, and joins the answers
 * in the order of the feature list. Screens come from the fixed list alone.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Features;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Screens;
using Oskavel.Game.Ui.Screens.MainMenu;
using Oskavel.Game.Ui.Screens.Offers;
using Oskavel.Game.Ui.Screens.StartLevel;

namespace Oskavel.Game.Ui.Screens;

/// <summary>The Classic skin: the screens and popups that every game needs, and what each <see cref="Feature"/> adds to them.</summary>
internal static class ClassicUISet
{
    /// <summary>
    /// Labels the configuration and is also passed to each feature, so both have to name the same
    /// skin.
    /// </summary>
    private const UISetTypes Skin = UISetTypes.Classic;

    /// <summary>The last one lies over the others.</summary>
    private static IReadOnlyList<ITemplate<ScreenBase>> Screens =>
    [
        new UITemplate<GameScreen>(),
        new UITemplate<SpectatorScreen>(),
        new UITemplate<LevelResultScreen>(),
        new UITemplate<MainMenuScreen>(),
    ];

    /// <summary>
    /// Builds new templates at each read. Create puts the features' popups after these.
    /// </summary>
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
        new UITemplate<LevelCompletePopup>(),
        new UITemplate<BiomeUnlockPopup>(),
    ];

    /// <summary>
    /// With no features the result still has its popups and the map window, but no HUD pieces.
    /// ScreensPrefabs holds one canvas template that wraps the whole list of screens.
    /// </summary>
    public static UISetConfiguration Create(IReadOnlyList<Feature> features) => new()
    {
        UISetType = Skin,
        StatusBarPrefab = new UITemplate<StatusBar>(),
        ScreensPrefabs = [UICanvas.Template("Screens", Screens)],
        PopupPrefabs = [.. Popups, .. features.SelectMany(feature => feature.Popups(Skin))],
        HudPieces = [.. features.SelectMany(feature => feature.HudPieces(Skin))],
        WindowPrefabConfigs =
        [
            new(MainMenuStates.Map, new UITemplate<MapWindow>()),
            .. features.SelectMany(feature => feature.Windows(Skin)),
        ],
    };
}
