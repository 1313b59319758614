using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Records;

namespace Oskavel.Game.Features.UniqueTiles.Landmarks;

/// <summary>
/// The landmarks of each biome, from the file of its name in content/landmarks. Every authored list that knows landmarks is made
/// from it: a biome's unique tiles, their templates, their rarities and their unlock rules.
/// </summary>
public static class LandmarkTable
{
    /// <summary>Biome by biome in the order of <see cref="CoversConfig"/>, which is also the order in which chests give them.</summary>
    public static IEnumerable<LandmarkRow> All => ConfigAssets.Get<CoversConfig>().BiomeConfigs.SelectMany(biome => Of(biome.BiomeType));

    public static string FileOf(BiomeTypes biome) => $"landmarks/{biome}.json";

    /// <summary>Empty for a biome that has no file.</summary>
    public static IReadOnlyList<LandmarkRow> Of(BiomeTypes biome) => TableFiles.Read<LandmarkRow>(FileOf(biome));
}
