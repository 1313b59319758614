using Oskavel.Engine.App;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Features.SpecialTiles.Landmarks;

/// <summary>
/// The landmarks of each biome, from the file of its name in content/landmarks. Every authored list that knows landmarks is made
/// from it: a biome's unique tiles, their templates, their rarities and their unlock rules.
/// </summary>
public static class LandmarkTable
{
    public static IEnumerable<LandmarkRow> All => Enum.GetValues<BiomeTypes>().SelectMany(Of);

    public static string FileOf(BiomeTypes biome) => $"landmarks/{biome}.json";

    /// <summary>Empty for a biome that has no file.</summary>
    public static IReadOnlyList<LandmarkRow> Of(BiomeTypes biome)
    {
        Dictionary<BiomeTypes, List<LandmarkRow>> tables = Runtime.Current.Static<Shelf>().Tables;
        if (!tables.TryGetValue(biome, out List<LandmarkRow>? rows))
        {
            ContentFiles content = Runtime.Current.Content;
            tables[biome] = rows = (content.Exists(FileOf(biome)) ? content.ReadJson<List<LandmarkRow>>(FileOf(biome)) : null) ?? [];
        }

        return rows;
    }

    private sealed class Shelf
    {
        public Dictionary<BiomeTypes, List<LandmarkRow>> Tables { get; } = [];
    }
}
