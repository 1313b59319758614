using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.UniqueTiles.Landmarks;

namespace Oskavel.Game.Rewards.Collections;

/// <summary>
/// The collections. They are made from the tables of the collectable things: a super tile or a creature whose rule is Collection is
/// the reward, and the landmarks of its biome with the same CollectionNumber are required.
/// </summary>
public sealed class CollectionsConfigs : ToggleManagerConfigBase
{
    private IReadOnlyList<CollectionConfigItem>? _collectionsCached;

    /// <summary>The remote collections if there are any, else those of the tables. They are read once in a run.</summary>
    public IReadOnlyList<CollectionConfigItem> GetCollections() => _collectionsCached ??=
        ReadRemote() is { Count: > 0 } remote ? remote : [.. ConfigAssets.Get<CoversConfig>().BiomeConfigs.SelectMany(OfTables)];

    private static List<CollectionConfigItem>? ReadRemote() => RemoteRecords.Read<List<CollectionConfigItem>>(QuendleExt.GetQuendleGameConfig().feature_collections_configs);

    private static IEnumerable<CollectionConfigItem> OfTables(BiomeConfig biome)
    {
        IEnumerable<CollectionConfigItem> forSuperTiles = biome.SuperTilesConfig.SuperTileConfigs
            .Where(blueprint => blueprint.Unlock?.UnlockType == SuperTileUnlockType.Collection)
            .Select(blueprint => Make(biome.BiomeType, blueprint.Unlock!.CollectionNumber, CollectionRewardType.Super, blueprint.UniqId));
        IEnumerable<CollectionConfigItem> forCreatures = CreatureTable.Of(biome.BiomeType)
            .Where(row => row.Unlock == LifeUnlockType.Collection)
            .Select(row => Make(biome.BiomeType, row.CollectionNumber, CollectionRewardType.Life, row.Key));
        return forSuperTiles.Concat(forCreatures).OrderBy(collection => collection.UniqueId, StringComparer.Ordinal);
    }

    private static CollectionConfigItem Make(BiomeTypes biome, int number, CollectionRewardType rewardType, string rewardId) => new()
    {
        UniqueId = $"{biome}_{number}",
        LocalisationKey = $"collection_{biome}_{number}",
        RequiredUniqueIds = [.. LandmarkTable.Of(biome).Where(row => row.CollectionNumber == number).Select(row => row.Key)],
        Reward = new CollectionRewardConfig { RewardType = rewardType, RewardEntityId = rewardId },
    };

    /// <summary>A set of landmarks, and what the player gets for having them all.</summary>
    public sealed class CollectionConfigItem
    {
        public string UniqueId { get; init; } = "";

        /// <summary>The text code of its name.</summary>
        public string LocalisationKey { get; init; } = "";

        /// <summary>The unlock keys of the landmarks.</summary>
        public IReadOnlyList<string> RequiredUniqueIds { get; init; } = [];

        public CollectionRewardConfig Reward { get; init; } = new();
    }
}
