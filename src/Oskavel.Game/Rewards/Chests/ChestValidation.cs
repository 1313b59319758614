/*
 * Looks for mistakes in the chest configuration and reports each as an error text. Run turns the
 * texts of FindFaults into results; an empty list means that nothing was found. Links between
 * chests and presets are resolved by key through FindPreset, and cycles are found by
 * ReachesItself.
 */
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.SuperTiles.Settings;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Rewards.Chests.Items;
using Oskavel.Game.Rewards.Chests.Settings;

namespace Oskavel.Game.Rewards.Chests;

/// <summary>Checks that all that the authored chests and presets name exists, and that no preset links to itself. Remote ones are not read.</summary>
public sealed class ChestValidation() : ValidationBase("Chests")
{
    private readonly ChestManagerConfig _config = ConfigAssets.Get<ChestManagerConfig>();

    public override List<ValidationResult> Run() => [.. FindFaults().AsErrors("Chest data error!")];

    /// <summary>One message that lists all the keys, or no message when there are no keys.</summary>
    private static string[] ListAll(string fault, IEnumerable<string> keys) =>
        keys.ToList() is { Count: > 0 } found ? [$"{fault}: {string.Join(", ", found)}"] : [];

    /// <summary>
    /// A case matches only when the key is missing from the unlock settings of its type, so a known
    /// key falls through to null and is filtered out. Null items are passed over here, because
    /// FindFaults lists them as broken. Items that name only a biome or a rarity have no key to
    /// check.
    /// </summary>
    private static IEnumerable<string> FindUnknownContent(Preset preset) =>
        from item in preset.Items.OfType<GameContentItem>()
        let kind = item.ContentType switch
        {
            GameContentTypes.Unique when !UniqueTilesMangerConfig.GetUnlockConfigs().ContainsKey(item.Key) => "unique tile",
            GameContentTypes.Super when !ConfigAssets.Get<SuperTileManagerConfig>().GetUnlockConfigs().ContainsKey(item.Key) => "super tile",
            GameContentTypes.Life when !ConfigAssets.Get<LifeManagerConfig>().GetUnlockConfigs().ContainsKey(item.Key) => "life",
            _ => null,
        }
        where kind != null
        select $"Presets {preset.Key} has an invalid content item ({kind} {item.Key})";

    private IEnumerable<string> FindFaults()
    {
        (IReadOnlyList<ChestData> chests, IReadOnlyList<Preset> presets) = (_config.Chests, _config.Presets);
        // The first four checks give at most one message each, with all the keys in it. The last
        // two give one message for each bad item or preset.
        return
        [
            .. ListAll("Some chests have no rewards", from chest in chests where chest.Presets.Count == 0 select chest.Key),
            .. ListAll(
                "Some chests reference unknown presets",
                from chest in chests where chest.Presets.Any(entry => FindPreset(entry.Key) == null) select chest.Key),
            .. ListAll("Some presets contain broken items", from preset in presets where preset.Items.Contains(null) select preset.Key),
            .. ListAll(
                "Some presets reference unknown presets",
                from preset in presets where preset.LinkedPresets.Any(key => FindPreset(key) == null) select preset.Key),
            .. presets.SelectMany(FindUnknownContent),
            .. presets.Where(ReachesItself).Select(preset => $"Preset {preset.Key} references itself!"),
        ];
    }

    /// <summary>
    /// Follows links of any depth. With A linking to B and B to A, the walk from A reaches B, then
    /// A, and reports A. A preset C that only links to A is not reported, because nothing leads
    /// back to C.
    /// </summary>
    private bool ReachesItself(Preset preset)
    {
        // Starts from the links and not from the preset itself, otherwise every preset would count
        // as reached.
        var open = new Stack<string>(preset.LinkedPresets);
        HashSet<string> reached = [];
        while (open.TryPop(out string? key))
        {
            // A key is expanded only once, which ends the walk even when the links form a circle.
            if (!reached.Add(key))
                continue;
            // An unknown key has no links to follow; it is reported by the check for unknown
            // presets.
            foreach (string linked in FindPreset(key)?.LinkedPresets ?? [])
                open.Push(linked);
        }

        return reached.Contains(preset.Key);
    }

    /// <summary>
    /// The first preset with the key wins; null when there is none.
    /// </summary>
    private Preset? FindPreset(string key) => _config.Presets.FirstOrDefault(preset => preset.Key == key);
}
