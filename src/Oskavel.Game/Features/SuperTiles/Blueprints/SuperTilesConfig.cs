using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.Features.SuperTiles.Blueprints;

/// <summary>The blueprints of one biome, from <c>content/super-tiles/</c>.</summary>
public sealed class SuperTilesConfig
{
    /// <summary>In the order in which they are offered.</summary>
    public IReadOnlyList<SuperTileConfig> SuperTileConfigs { get; init; } = [];

    /// <summary>A biome without a file has no blueprints.</summary>
    public static SuperTilesConfig Read(BiomeTypes biome)
    {
        string file = $"super-tiles/{biome}.json";
        return (Runtime.Current.Content.Exists(file) ? Runtime.Current.Content.ReadJson<SuperTilesConfig>(file) : null) ?? new SuperTilesConfig();
    }

    /// <summary>Finds a blueprint by its id, else by a former id.</summary>
    public SuperTileConfig? GetSuperTileConfig(string? id)
    {
        string key = id?.Trim() ?? "";
        return SuperTileConfigs.FirstOrDefault(config => config.UniqId == key)
            ?? SuperTileConfigs.FirstOrDefault(config => config.FormerlyKnownAs.Contains(key));
    }

    /// <summary>The blueprints that require no other covers than these, without those that the remote settings block.</summary>
    public List<SuperTileConfig> GetSuperTileByCoverTypes(IReadOnlyCollection<CoverTypes> coverTypes)
    {
        HashSet<string>? blocked = RemoteRecords.Read<HashSet<string>>(QuendleExt.GetQuendleGameConfig().game_feature_supertiles_blocked_ids);
        return
        [
            .. SuperTileConfigs.Where(config =>
                blocked?.Contains(config.UniqId) != true && config.HexScheme.All(hex => coverTypes.Contains(hex.CoverType))),
        ];
    }
}
