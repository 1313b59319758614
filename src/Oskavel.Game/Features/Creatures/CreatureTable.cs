using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Records;

namespace Oskavel.Game.Features.Creatures;

/// <summary>
/// The creatures of each biome, from the file of its name in content/creatures. Every authored list that knows creatures is made
/// from it: how they spawn, their templates, their rarities and their unlock rules.
/// </summary>
public static class CreatureTable
{
    /// <summary>Biome by biome in the order of <see cref="CoversConfig"/>, which is also the order in which chests give them.</summary>
    public static IEnumerable<CreatureRow> All => ConfigAssets.Get<CoversConfig>().BiomeConfigs.SelectMany(biome => Of(biome.BiomeType));

    public static string FileOf(BiomeTypes biome) => $"creatures/{biome}.json";

    /// <summary>Empty for a biome that has no file.</summary>
    public static IReadOnlyList<CreatureRow> Of(BiomeTypes biome) => TableFiles.Read<CreatureRow>(FileOf(biome));
}
