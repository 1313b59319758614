using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;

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
    public static IReadOnlyList<LandmarkRow> Of(BiomeTypes biome) => TableFiles.Read<LandmarkRow>(FileOf(biome));
}
