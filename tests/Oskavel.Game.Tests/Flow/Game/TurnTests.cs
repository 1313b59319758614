/*
 * Drives a turn by taps, drags and turns of the finger, and checks what happens to the next tile,
 * the board, the view and the order of events. The constructor starts a level of 10 tiles and
 * places an all-Field tile in the middle, so tests begin at turn 1 with 9 tiles left. Hold puts a
 * chosen tile at the head of the hand. Listen subscribes to the events and writes them to a shared
 * log, and Told runs one action and returns what was logged meanwhile. Listen therefore has to
 * come after the preparations and before the first Told.
 */
using System.Numerics;
using Oskavel.Engine.Physics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.MysticHexes;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tests.Board;
using Oskavel.Game.Tests.Generation;
using Oskavel.Game.Ui.Screens.Hud.Controls;
using R3;

namespace Oskavel.Game.Tests.Flow.Game;

/// <summary>What the player's fingers and keys do to the tile that is next. The first tile of the level lies in the middle.</summary>
public sealed class TurnTests : IDisposable
{
    /// <summary>
    /// The two neighbours of the middle tile in its own row, about 1.7 units to either side of it.
    /// </summary>
    private static readonly HexCoord East = new(1, 0), West = new(-1, 0);

    private readonly EmptyBoardFixture _fixture = GenerationFixture.Create();
    private readonly Player _player;
    private readonly List<string> _told = [];

    public TurnTests()
    {
        _player = new Player(_fixture.Game);
        // Only Field edges pay, and they pay Stars. This has to be set before the level starts.
        Manager.Config.ConnectionRewardSettings = [new HexConnectionRewardSettings(CoverTypes.Field, SessionResourceTypes.Stars)];
        _fixture.StartLevel(GenerationFixture.Rule([3, 3], CoverTypes.Field, CoverTypes.Forest), tiles: 10);
        _fixture.Game.Step(2);
        Hold((CoverTypes.Field, 6));
        _player.Tap(HexCoord.Zero);
        _player.Confirm();
        _fixture.Game.Play(2); // The view comes to rest.
    }

    private GameManager Manager => _fixture.Manager;
    private GridBehaviour Board => _fixture.Board;

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void One_turn_is_told_in_this_order()
    {
        HexCoverData tile = Hold((CoverTypes.Field, 3), (CoverTypes.Forest, 3));
        // Called after Hold, so that the added tile is not in the log.
        Listen();

        // No reward is told yet, because a Forest side faces the Field tile in the middle. Turned
        // by one, a Field side meets it and the reward becomes 1.
        Told(() => _player.Tap(East)).ShouldBe(["registered (1,0)", "mode Creating"]);
        Told(() => _player.Turn(1)).ShouldBe(["rotated 0 -> 1", "reward 1"]);
        // The whole list is compared, so an additional event or a changed order fails. The tile is
        // paid for before the placement, the star starts to fly before the tile is reported as
        // placed, and the turn counts up only after that.
        Told(_player.Confirm).ShouldBe(
        [
            "tiles 8", "before placed", "stars flying 1", "connections 1", "placed", "reward 0", "busy True", "busy False",
            "hand 3", "after placed", "turn 2", "global 2", "fill 8", "current tile", "mode None", "turn complete", "confirmed 1.7",
        ]);
        _player.Hand.Tiles.ShouldNotContain(tile);
        // The star lands later: the flying count falls first, then the landed count rises.
        Told(() => _fixture.Game.Play(3)).ShouldBe(["stars flying 0", "stars 1"]);
    }

