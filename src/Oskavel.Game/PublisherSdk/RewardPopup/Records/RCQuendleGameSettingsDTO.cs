using Newtonsoft.Json;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.PublisherSdk.RewardPopup.Records;

/// <summary>The game's remote settings, with the one key among them that the SDK reads itself.</summary>
public sealed class RCQuendleGameSettingsDTO : QuendleGameConfig
{
    private const string LayoutKey = "rii_config_ui";

    [JsonProperty(LayoutKey)]
    private string? _riiConfigUi = "";

    /// <summary>Parsed at every read. An unreadable layout is logged and gives the defaults.</summary>
    [JsonIgnore]
    public RCRiiUiConfigDTO RiiUiConfig => Json.ReadOrDefault<RCRiiUiConfigDTO>(_riiConfigUi, LayoutKey) ?? new RCRiiUiConfigDTO();

    /// <summary>The same object if it is of this type, otherwise a copy without a layout.</summary>
    public static RCQuendleGameSettingsDTO From(QuendleGameConfig? config) => config switch
    {
        RCQuendleGameSettingsDTO settings => settings,
        null => new RCQuendleGameSettingsDTO(),
        _ => Json.Read<RCQuendleGameSettingsDTO>(Json.Write(config))!,
    };
}
