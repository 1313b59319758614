/*
 * Runs whole levels with Fence, a small component that lays out, blocks a slot, counts taps,
 * writes to the save and can report itself busy. The constructor hands it to the game while the
 * scene loads and then waits until loading is done, so it takes part from the first level on. The
 * tests act through the player and read the result from the fence's counters, the board and the
 * session.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Layouts;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Features;

/// <summary>A manager that no other class names takes part in a level through interfaces alone.</summary>
public sealed class FeatureSeamTests : IDisposable
{
    private static readonly HexCoord Beside = new(1, 0);

    private readonly TestGame _game = new();
    private readonly Fence _fence = new();
    private readonly Player _player;

    public FeatureSeamTests()
    {
        _player = new Player(_game);
        // The fence becomes part of the save manager's own object while the scene is being
        // prepared. Objects without a SaveManager are passed over.
        _game.LoadGameScene(prepare: created => created.Get<SaveManager>()?.Object.Add(_fence));
        // Layouts and grid layers are registered by call, and before the wait below, so that the
        // first level already meets them.
        _player.Manager.AddPredefineProcessor(_fence);
        _player.Board.AddGridLayer(_fence);
        _game.StepUntilInRealTime(() => _player.Manager.IsGameLoaded.Value);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void It_lays_out_a_new_level_blocks_a_slot_takes_taps_and_is_saved()
    {
        _player.PlaceWell();
        // The centre tile opens six slots around it, and the blocked one is missing, which leaves
        // five.
        _player.Board.BoundHexes.Keys.ShouldBe([.. HexCoord.SingleRing(HexCoord.Zero, 1).Except([Beside])], ignoreOrder: true);
        _player.Tap(Beside);
        _fence.Taps.ShouldBe(1);

        _player.Manager.ExitToMainMenu("");
        _game.StepUntilInRealTime(() => _player.Manager.GameState.Value == GameStates.MainMenu);
        _player.Manager.StartLevel(LevelTypes.Main, 0, "", isContinue: true);
        _game.StepUntilInRealTime(() => _player.Manager.GameState.Value == GameStates.Game);

        // Read from the saved record and not from the fence, whose own counter may have been
        // cleared in between.
        _player.Session.Saved.ShouldNotBeNull().Data.ShouldNotBeNull()["fence_taps"].ShouldBe("1");
        _fence.Layouts.ShouldBe(1, "a saved level is not laid out again");
    }

    [Fact]
    public void While_it_is_busy_the_last_tile_does_not_end_the_level()
    {
        // One tile is left, so placing it would normally end the level.
        _player.Session.SetResource(SessionResourceTypes.Tiles, 1);
        _fence.Busy.Value = true;
        _player.PlaceWell();
        _game.Play(1);
        // A full second is played while the fence is busy, to show that the end is really held
        // back and not just late.
        HasRunOut().ShouldBeFalse();

        _fence.Busy.Value = false;
        // The change of the busy value must be enough by itself, as no frame is played before this
        // check.
        HasRunOut().ShouldBeTrue();

        // Running out shows either as an offer to revive or as a lost level, and both count.
        bool HasRunOut() => _player.Manager.IsReviveInProcess || _player.Session.State.Value == Session.States.Lose;
    }

    private sealed class Fence : Component, IPredefineProcessor, IGridLayer, ISavedWithLevel, IMayBringTiles
    {
        public int Layouts { get; private set; }
        public int Taps { get; private set; }
        public ReactiveValue<bool> Busy { get; } = new();
        public ReadOnlyReactiveValue<bool> IsBusy => Busy;

        public Task StartProcess(LevelPredefineData? data)
        {
            Layouts++;
            return Task.CompletedTask;
        }

        public void FillGrid(GridData? gridData)
        {
        }

        public void ExportGrid(GridData gridData)
        {
        }

        /// <summary>
        /// Resets the count that belongs to a level, but keeps Layouts, which has to count across
        /// levels.
        /// </summary>
        public void Clear() => Taps = 0;

        public bool ShouldSpawnBoundAtPoint(HexCoord gridPos) => gridPos != Beside;

        public bool TryToInteractGridLayers(HexCoord gridPos)
        {
            if (gridPos == Beside)
                Taps++;
            // Returns true for its own slot, which claims the tap, and leaves other taps to the
            // rest of the board.
            return gridPos == Beside;
        }

        public void Export(SessionData record) => record.SetCustomData(new Dictionary<string, string> { ["fence_taps"] = $"{Taps}" });
    }
}
