using BenchmarkDotNet.Attributes;
using Oskavel.Engine.App;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;

namespace Oskavel.Bench;

/// <summary>
/// A frame on 1,000 tiles with every kind of creature, without the drawing; the same board without creatures is the lower bound.
/// Only a creature that appears or leaves allocates. Both cases include what the automatic saves allocate.
/// </summary>
[MemoryDiagnoser]
public class CreaturesOnLargeBoard
{
    private const float FrameSeconds = 1f / 60;

    private static readonly CoverTypes[] Covers = [CoverTypes.Field, CoverTypes.Forest, CoverTypes.Water, CoverTypes.Town];

    private Runtime _runtime = null!;

    [Params(false, true)]
    public bool HasCreatures { get; set; }

    [GlobalSetup]
    public void Lay()
    {
        _runtime = new Runtime();
        GameManager manager = OpenLevel.Start(_runtime);
        var life = _runtime.World.Require<LifeManager>();
        life.SetEnable(false, devLockState: false);
        HexCoord start = _runtime.World.Require<GridBehaviour>().StartGridPosition;
        foreach (HexCoord place in HexCoord.AreaRing(start, 19).Prepend(start).Take(1000))
        {
            HexCoverData tile = PlacingTiles.Tile(Covers[(place.Q < 0 ? 0 : 1) + (place.R < 0 ? 0 : 2)]);
            _runtime.World.Require<TilesHand>().AddTileToHead(tile);
            manager.CreateHex(place.WorldPosition(), tile, 0, isMoving: false);
            manager.ApplyGameHexManipulation();
        }

        foreach (CreatureRow row in CreatureTable.All)
            GameModel.SetUnlock(row.Key, UnlockState.Unlocked, nameof(CreaturesOnLargeBoard));
        life.SetEnable(HasCreatures, devLockState: false);
        for (int i = 0; i < 700; i++)
            _runtime.Step(0.1f);
    }

    [GlobalCleanup]
    public void End() => _runtime.Dispose();

    [Benchmark]
    public void Frame() => _runtime.Step(FrameSeconds);
}
