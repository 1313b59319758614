using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.UniqueTiles.Landmarks;

namespace Oskavel.Game.Features.SpecialTiles.Rarity;

/// <summary>Which collectable things have which rarity, and what each rarity pays, costs and looks like.</summary>
public sealed class RarityManagerConfig : ManagerConfigBase
{
    private IReadOnlyList<RarityConfigItem>? _itemsInForce;

    /// <summary>The authored items. Their ids are added from the tables of the collectable things.</summary>
    public IReadOnlyList<RarityConfigItem> ConfigItems { get; set; } = [];

    public IReadOnlyList<RarityViewConfig> ViewConfigs { get; set; } = [];

    /// <summary>The remote items if there are any, else the authored ones. They are read once in a run.</summary>
    public IReadOnlyList<RarityConfigItem> GetRarityConfigs() =>
        _itemsInForce ??= ReadRemoteItems() is { Count: > 0 } remote ? remote : [.. ConfigItems.Select(WithIdsOfTables)];

    public RarityType GetUniqueTileRarity(string uniqueTileId) => RarityOf(uniqueTileId, static item => item.UniqueTileIds);

    public RarityType GetSuperTileRarity(string superTileId) => RarityOf(superTileId, static item => item.SuperTileIds);

    public RarityType GetLifeRarity(string lifeId) => RarityOf(lifeId, static item => item.LifeIds);

    public RarityConfigItem? GetRarityConfig(RarityType rarityType) => GetRarityConfigs().FirstOrDefault(item => item.RarityType == rarityType);

    public IReadOnlyList<string> GetUniqueTilesByRarity(RarityType rarity) => GetRarityConfig(rarity)?.UniqueTileIds ?? [];

    public RarityViewConfig? GetViewByRarity(RarityType rarity) => ViewConfigs.FirstOrDefault(view => view.RarityType == rarity);

    public RarityViewConfig? GetViewByTileId(string uniqueTileId) => GetViewByRarity(GetUniqueTileRarity(uniqueTileId));

    private static List<RarityConfigItem>? ReadRemoteItems() =>
        RemoteRecords.Read<List<RarityConfigItem>>(QuendleExt.GetQuendleGameConfig().items_rarity_config);

    private static RarityConfigItem WithIdsOfTables(RarityConfigItem item) => item with
    {
        UniqueTileIds = [.. item.UniqueTileIds, .. LandmarkTable.All.Where(row => row.Rarity == item.RarityType).Select(row => row.Key)],
        SuperTileIds =
        [
            .. item.SuperTileIds,
            .. ConfigAssets.Get<CoversConfig>().BiomeConfigs.SelectMany(biome => biome.SuperTilesConfig.SuperTileConfigs)
                .Where(blueprint => blueprint.Rarity == item.RarityType).Select(blueprint => blueprint.UniqId),
        ],
        LifeIds = [.. item.LifeIds, .. CreatureTable.All.Where(row => row.Unlock != null && row.Rarity == item.RarityType).Select(row => row.Key)],
    };

    /// <summary>The rarity of the last item that lists the id; Common when no item does.</summary>
    private RarityType RarityOf(string id, Func<RarityConfigItem, IReadOnlyList<string>> idsOf) =>
        GetRarityConfigs().LastOrDefault(item => idsOf(item).Contains(id))?.RarityType ?? RarityType.Common;

    /// <summary>The things of one rarity. A reference price, in gems, is shown crossed out beside a cheaper offer.</summary>
    public sealed record RarityConfigItem
    {
        public RarityType RarityType { get; init; }

        public IReadOnlyList<string> UniqueTileIds { get; init; } = [];
        public int UniqueTileUnlockReward { get; init; }
        public int UniqueTileReferenceHardPrice { get; init; }

        public IReadOnlyList<string> SuperTileIds { get; init; } = [];
        public int SuperTileUnlockReward { get; init; }
        public int SuperTileReferenceHardPrice { get; init; }

        public IReadOnlyList<string> LifeIds { get; init; } = [];
        public int LifeUnlockReward { get; init; }
        public int LifeReferenceHardPrice { get; init; }
    }
}