    [Fact]
    public void A_tile_can_be_moved_until_it_is_confirmed_and_keeps_its_turn()
    {
        Hold((CoverTypes.Field, 3), (CoverTypes.Forest, 3));
        _player.Tap(East);
        _player.Turn(-2);
        Listen();

        // Moving a tile is a cancel at the old place followed by a registration at the new one,
        // with no rotation event, since the turn of -2 is carried over.
        Told(() => _player.Tap(West)).ShouldBe(["canceled 1.7", "mode None", "registered (-1,0)", "reward 1", "mode Creating"]);
        _player.Pending!.SextantRotation.Value.ShouldBe(-2);
        Board.GetGameHex(East).ShouldBeNull();

        Told(_player.Cancel).ShouldBe(["reward 0", "canceled -1.7", "mode None"]);
        Board.GetPlacedTilesCount().ShouldBe(1);
        // The waiting tile was never paid for, so cancelling has nothing to give back and the
        // count is still 9.
        _player.Session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(9);
    }

    [Fact]
    public void What_the_player_did_not_mean_places_nothing_and_loses_nothing()
    {
        Vector2 slot = _player.PointOf(East.WorldPosition());
        // Half a unit off the middle of the West slot, which is too far out to be taken as a tap
        // with the settings of this fixture.
        Vector2 edge = _player.PointOf(West.WorldPosition() + new Vector3(-0.5f, 0, 0));
        TestGame game = _fixture.Game;

        game.Tap(edge);
        game.Tap(_player.PointOf(new Vector3(0, 0, 5)));
        _player.Tap(HexCoord.Zero);
        // One check covers the three taps, because a tile set down by an earlier one would still
        // be waiting: taps beside the slots do not cancel it.
        _player.Pending.ShouldBeNull();

        // A double click, and taps beside the slots while a tile waits
        _player.Tap(East);
        // The second tap must not confirm the tile, which the unchanged turn at the end of the
        // test shows.
        _player.Tap(East);
        GameHex pending = _player.Pending!;
        game.Tap(edge);
        _player.Tap(HexCoord.Zero);
        _player.Pending.ShouldBe(pending);
        _player.Cancel();

        // A second finger
        game.Press(slot, pointer: 1);
        game.Press(edge, pointer: 2);
        // Both fingers were down together, so neither release may count as a tap, not even the one
        // on the slot.
        game.Release(slot, pointer: 1);
        game.Release(edge, pointer: 2);
        game.Step();
        _player.Pending.ShouldBeNull();

        // The window loses the focus in the middle of a drag, and the finger lets go elsewhere
        game.Press(slot);
        game.Move(slot + new Vector2(40, 0));
        // Ends the press from outside. The movement and release that follow belong to no press and
        // must not become a tap.
        game.Runtime.Input.ReleaseAll();
        game.Move(slot + new Vector2(90, 0));
        game.Release(slot + new Vector2(90, 0));
        game.Step();
        _player.Pending.ShouldBeNull();
        game.Play(2);

        _player.Session.Turn.Value.ShouldBe(1);
        _player.Session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(9);
    }

    [Fact]
    public void A_drag_that_ends_over_the_interface_does_not_swallow_the_next_tap()
    {
        UiNode canvas = _fixture.Game.AddCanvas();
        // The panel's middle lies 500 to the left of the screen's middle, at 640 - 500 = 140,
        // which is exactly where the drag below ends.
        canvas.AddChild(new UiNode("Panel") { AnchoredPosition = new Vector2(-500, 0), Size = new Vector2(100, 100) }).Add<Image>();
        Vector2 middle = _player.PointOf(HexCoord.Zero.WorldPosition());
        _fixture.Game.Drag(middle, new Vector2(140, 360));
        _fixture.Game.Play(2);

        _player.Tap(East);
        _player.Pending.ShouldNotBeNull();
    }

