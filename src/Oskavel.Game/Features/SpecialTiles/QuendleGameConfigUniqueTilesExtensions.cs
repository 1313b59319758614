using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.Features.SpecialTiles;

public static class QuendleGameConfigUniqueTilesExtensions
{
    /// <summary>
    /// The unique tiles that the remote settings give a biome: empty for a biome that they don't list. Null while they say
    /// nothing about unique tiles.
    /// </summary>
    public static IReadOnlyList<UniqueTile>? GetUniqTiles(this QuendleGameConfig config, BiomeTypes biome) =>
        RemoteRecords.Read<UniqTilesSettings>(config.unique_tiles) is { } settings
            ? settings.UniqTilesBiomeSettings.FindLast(tiles => tiles.Biome == biome)?.UniqTiles ?? []
            : null;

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
