using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.Features.UniqueTiles.Landmarks;

public static class UniqueTileUnlockRules
{
    /// <summary>
    /// The rules by unlock key: the remote ones if there are any, else those of the <see cref="LandmarkTable"/>. Of two rules for
    /// one key the later holds. They are read once in a run.
    /// </summary>
    public static IReadOnlyDictionary<string, UniqueTileUnlockConfig> GetUnlockConfigs() => Runtime.Current.Static<Cache>().Rules ??= Read();

    private static Dictionary<string, UniqueTileUnlockConfig> Read()
    {
        List<UniqueTileUnlockConfig>? remote = RemoteRecords.Read<List<UniqueTileUnlockConfig>>(QuendleExt.GetQuendleGameConfig().unique_tiles_unlocks);
        Dictionary<string, UniqueTileUnlockConfig> rules = [];
        foreach (UniqueTileUnlockConfig rule in remote is { Count: > 0 } ? remote : LandmarkTable.All.Select(row => row.ToUnlockConfig()))
            rules[rule.UnlockKey] = rule;
        return rules;
    }

    private sealed class Cache
    {
        public Dictionary<string, UniqueTileUnlockConfig>? Rules;
    }
}
