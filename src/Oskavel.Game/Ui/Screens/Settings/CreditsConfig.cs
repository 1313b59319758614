using Newtonsoft.Json;
using Oskavel.Engine.App;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.Ui.Screens.Settings;

[JsonObject(MemberSerialization.OptIn)]
public sealed class CreditsConfig
{
    [JsonProperty("CreditsData")]
    private readonly CreditsData _creditsData = new();

    [JsonProperty]
    public string TittleKey { get; private set; } = "credits";

    /// <summary>The remote ones when they can be read, else the authored ones.</summary>
    public CreditsData GetCreditsData() => RemoteRecords.Read<CreditsData>(QuendleExt.Remote?.credits_data) ?? _creditsData;

    /// <summary>Logs the authored credits in the form that the remote setting takes.</summary>
    public void LogJsonData() => Log.Info(Json.Write(_creditsData));
}
