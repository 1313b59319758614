using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.Features.Creatures;

public sealed class LifeManagerConfig : ToggleManagerConfigBase
{
    private Dictionary<string, LifeUnlockConfig>? _unlockConfigs;

    public IReadOnlyList<SpawnGroupConfig> SpawnGroups { get; set; } = [];

    /// <summary>In seconds, for a group that is not listed.</summary>
    public float DefaultSpawnInterval { get; set; } = 6;

    public float GetSpawnIntervalForGroup(int group) =>
        SpawnGroups.FirstOrDefault(config => config.GroupId == group)?.SpawnInterval ?? DefaultSpawnInterval;

    /// <summary>
    /// The rules by life id: the remote ones if there are any, else those of the <see cref="CreatureTable"/>. Of two rules for one id
    /// the later holds. They are read once in a run.
    /// </summary>
    public IReadOnlyDictionary<string, LifeUnlockConfig> GetUnlockConfigs() => _unlockConfigs ??= ReadUnlockConfigs();

    private static Dictionary<string, LifeUnlockConfig> ReadUnlockConfigs()
    {
        List<LifeUnlockConfig?>? remote = RemoteRecords.Read<List<LifeUnlockConfig?>>(QuendleExt.GetQuendleGameConfig().feature_life_unlocks);
        IEnumerable<LifeUnlockConfig?> rules = remote is { Count: > 0 } ? remote : CreatureTable.All.Select(row => row.ToUnlockConfig());
        return rules.OfType<LifeUnlockConfig>().GroupBy(rule => rule.UnlockKey).ToDictionary(same => same.Key, same => same.Last());
    }

    /// <param name="SpawnInterval">In seconds.</param>
    public sealed record SpawnGroupConfig(int GroupId, float SpawnInterval);
}