    [Fact]
    public void A_drag_moves_the_view_but_not_while_a_tile_waits_and_never_far_beyond_the_board()
    {
        Vector2 middle = new(640, 360);
        Vector3 focus = Manager.FocusPosition.Value;
        _fixture.Game.Drag(middle, middle + new Vector2(100, 0));
        // The ground follows the finger, so a drag to the right moves the focus to the left.
        Manager.FocusPosition.Value.X.ShouldBeLessThan(focus.X - 0.5f);
        for (int i = 0; i < 5; i++)
            _fixture.Game.Drag(middle, middle + new Vector2(600, 300));
        // Five long drags would lead much farther. With a single tile on the board the focus stops
        // at 4.5 on both axes.
        Manager.FocusPosition.Value.ShouldBe(new Vector3(-4.5f, 0, -4.5f));

        Manager.SetFocusPosition(focus);
        _fixture.Game.Play(2);
        _player.Tap(East);
        focus = Manager.FocusPosition.Value;
        _fixture.Game.Drag(middle, middle + new Vector2(100, 0));
        // Compared exactly, since a waiting tile keeps the drag from moving the view at all.
        Manager.FocusPosition.Value.ShouldBe(focus);
    }

    /// <summary>
    /// The ways in which a tile can be kept from turning: by its state, its cover, its rarity, a
    /// registered blocker or the manager's switch. None is the control case.
    /// </summary>
    public enum Bonds
    {
        None,
        Frozen,
        Chameleon,
        SuperPart,
        Blocker,
        Setting,
    }

    [Theory]
    [InlineData(Bonds.None, 1)]
    [InlineData(Bonds.Frozen, 0)]
    [InlineData(Bonds.Chameleon, 0)]
    [InlineData(Bonds.SuperPart, 0)]
    [InlineData(Bonds.Blocker, 0)]
    [InlineData(Bonds.Setting, 0)]
    public void Some_tiles_do_not_turn(Bonds bond, int turned)
    {
        HexCoverData tile = bond == Bonds.SuperPart
            ? EmptyBoardFixture.Tile(CoverRarityTypes.SuperPart, (CoverTypes.Field, 6))
            : EmptyBoardFixture.Tile((bond == Bonds.Chameleon ? CoverTypes.Chameleon : CoverTypes.Field, 6));
        tile.HexState = bond == Bonds.Frozen ? HexStates.RotationDisable : HexStates.Active;
        if (bond == Bonds.SuperPart)
            tile.CreateSuperTile([new SuperTileSelectionOption { Name = "Castle" }, new SuperTileSelectionOption { Name = "Harbour" }]);
        if (bond == Bonds.Blocker)
            Manager.AddRotationBlocker(new Blocker());
        Manager.SetTileRotationEnabled(bond != Bonds.Setting);
        _player.Hand.AddTileToHead(tile);
        _player.Tap(East);
        _player.World.Require<ConfirmUI>().HideSelectionPanel();

        _player.Turn(1);
        // One turn is -60 degrees, which reads as 300 here.
        _player.Pending!.Object.Euler.Y.ShouldBe(turned == 0 ? 0 : 300, 0.1f);
        if (bond != Bonds.SuperPart)
            return;

        // A super tile turns once one of its options is chosen. The result is 1 and not 2, so the
        // turn refused before is not made up for.
        tile.SuperTileHexData!.Chosen = "Castle";
        _player.Turn(1);
        _player.Pending.SextantRotation.Value.ShouldBe(1);
    }

    [Fact]
    public void The_same_movement_of_a_finger_turns_a_tile_as_far_from_near_and_from_afar()
    {
        CameraController camera = _player.World.Require<CameraController>();
        _player.Tap(East);
        // Two circles are twelve sixths of a turn. More than 8 have to arrive, and the two zooms
        // may differ by one at most.
        int near = TurnFrom(zoom: 0), far = TurnFrom(zoom: 1);
        near.ShouldBeGreaterThan(8);
        far.ShouldBeInRange(near - 1, near + 1);

        int TurnFrom(float zoom)
        {
            const float Radius = 60;
            camera.SetZoom(zoom);
            _fixture.Game.Play(3);
            // The same tile is measured twice, so the turn left by the first zoom has to be
            // cleared.
            Manager.ResetRotation();
            // Worked out after the zoom has settled, because the tile then lies elsewhere on the
            // screen. The radius stays 60 pixels, so the finger makes the same movement both
            // times.
            Vector2 tile = _player.PointOf(East.WorldPosition());
            _fixture.Game.Press(tile + new Vector2(Radius, 0));
            // Runs to 4 pi, which is twice around the tile, in small steps so that the direction
            // of the movement stays clear.
            for (float angle = 0; angle < 4 * MathF.PI; angle += 0.1f)
                _fixture.Game.Move(tile + Radius * new Vector2(MathF.Cos(angle), MathF.Sin(angle)));
            _fixture.Game.Step();
            _fixture.Game.Release(tile + new Vector2(Radius, 0));
            _fixture.Game.Step();
            return Manager.CurGameHexRotationSextant.Value;
        }
    }

