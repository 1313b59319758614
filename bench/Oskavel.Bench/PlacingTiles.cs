using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Scenes;

namespace Oskavel.Bench;

/// <summary>
/// What a tap and its confirmation cost the board, with looks and all, on boards of 100 and of 1,000 tiles. Most of the land is
/// one area, which every new tile joins.
/// </summary>
[MinColumn]
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 150, iterationCount: 60, invocationCount: 1)]
public class PlacingTiles
{
    private const int Placements = 40;

    private readonly List<HexCoord> _places = [HexCoord.Zero, .. HexCoord.AreaRing(HexCoord.Zero, 20)];
    private Runtime _runtime = null!;
    private GridBehaviour _board = null!;
    private TilesHand _hand = null!;

    [Params(100, 1000)]
    public int Tiles { get; set; }

    /// <summary>The large area has a production building, and so lights up under every pending tile.</summary>
    [Params(false, true)]
    public bool WithProduction { get; set; }

    [GlobalSetup]
    public void Lay()
    {
        _runtime = new Runtime();
        World world = _runtime.World;
        world.Define("Bench", [.. GameScene.Contents.Select(create => (Func<SceneObject>)(() => WithoutLevel(create())))]);
        world.Load("Bench");
        _board = world.Require<GridBehaviour>();
        _hand = world.Require<TilesHand>();
        _hand.AddTileToHead(Tile(HexCoord.Zero));
        _board.UpdateStartBoundHex(HexCoord.Zero);
        _runtime.Step(1f / 60); // Starts the managers.
        for (int i = 0; i < Tiles; i++)
            Place(_places[i], WithProduction && i == 1 ? world.Require<ProductionSimpleManager>().GenerateForcedByCoverType(CoverTypes.Field) : null);
        Settle();
    }

    [GlobalCleanup]
    public void End() => _runtime.Dispose();

    [Benchmark(OperationsPerInvoke = Placements)]
    public void Place()
    {
        for (int i = 0; i < Placements; i++)
            Place(_places[Tiles + i]);
    }

    [IterationCleanup]
    public void TakeAway()
    {
        for (int i = Placements - 1; i >= 0; i--)
        {
            _board.SelectGameHex(_places[Tiles + i]);
            _board.RemoveCurrentHex(isRemoving: true);
        }

        Settle();
    }

    /// <summary>A whole tile of one cover.</summary>
    internal static HexCoverData Tile(CoverTypes cover) => new(BiomeTypes.Standard, CoverRarityTypes.Common, CoverShapeTypes.Solid,
        [new CoverElement { BiomeType = BiomeTypes.Standard, CoverType = cover, CoverName = cover.ToString(), Pattern = HexExt.FullPattern }]);

    private static SceneObject WithoutLevel(SceneObject created)
    {
        created.Get<GameManager>()?.Enabled = false;
        return created;
    }

    private static HexCoverData Tile(HexCoord place) => Tile((place.Q + 2 * place.R) % 7 == 0 ? CoverTypes.Water : CoverTypes.Field);

    private void Place(HexCoord place, HexCoverData? tile = null)
    {
        if (!_board.TryToCreateCell(place, tile ?? Tile(place), 0))
            throw new InvalidOperationException($"There is no free slot at {place}.");
        _board.RegisterCurrentGameHex(isMoving: false);
        _board.PlaceCurrentGameHex();
    }

    /// <summary>Steps frames until tiles are at rest and destroyed objects are removed.</summary>
    private void Settle()
    {
        for (int frame = 0; frame < 120; frame++)
            _runtime.Step(1f / 60);
    }
}
