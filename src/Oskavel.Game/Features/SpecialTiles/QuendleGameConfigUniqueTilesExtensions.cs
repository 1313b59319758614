using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.Features.SpecialTiles;

public static class QuendleGameConfigUniqueTilesExtensions
{
    /// <summary>
    /// The unique tiles that the remote settings give a biome: empty for a biome that they don't list. Null while they say
    /// nothing about unique tiles. Once read, they are cached until the game ends.
    /// </summary>
    public static IReadOnlyList<UniqueTile>? GetUniqTiles(this QuendleGameConfig config, BiomeTypes biome)
    {
        Cache cache = Runtime.Current.Static<Cache>();
        cache.Tiles ??= RemoteRecords.Read<UniqTilesSettings>(config.unique_tiles)?.UniqTilesBiomeSettings
            .GroupBy(settings => settings.Biome)
            .ToDictionary(biomes => biomes.Key, biomes => (IReadOnlyList<UniqueTile>)biomes.Last().UniqTiles);
        return cache.Tiles == null ? null : cache.Tiles.GetValueOrDefault(biome, []);
    }

    private sealed class Cache
    {
        public Dictionary<BiomeTypes, IReadOnlyList<UniqueTile>>? Tiles;
    }

    private sealed class UniqTilesSettings
    {
        public List<UniqTilesBiomeSettings> UniqTilesBiomeSettings { get; } = [];
    }

    private sealed class UniqTilesBiomeSettings
    {
        public BiomeTypes Biome { get; set; }
        public List<UniqueTile> UniqTiles { get; } = [];
    }
}
