using Newtonsoft.Json;
using Oskavel.Game.Core;

namespace Oskavel.Game.Ui.Framework;

public sealed class UIManagerConfig : ManagerConfigBase
{
    [JsonProperty("DefaultUiSetType")]
    private readonly UISetTypes _defaultUiSetType = UISetTypes.Classic;

    /// <summary>The skin that holds now.</summary>
    public UISetTypes GetUISetType() => QuendleExt.IsQuendleEnabled
        ? (UISetTypes)QuendleExt.GetQuendleGameConfig().game_ui_set_type
        : _defaultUiSetType;
}
