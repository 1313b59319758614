using Oskavel.Engine.Scenes;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens;

namespace Oskavel.Game.Ui.Framework;

/// <summary>All that the Classic skin shows. A new popup or screen gets its line here.</summary>
internal static class ClassicUISet
{
    public static UISetConfiguration Create() => new()
    {
        UISetType = UISetTypes.Classic,
        StatusBarPrefab = new UITemplate<StatusBar>(),
        PopupPrefabs = Popups,
        ScreensPrefabs = [],
    };

    private static IReadOnlyList<ITemplate<Popup>> Popups =>
    [
        new UITemplate<PausePopup>(),
        new UITemplate<SettingsPopupClassic>(),
    ];
}
