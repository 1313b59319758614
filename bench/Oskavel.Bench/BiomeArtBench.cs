using BenchmarkDotNet.Attributes;
using Oskavel.Engine.App;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;

namespace Oskavel.Bench;

/// <summary>All templates of a biome with their meshes, from its file.</summary>
public class BiomeArtBench
{
    [Params(BiomeTypes.Standard, BiomeTypes.WildWest, BiomeTypes.MiddleEast)]
    public BiomeTypes Biome { get; set; }

    [Benchmark]
    public void PrepareBiome()
    {
        using var runtime = new Runtime();
        BiomeArt.Of(Biome)!.Prepare();
    }
}
