using Newtonsoft.Json;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.Features.Ambience;

public sealed class FlyingDecorManagerConfig : ManagerConfigBase
{
    private IReadOnlyList<BiomeFlyingDecorSettings>? _cachedSettings;

    /// <summary>Counts only without the publisher's SDK.</summary>
    public bool IsEnable { get; set; }

    /// <summary>Used unless a remote setting gives a readable list.</summary>
    public IReadOnlyList<BiomeFlyingDecorSettings> DecorConfigsDefault { get; set; } = [];

    public IReadOnlyList<SpawnGroupConfig> SpawnGroups { get; set; } = [];

    /// <summary>Seconds: the first delay and the period of a group that is not listed.</summary>
    public float DefaultSpawnInterval { get; set; } = 6;

    public IReadOnlyList<FlyingDecorPrefabData> Prefabs { get; set; } = [];

    [JsonIgnore]
    public bool IsEnabled => Remote?.game_flying_decor_enable.IsOn() ?? IsEnable;

    public IReadOnlyList<BiomeFlyingDecorSettings> GetBiomeDecorConfigs() => _cachedSettings ??= ReadRemote() ?? DecorConfigsDefault;

    /// <summary>Returns null for a biome without an entry.</summary>
    public IReadOnlyList<FlyingDecorConfig>? GetConfig(BiomeTypes biomeType) =>
        GetBiomeDecorConfigs().FirstOrDefault(settings => settings.BiomeType == biomeType)?.SpawnSettings;

    public void GetSpawnIntervalForGroup(int groupId, out float dueTime, out float period)
    {
        SpawnGroupConfig? timing = SpawnGroups.FirstOrDefault(entry => entry.GroupId == groupId);
        dueTime = timing?.SpawnStartDelay ?? DefaultSpawnInterval;
        period = timing?.SpawnInterval ?? DefaultSpawnInterval;
    }

    /// <summary>Returns null for an unknown id.</summary>
    public ITemplate<FlyingDecor>? GetDecorPrefab(string decorId)
    {
        for (int i = 0; i < Prefabs.Count; i++)
        {
            if (Prefabs[i].DecorId == decorId)
                return Prefabs[i].Prefab;
        }

        return null;
    }

    private static List<BiomeFlyingDecorSettings>? ReadRemote() =>
        RemoteRecords.Read<List<BiomeFlyingDecorSettings>>(QuendleExt.GetQuendleGameConfig().game_flying_decor_configuration);

    public sealed class SpawnGroupConfig
    {
        public int GroupId { get; set; }

        /// <summary>Seconds until the first tick.</summary>
        public float SpawnStartDelay { get; set; }

        /// <summary>Seconds between ticks.</summary>
        public float SpawnInterval { get; set; }
    }
}
