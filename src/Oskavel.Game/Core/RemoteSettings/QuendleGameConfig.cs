using Newtonsoft.Json;
using Oskavel.Engine.App;

namespace Oskavel.Game.Core.RemoteSettings;

/// <summary>
/// Every value of the game that can be tuned from outside, by its key; what the settings leave out keeps the value that stands
/// here. Get the record again at each read (<see cref="QuendleExt.GetQuendleGameConfig"/>): the settings may have arrived
/// since. Texts that hold JSON are parsed by their readers.
/// </summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public partial class QuendleGameConfig
{
    [JsonIgnore] public bool IsQuenPayEnabled => is_quen_pay_enabled == 1;
    [JsonIgnore] public bool IsQuenPayButtonsEnabledInStoreItems => is_quen_pay_buttons_enabled_in_store_items == 1;
    [JsonIgnore] public bool IsQuenPayButtonsEnabledInStorePacks => is_quen_pay_buttons_enabled_in_store_packs == 1;
    [JsonIgnore] public bool IsQuenPayButtonsEnabledInOffersPopups => is_quen_pay_buttons_enabled_in_offer_popups == 1;
    [JsonIgnore] public bool ShowQuenPayBadge => show_quen_pay_badge == 1;
    [JsonIgnore] public bool IsSuperTileSelectionWeightsEnabled => game_feature_supertiles_selection_weights_enabled == 1;

    /// <summary>Whether the web payment may be offered at a place of the game.</summary>
    public bool IsAvailableSource(string? source)
    {
        if (string.IsNullOrEmpty(source))
        {
            Log.Info("Source is null or empty");
            return false;
        }

        return RemoteRecords.Read<Dictionary<string, bool>>(quen_pay_available_sources)?.GetValueOrDefault(source) == true;
    }
}