    [Fact]
    public void A_full_circle_counts_on_and_a_new_tile_begins_anew()
    {
        _player.Tap(East);
        _player.Turn(7);
        // The count does not wrap after six: 7 stays 7 and the angle is 7 * -60 = -420. Confirming
        // sets it back to 0 for the next tile.
        Manager.CurGameHexRotationSextant.Value.ShouldBe(7);
        Manager.CurGameHexRotationEuler.Value.ShouldBe(-420);
        _player.Confirm();
        Manager.CurGameHexRotationSextant.Value.ShouldBe(0);
    }

    [Fact]
    public void Things_on_the_board_and_its_layers_take_taps_first()
    {
        // Lies right over the East slot, so the same tap could reach either of them, and the thing
        // must win.
        var thing = new SceneObject("Pickup") { Layer = Layers.Named("Interactable"), Position = East.WorldPosition() };
        thing.Add<SphereCollider>();
        Touched touched = thing.Add<Touched>();
        _player.World.Scene.Add(thing);
        _player.Tap(East);
        touched.Times.ShouldBe(1);
        _player.Pending.ShouldBeNull();

        // Taken away so that it cannot catch the next tap, which now fails for the other reason:
        // creation is switched off.
        thing.Destroy();
        Manager.SetTileCreationEnabled(false);
        _player.Tap(East);
        _player.Pending.ShouldBeNull();
    }

    [Fact]
    public void Without_confirmation_a_tap_ends_the_turn()
    {
        GameModel.SetBoolParam(GameKeys.TileConfirmationEnabled, false);
        _player.Tap(East);
        // The tap alone brings the turn from 1 to 2, without a call to Confirm.
        _player.Session.Turn.Value.ShouldBe(2);
        Manager.CreateMode.Value.ShouldBe(CreateModes.None);
    }

    [Fact]
    public void Erasing_takes_a_placed_tile_away_once_it_is_confirmed()
    {
        Manager.SetCreateMode(CreateModes.Removing);
        _player.Tap(HexCoord.Zero);
        Board.CurrentGameHex.Value!.GridPos.ShouldBe(HexCoord.Zero);
        // Tapping a free slot instead of confirming leaves the removing mode, and the middle tile
        // stays, as it can be picked again below.
        _player.Tap(East);
        Manager.CreateMode.Value.ShouldBe(CreateModes.None);
        Board.Mode.Value.ShouldBe(GridModes.Creating);

        Manager.SetCreateMode(CreateModes.Removing);
        _player.Tap(HexCoord.Zero);
        _player.Confirm();
        Board.GameHexes.Count.ShouldBe(0);
        Manager.CreateMode.Value.ShouldBe(CreateModes.None);
        // With its tile gone the middle is a free slot again and takes the next one.
        _player.Tap(HexCoord.Zero);
        _player.Pending.ShouldNotBeNull();
    }

    /// <summary>
    /// Has nothing to implement; being registered is enough to stop the turning.
    /// </summary>
    private sealed class Blocker : IRotationBlocker;

