using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Chests.Items;

namespace Oskavel.Game.Rewards.Chests.Settings;

/// <summary>
/// The chests, what is in them and where they are given. The properties are the authored values. The getters return the remote
/// values where there are readable ones, and read them once in a run.
/// </summary>
public sealed class ChestManagerConfig : ToggleManagerConfigBase
{
    private IReadOnlyList<ChestData>? _chestsCached;
    private IReadOnlyList<Preset>? _presetsCached;
    private ChestPlacementConfig? _chestPlacementCached;
    private ChestCompensationConfig? _chestCompensationCached;

    public IReadOnlyList<ChestData> Chests { get; set; } = [];

    public IReadOnlyList<Preset> Presets { get; set; } = [];

    public ChestPlacementConfig PlacementConfig { get; set; } = new();

    public ChestCompensationConfig CompensationConfig { get; set; } = new();

    public IReadOnlyList<ChestData> GetChests() => _chestsCached ??=
        RemoteRecords.ReadFilled<ChestData>(Remote?.chests_configs) ?? Chests;

    public IReadOnlyList<Preset> GetPresets() => _presetsCached ??=
        RemoteRecords.ReadFilled<Preset>(Remote?.presets_configs) ?? Presets;

    public ChestPlacementConfig GetPlacementConfig() => _chestPlacementCached ??=
        RemoteRecords.Read<ChestPlacementConfig>(Remote?.chests_placement_config) ?? PlacementConfig;

    public ChestCompensationConfig GetCompensationConfig() => _chestCompensationCached ??=
        RemoteRecords.Read<ChestCompensationConfig>(Remote?.chests_compensation_config)
        ?? CompensationConfig;

    /// <exception cref="ArgumentException">No chest has the key.</exception>
    public ChestData GetChest(string key) =>
        GetChests().FirstOrDefault(chest => chest.Key == key) ?? throw new ArgumentException($"Chest with {key} is not valid.");

    /// <summary>Draws one of the chest's presets.</summary>
    /// <param name="isWanted">Asked about each expanded preset. The others are drawn only if none is wanted.</param>
    /// <exception cref="ArgumentException">The chest or the drawn preset does not exist, or nothing can be drawn.</exception>
    public Preset GetPresetFromChest(string chestKey, Func<Preset, bool>? isWanted = null)
    {
        PresetEntry entry = GetDrawablePart(chestKey, isWanted).GetPresetEntryByWeight()
            ?? throw new ArgumentException($"PresetEntry for chest {chestKey} is not valid.");
        return FindPreset(entry.Key) ?? throw new ArgumentException($"Preset with {entry.Key} is not valid.");
    }

    /// <summary>The chest with those of its presets that can be drawn: the wanted ones, or all if none is wanted.</summary>
    /// <exception cref="ArgumentException">No chest has the key.</exception>
    public ChestData GetDrawablePart(string chestKey, Func<Preset, bool>? isWanted = null)
    {
        ChestData chest = GetChest(chestKey);
        if (isWanted == null)
            return chest;

        var part = new ChestData
        {
            Key = chest.Key,
            Presets = [.. chest.Presets.Where(entry => FindPreset(entry.Key) is { } preset && isWanted(FlattenPreset(preset)))],
        };
        return part.TotalWeight >= 1 ? part : chest;
    }

    /// <inheritdoc cref="GetPresetFromChest"/>
    public Preset GetExpandedPresetFromChest(string chestKey, Func<Preset, bool>? isWanted = null) =>
        FlattenPreset(GetPresetFromChest(chestKey, isWanted));

    /// <exception cref="ArgumentException">No preset has the key.</exception>
    public Preset GetExpandedPresetFromBase(string presetKey) =>
        FlattenPreset(FindPreset(presetKey) ?? throw new ArgumentException($"Preset with key '{presetKey}' not found."));

    /// <summary>A copy that holds the items of its links. A link that is missing or leads in a circle is logged and left out.</summary>
    public Preset FlattenPreset(Preset preset) => new() { Key = preset.Key, Items = FlatRewardItems(preset, parents: []) };

    public bool IsChestExistOnLevel(LevelTypes levelType, int levelId) => GetPlacementConfig().LevelChests
        .Any(entry => entry.LevelType == levelType && entry.LevelPlacements.Any(level => level.LevelNumber == levelId));

    /// <summary>Whether every preset that can be drawn from the chest exists, so that opening it won't fail.</summary>
    public bool CanDrawFrom(string chestKey) =>
        GetChests().FirstOrDefault(chest => chest.Key == chestKey) is { TotalWeight: >= 1 and <= int.MaxValue } found
        && found.Presets.All(entry => entry.Weight <= 0 || FindPreset(entry.Key) != null);

    private Preset? FindPreset(string key) => GetPresets().FirstOrDefault(preset => preset.Key == key);

    private List<ItemDataBase?> FlatRewardItems(Preset preset, Preset[] parents)
    {
        List<ItemDataBase?> items = [.. preset.Items];
        Preset[] chain = [preset, .. parents];
        foreach (string key in preset.LinkedPresets)
        {
            if (FindPreset(key) is not { } linked)
                Log.Error($"Preset {key} not found!");
            else if (chain.Contains(linked))
                Log.Error($"Cross reference between presets {preset.Key} and {key}!");
            else
                items.AddRange(FlatRewardItems(linked, chain));
        }

        return items;
    }
}
