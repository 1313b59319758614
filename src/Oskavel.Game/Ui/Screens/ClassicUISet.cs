using Oskavel.Engine.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Screens;

namespace Oskavel.Game.Ui.Screens;

/// <summary>All that the Classic skin shows. A new popup or screen gets its line here.</summary>
internal static class ClassicUISet
{
    /// <summary>The last one lies over the others.</summary>
    private static IReadOnlyList<ITemplate<ScreenBase>> Screens => [];

    private static IReadOnlyList<ITemplate<Popup>> Popups =>
    [
        new UITemplate<PausePopup>(),
        new UITemplate<SettingsPopupClassic>(),
    ];

    public static UISetConfiguration Create() => new()
    {
        UISetType = UISetTypes.Classic,
        StatusBarPrefab = new UITemplate<StatusBar>(),
        ScreensPrefabs = [UICanvas.Template("Screens", Screens)],
        PopupPrefabs = Popups,
    };
}