    /// <summary>
    /// Counts the taps that reach it, so a test can tell one from none or two.
    /// </summary>
    private sealed class Touched : Component, IInteractable
    {
        public int Times { get; private set; }

        public void Interact() => Times++;
    }

    /// <summary>
    /// Takes pairs of cover and number of sides, which add up to six in these tests. The tile goes
    /// in front of those already in the hand, so the next tap on a slot uses it.
    /// </summary>
    private HexCoverData Hold(params ReadOnlySpan<(CoverTypes, int)> pieces)
    {
        HexCoverData tile = EmptyBoardFixture.Tile(pieces);
        _player.Hand.AddTileToHead(tile);
        return tile;
    }

    private List<string> Told(Action action)
    {
        _told.Clear();
        action();
        // A copy, because the next call clears the shared list.
        return _told.ToList();
    }

    /// <summary>
    /// Reactive properties hand over their current value on subscription, so Skip(1) drops it and
    /// leaves real changes. The plain event streams have nothing to skip.
    /// </summary>
    private void Listen()
    {
        Session session = _player.Session;
        Board.OnGameHexRegisteredAsObservable().Subscribe(data => _told.Add($"registered {data.HexCoord}"));
        Board.OnGameHexRotatedAsObservable().Subscribe(data => _told.Add($"rotated {data.PrevSextantRotation} -> {data.SextantRotation}"));
        Board.OnBeforeGameHexPlaced.Subscribe(_ => _told.Add("before placed"));
        Board.OnConnectionResultsAsObservable().Subscribe(result => _told.Add($"connections {result.HexConnections.Count}"));
        Board.OnGameHexPlacedAsObservable().Subscribe(_ => _told.Add("placed"));
        Board.OnAfterGameHexPlaced.Subscribe(_ => _told.Add("after placed"));
        _player.World.Require<MysticManager>().AnyMysticInProcess.Skip(1).Subscribe(isBusy => _told.Add($"busy {isBusy}"));
        _player.Hand.Tiles.CountChanged.Subscribe(count => _told.Add($"hand {count}"));
        _player.Hand.CurrentTile.Skip(1).Subscribe(_ => _told.Add("current tile"));
        session.CurrentReward.Skip(1).Subscribe(reward => _told.Add($"reward {reward}"));
        session.GetResourceReactiveProperty(SessionResourceTypes.Tiles).Skip(1).Subscribe(tiles => _told.Add($"tiles {tiles}"));
        session.GetResourceReactiveProperty(SessionResourceTypes.Stars).Skip(1).Subscribe(stars => _told.Add($"stars {stars}"));
        session.GetMovingResourceReactiveProperty(SessionResourceTypes.Stars).Skip(1).Subscribe(stars => _told.Add($"stars flying {stars}"));
        GameModel.GetIntParam(GameKeys.GlobalLevel, 0).Skip(1).Subscribe(placed => _told.Add($"global {placed}"));
        Manager.CreateMode.Skip(1).Subscribe(mode => _told.Add($"mode {mode}"));
        // No expected list contains a focus entry, so a view that moved during a logged action
        // would fail the test. The same goes for the touched entry at the end.
        Manager.FocusPosition.Skip(1).Subscribe(point => _told.Add($"focus {point.X:0.0}"));
        Manager.OnTurnChangedAsObservable().Subscribe(turn => _told.Add($"turn {turn}"));
        Manager.FillRequestAsObservable().Subscribe(tiles => _told.Add($"fill {tiles}"));
        Manager.OnTurnCompleteAsObservable().Subscribe(_ => _told.Add("turn complete"));
        Manager.OnCellPlacementConfirmedAsObservable().Subscribe(point => _told.Add($"confirmed {point.X:0.0}"));
        Manager.OnCellPlacementCanceledAsObservable().Subscribe(point => _told.Add($"canceled {point.X:0.0}"));
        Manager.OnGridInteracted.Subscribe(place => _told.Add($"touched {place}"));
    }
}
