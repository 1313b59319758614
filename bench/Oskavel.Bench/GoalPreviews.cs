using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Tutorial;

namespace Oskavel.Bench;

/// <summary>
/// Putting a tile down beside an area of six tiles and taking it back, with a star, a match and an area goal in the HUD, and as
/// the lower bound without goals. A board of 1,000 tiles may cost at most 1.5 times what one of 100 costs.
/// </summary>
[MinColumn]
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 150, iterationCount: 60, invocationCount: 1)]
public class GoalPreviews
{
    private const int Tries = 40;

    private static readonly HexCoord Slot = HexCoord.Zero;

    private Runtime _runtime = null!;
    private GameManager _manager = null!;
    private HexCoverData _tile = null!;

    [Params(100, 1000)]
    public int Tiles { get; set; }

    [Params(false, true)]
    public bool WithGoals { get; set; }

    [GlobalSetup]
    public void Lay()
    {
        _runtime = new Runtime();
        OskavelGame.Start(_runtime);
        World world = _runtime.World;
        _runtime.StepUntil(() => world.Find<GameManager>()?.GameState.Value == GameStates.Game);
        _manager = world.Require<GameManager>();
        world.Require<TutorialController>().SetEnable(false, devLockState: false);

        var goals = world.Require<GoalsManager>();
        goals.SetEnable(false, devLockState: false);
        GoalData[] asked = [new(GoalType.CollectStars, 999), new(GoalType.MatchCoverType, 999, "Field"), new(GoalType.AreaCoverType, 999, "Field")];
        goals.Config.LevelGoals[0].GoalsConfigurations![0] = new(Level: 0, [.. asked]);
        goals.SetEnable(WithGoals, devLockState: false);

        // Fields around the slot, then a belt of forest, then many small fields in the forest.
        var board = world.Require<GridBehaviour>();
        foreach (HexCoord place in HexCoord.AreaRing(Slot, 20).Where(place => place != Slot).Take(Tiles))
        {
            float distance = place.Position().Length();
            bool isField = distance < 2 || (distance > 4 && (place.Q + 3 * place.R) % 7 == 0);
            board.PlaceHex(place, PlacingTiles.Tile(isField ? CoverTypes.Field : CoverTypes.Forest), sextantRotation: 0, HexStates.Active);
        }

        board.UpdateAllBoundCells();
        var hand = world.Require<TilesHand>();
        hand.AddTileToHead(_tile = PlacingTiles.Tile(CoverTypes.Field));
        hand.UpdateCurrentTile();
        Settle();
    }

    [GlobalCleanup]
    public void End() => _runtime.Dispose();

    [Benchmark(OperationsPerInvoke = Tries)]
    public void Preview()
    {
        for (int i = 0; i < Tries; i++)
        {
            if (!_manager.CreateHex(Slot.WorldPosition(), _tile, sextantRotation: 0, isMoving: false))
                throw new InvalidOperationException($"There is no free slot at {Slot}.");
            _manager.CancelGameHexManipulation();
        }
    }

    [IterationCleanup]
    public void Settle()
    {
        for (int frame = 0; frame < 30; frame++)
            _runtime.Step(1f / 30);
    }
}
