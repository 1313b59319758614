using BenchmarkDotNet.Attributes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Generation.Generator;

namespace Oskavel.Bench;

/// <summary>
/// All tiles that five covers allow, on the free slots of a board of a thousand tiles: on all cores, and beside it the same
/// work in batches that a single core takes one by one.
/// </summary>
public class UselessTileScoring
{
    private const int BatchSize = 64;

    private ByteRing[] _tiles = [];
    private ByteRing[] _slots = [];

    [GlobalSetup]
    public void Lay()
    {
        var random = new Random(1);
        _slots = [.. Enumerable.Range(0, 400).Select(_ => Ring(_ => random.Next(6)))];
        _tiles = [.. Enumerable.Range(0, 15_625).Select(code => Ring(side => 1 + code / (int)Math.Pow(5, side) % 5))];
    }

    [Benchmark(Baseline = true)]
    public int OneCore() => _tiles.Chunk(BatchSize).Sum(batch => HexScoringJob.RunScoring(batch, _slots)[0].Score);

    [Benchmark]
    public int AllCores() => HexScoringJob.RunScoring(_tiles, _slots)[0].Score;

    private static ByteRing Ring(Func<int, int> coverOf)
    {
        var ring = new ByteRing();
        for (int side = 0; side < 6; side++)
            ring = ring.With(side, (byte)coverOf(side));
        return ring;
    }
}
