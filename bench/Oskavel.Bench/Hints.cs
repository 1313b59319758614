/*
 * Compares the hint skill with a plain placement of the same tile, so that the difference is the
 * cost of finding the slot. Lay starts the game, unlocks the skill, opens a level, fills the board
 * and looks up the best slot for KnownSlot. Recharge runs before each iteration of either
 * benchmark, and both cancel their placement, so the next iteration meets the same board.
 */
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Tutorial;

namespace Oskavel.Bench;

/// <summary>
/// A hint on a board of 1,000 tiles, which has to answer within a frame of 16 ms. The lower bound puts the same tile on a slot
/// that is known. Both take the tile back.
/// </summary>
[MinColumn]
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 30, iterationCount: 40, invocationCount: 1)]
public class Hints
{
    private Runtime _runtime = null!;
    private GameManager _manager = null!;
    private HintSkill _hint = null!;
    private HexCoverData _tile = null!;
    private HexCoord _slot;

    [GlobalSetup]
    public void Lay()
    {
        _runtime = new Runtime();
        OskavelGame.Start(_runtime);
        World world = _runtime.World;
        _runtime.StepUntil(() => world.Find<GameManager>()?.GameState.Value == GameStates.Game);
        _manager = world.Require<GameManager>();
        world.Require<TutorialController>().SetEnable(false, devLockState: false);

        var skills = world.Require<SkillsManager>();
        GameModel.SetUnlock(skills.Config.Hint.UnlockKey, UnlockState.Unlocked, nameof(Hints));
        _manager.StartLevel(LevelTypes.Main, 0, "");
        // The skill can be fetched only once the level has its skills, which takes some frames
        // after StartLevel.
        _runtime.StepUntil(() => skills.Skills.Count > 0 && _manager.GameState.Value == GameStates.Game);
        _hint = (HintSkill)skills.GetSkill(SkillTypes.Hint)!;

        var board = world.Require<GridBehaviour>();
        // Makes one tile in seven a field, with no two of them adjacent: (1, 2) gives 7 and is a
        // field, (2, 1) gives 5 and is forest. Negative multiples of 7 also leave 0.
        foreach (HexCoord place in HexCoord.AreaRing(HexCoord.Zero, 20).Take(1000))
            board.PlaceHex(place, PlacingTiles.Tile((place.Q + 3 * place.R) % 7 == 0 ? CoverTypes.Field : CoverTypes.Forest), 0, HexStates.Active);
        board.UpdateAllBoundCells();
        world.Require<TilesHand>().AddTileToHead(_tile = PlacingTiles.Tile(CoverTypes.Field));
        // Searched for here, outside the measurement, so that KnownSlot pays only for the
        // placement.
        board.GetBestBoundHexPositionForTile(_tile, out _slot, out _, out _);
    }

    [GlobalCleanup]
    public void End() => _runtime.Dispose();

    [IterationSetup]
    public void Recharge()
    {
        // The last hint is cleared and the skill charged again, so that Activate can work anew;
        // then one second of game time passes.
        _hint.TurnHintOff();
        _hint.FullSkillRecharge();
        for (int frame = 0; frame < 30; frame++)
            _runtime.Step(1f / 30);
    }

    [Benchmark(Baseline = true)]
    public void KnownSlot()
    {
        _manager.CreateHex(_slot.WorldPosition(), _tile, sextantRotation: 0, isMoving: false);
        _manager.CancelGameHexManipulation();
    }

    [Benchmark]
    public void Hint()
    {
        _hint.Activate();
        // Without this, a hint that does nothing would pass as a very fast one.
        if (!_hint.IsHintShown.Value)
            throw new InvalidOperationException("The hint found no slot.");
        _manager.CancelGameHexManipulation();
    }
}
