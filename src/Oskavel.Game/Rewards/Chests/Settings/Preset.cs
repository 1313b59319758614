using Newtonsoft.Json;
using Oskavel.Game.Rewards.Chests.Items;

namespace Oskavel.Game.Rewards.Chests.Settings;

/// <summary>Rewards that come together: its own items, then those of the presets that it links.</summary>
public sealed class Preset
{
    public string Key { get; init; } = "";

    public IReadOnlyList<string> LinkedPresets { get; init; } = [];

    /// <summary>An authored item that can't be read may be null.</summary>
    [JsonProperty(ItemConverterType = typeof(ItemDataSerializationConverter))]
    public IReadOnlyList<ItemDataBase?> Items { get; init; } = [];
}
