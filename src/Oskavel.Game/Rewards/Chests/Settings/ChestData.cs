using Newtonsoft.Json;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Rewards.Chests.Settings;

/// <summary>A chest: the presets of which one is drawn when it is opened.</summary>
public sealed class ChestData
{
    public string Key { get; init; } = "";

    public IReadOnlyList<PresetEntry> Presets { get; init; } = [];

    [JsonIgnore]
    public long TotalWeight => Presets.Sum(entry => (long)entry.Weight);

    /// <summary>Draws by weight, and returns the first entry with the drawn key. Null when the weights add up to less than 1.</summary>
    public PresetEntry? GetPresetEntryByWeight()
    {
        if (TotalWeight is < 1 or > int.MaxValue)
            return null;

        int roll = GlobalRandom.Range(0, (int)TotalWeight);
        long sum = 0;
        string key = Presets.First(entry => (sum += entry.Weight) > roll).Key;
        return Presets.First(entry => entry.Key == key);
    }
}
