using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Ui.Framework;

/// <summary>
/// Which skin the interface has, and what belongs to it. Callers read it at each use, because the remote setting may come late.
/// </summary>
public sealed class UIManagerConfig : ManagerConfigBase
{
    [JsonProperty("DefaultUiSetType")]
    private readonly UISetTypes _defaultUiSetType = UISetTypes.Classic;

    /// <summary>The skins, Classic first. The scene sets them, because their templates are code.</summary>
    [JsonIgnore]
    public IReadOnlyList<UISetConfiguration> SetConfigurations { get; set; } = [];

    public IReadOnlyList<ITemplate<Popup>> PopupPrefabs => GetUISetConfiguration().PopupPrefabs;

    public IReadOnlyList<ITemplate<UICanvas>> ScreensPrefabs => GetUISetConfiguration().ScreensPrefabs;

    /// <summary>The current skin; Classic for an invalid remote number.</summary>
    public UISetTypes GetUISetType()
    {
        if (!QuendleExt.IsQuendleEnabled)
            return _defaultUiSetType;
        var remote = (UISetTypes)QuendleExt.GetQuendleGameConfig().game_ui_set_type;
        return Enum.IsDefined(remote) ? remote : UISetTypes.Classic;
    }

    /// <summary>Classic, which comes first, stands in for a skin that has no templates.</summary>
    public UISetConfiguration GetUISetConfiguration()
    {
        UISetTypes type = GetUISetType();
        return SetConfigurations.FirstOrDefault(set => set.UISetType == type) ?? SetConfigurations[0];
    }

    public ITemplate<UIElementBase> GetStatusBar() => GetUISetConfiguration().StatusBarPrefab;

    /// <summary>Null when the skin has no window for the state.</summary>
    public ITemplate<Component>? GetWindowPrefab(MainMenuStates windowType) =>
        GetUISetConfiguration().WindowPrefabConfigs.FirstOrDefault(window => window.WindowType == windowType)?.WindowPrefab;
}
