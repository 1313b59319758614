/*
 * Opens a chest or a single preset on request, and describes a preset in DebugInfo. Both public
 * methods hand DevOpen a way to get the preset; it grants the content and then shows the popup for
 * it.
 */
using Oskavel.Engine.Streams;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Rewards.Chests.Settings;

namespace Oskavel.Game.Rewards.Chests;

/// <summary>Openings from the developer menu. They ask no strategy, are not counted and raise no event.</summary>
public sealed partial class ChestManager
{
    private readonly ReactiveValue<string> _debugInfo = new("");

    /// <summary>Which preset was drawn last, and at what chance.</summary>
    public ReadOnlyReactiveValue<string> DebugInfo => _debugInfo;

    public void DevOpenByChestKey(string chestKey, ChestPlacement placement) =>
        TaskUtils.AvoidUnobserved(DevOpen(() => Config.GetExpandedPresetFromChest(chestKey), chestKey, placement));

    public void DevOpenByPresetKey(string presetKey, ChestPlacement placement) =>
        TaskUtils.AvoidUnobserved(DevOpen(() => Config.GetExpandedPresetFromBase(presetKey), chestKey: null, placement));

    /// <summary>
    /// The preset is looked up inside the task, so a key that fails there faults the task and
    /// doesn't throw into the caller.
    /// </summary>
    private async Task DevOpen(Func<Preset> getPreset, string? chestKey, ChestPlacement placement) =>
        await Show(new ChestPopUpData(placement, Grant(getPreset(), chestKey, placement)));

    private void DevMenuLog(Preset preset, string? chestKey)
    {
        // A preset opened by itself has no pool to list and no weight to compare.
        if (string.IsNullOrEmpty(chestKey))
        {
            _debugInfo.Value = $"[Chest:PRESET] Logging preset without chest context.\nPreset: {preset.Key}\n";
            return;
        }

        ChestData chest = Config.GetChest(chestKey);
        IEnumerable<string> pool = chest.Presets.Select(entry =>
            $"- {entry.Key} (Weight: {entry.Weight}, Chance: {(double)entry.Weight / chest.TotalWeight:P1})");
        // The preset must be one of the chest's own, or First throws. A weight of 1 in a total of
        // 4 is listed as 25 percent.
        int weight = chest.Presets.First(entry => entry.Key == preset.Key).Weight;
        _debugInfo.Value = $"[Chest:PRESET] Chest '{chestKey}' preset pool:\n{string.Join('\n', pool)}\n\n"
            + $"[Chest:PRESET] Selected preset: {preset.Key} (Weight: {weight})\n";
    }
}
