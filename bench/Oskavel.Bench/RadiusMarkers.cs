using BenchmarkDotNet.Attributes;
using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;

namespace Oskavel.Bench;

/// <summary>
/// Putting a tile down at the rim of a board and taking it back, without the drawing: a landmark with its outline and markers, and
/// an ordinary tile as the lower bound. The difference must be the same on 1,000 tiles as on 100.
/// </summary>
[MemoryDiagnoser]
public class RadiusMarkers
{
    private const float Frame = 1f / 60;

    private Runtime _runtime = null!;
    private GameManager _manager = null!;
    private HexCoverData _landmark = null!;
    private HexCoverData _field = null!;
    private HexCoord _freePlace;

    [Params(100, 1000)]
    public int Tiles { get; set; }

    [GlobalSetup]
    public void Lay()
    {
        _runtime = new Runtime();
        _manager = OpenLevel.Start(_runtime);
        GridBehaviour board = _runtime.World.Require<GridBehaviour>();
        List<HexCoord> places = [board.StartGridPosition, .. HexCoord.AreaRing(board.StartGridPosition, 19)];
        foreach (HexCoord place in places.Take(Tiles))
        {
            HexCoverData tile = PlacingTiles.Tile(CoverTypes.Field);
            _runtime.World.Require<TilesHand>().AddTileToHead(tile);
            PutDown(tile, place);
            _manager.ApplyGameHexManipulation();
        }

        _freePlace = places[Tiles];
        _field = PlacingTiles.Tile(CoverTypes.Field);
        _landmark = _runtime.World.Require<UniqueTilesManager>().GetUniqueCoverData("landmark_castle", BiomeTypes.Standard)!;
    }

    [GlobalCleanup]
    public void End() => _runtime.Dispose();

    [Benchmark(Baseline = true)]
    public void OrdinaryTile() => Try(_field);

    [Benchmark]
    public void Landmark() => Try(_landmark);

    private void Try(HexCoverData tile)
    {
        PutDown(tile, _freePlace);
        _manager.CancelGameHexManipulation();
        _runtime.Step(Frame);
    }

    private void PutDown(HexCoverData tile, HexCoord place)
    {
        if (!_manager.CreateHex(place.WorldPosition(), tile, 0, isMoving: false))
            throw new InvalidOperationException("There is no free slot for the tile.");
    }
}
