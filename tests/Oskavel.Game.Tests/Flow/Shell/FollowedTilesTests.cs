/*
 * Checks that the camera keeps the laid land in view while a player builds it by tapping. The
 * tests lay tiles through Lay or in their own rhythm, let the game play until the view has
 * settled, and then ask IsSeen about places on the board. A tap goes to a place through the view,
 * so each step also depends on the view having followed the one before. The last test compares the
 * camera height of two games, the second started from what the first left behind.
 */
using System.Numerics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tests.Ui.Screens;
using Oskavel.Game.Ui.Framework.Hud;

namespace Oskavel.Game.Tests.Flow.Shell;

/// <summary>The view goes along with the tiles that a player lays.</summary>
public sealed class FollowedTilesTests : FirstLevelFixture
{
    private readonly Player _player;
    private readonly CameraController _camera;

    public FollowedTilesTests()
    {
        _player = new Player(Game);
        _camera = World.Require<CameraController>();
        Manager.Config.ConnectionRewardSettings = []; // So that the level isn't won.
    }

    private GridBehaviour Board => _player.Board;

    /// <summary>
    /// Focus and height are compared as one value, so a change in either counts as a move of the
    /// view.
    /// </summary>
    private (Vector3 Focus, float Height) View => (Manager.FocusPosition.Value, _camera.HeightAtRest);

    /// <summary>
    /// The three shapes are a wide, an upright and a small window; the same walk has to work in
    /// each.
    /// </summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    [InlineData(800, 500)]
    public void The_land_grows_in_every_direction_by_taps_alone(int width, int height)
    {
        Game.Runtime.Screen.Set(width, height);
        Game.Play(2);
        HexCoord place = HexCoord.Zero;
        Lay(place);
        for (int i = 0; i < 29; i++)
        {
            // Integer division holds one direction for five steps: i = 0 to 4 gives 0, i = 5 to 9
            // gives 1, and i = 25 to 28 gives 5, so 30 tiles are laid with the first.
            place = place.Neighbor(i / 5);
            Lay(place);
        }
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    [InlineData(800, 600)]
    public void The_whole_land_is_seen_and_a_pending_tile_moves_nothing(int width, int height)
    {
        Game.Runtime.Screen.Set(width, height);
        Game.Play(2);
        int moves = 0;
        for (int turn = 0; turn < 28; turn++)
        {
            (Vector3 Focus, float Height) before = View;
            // Multiplying by 7 scatters the choice over the free places instead of taking
            // neighbours in turn; the remainder keeps the index valid while their number changes.
            HexCoord place = Board.BoundHexes.Keys.ElementAt(turn * 7 % Board.BoundHexes.Count);
            _player.Tap(place);
            Game.Play(0.5f);
            _player.Pending.ShouldNotBeNull().GridPos.ShouldBe(place);
            // Compared exactly and before Confirm, so even a slight shift caused by the pending
            // tile fails.
            View.ShouldBe(before);
            _player.Confirm();
            Game.Play(2);

            View.Height.ShouldBeGreaterThanOrEqualTo(before.Height);
            // Laid tiles and the free places around them must both be visible, for the next tile
            // may go to any of those places.
            Board.GameHexes.Keys.Concat(Board.BoundHexes.Keys).Where(hex => !IsSeen(hex)).ShouldBeEmpty();
            moves += View == before ? 0 : 1;
        }

        // Of 28 turns at least 3 must move the view, or it doesn't follow, and at most 16 may, or
        // it is restless.
        moves.ShouldBeInRange(3, 16);
    }

    [Fact]
    public void The_whole_land_is_seen_although_its_newest_part_is_to_lie_in_the_middle()
    {
        Game.Runtime.Screen.Set(540, 960);
        for (int turn = 0; turn < 28; turn++)
        {
            HexCoord place = Board.BoundHexes.Keys.ElementAt(turn * 7 % Board.BoundHexes.Count);
            Lay(place);
            // Asking for the newest places in the middle pulls against showing the whole land, and
            // the check below demands that the whole land wins.
            World.Require<LandInView>().Show([place, place.Neighbor(0), place.Neighbor(1)], isInMiddle: true);
            Game.Play(2);
            Board.GameHexes.Keys.Concat(Board.BoundHexes.Keys).Where(hex => !IsSeen(hex)).ShouldBeEmpty();
        }
    }

    [Fact]
    public void A_wide_land_stays_in_the_middle_of_an_upright_window()
    {
        Game.Runtime.Screen.Set(540, 960);
        for (int i = 0; i < 12; i++)
            Lay(new HexCoord(i, 0));
        // The row grows along X only, so the focus has no reason to leave Z = 0 by more than half
        // a unit.
        Manager.FocusPosition.Value.Z.ShouldBe(0, 0.5f);
    }

    [Fact]
    public void The_whole_land_is_seen_after_quick_taps_and_in_a_window_of_another_shape()
    {
        for (int i = 0; i < 16; i++)
        {
            // Only a visible place can be tapped, and the rightmost one drives the land steadily
            // to one side. The pauses of 0.2 seconds, against 2 in Lay, leave the view little time
            // to settle.
            _player.Tap(Board.BoundHexes.Keys.Where(IsSeen).MaxBy(static hex => hex.WorldPosition().X));
            Game.Play(0.2f);
            _player.Confirm();
            Game.Play(0.2f);
        }

        Game.Play(2);
        Board.BoundHexes.Keys.Where(hex => !IsSeen(hex)).ShouldBeEmpty();

        // Turning the window upright narrows the view, so the same land has to be fitted again
        // without a new tile.
        Game.Runtime.Screen.Set(720, 1280);
        Game.Play(2);
        Board.BoundHexes.Keys.Where(hex => !IsSeen(hex)).ShouldBeEmpty();
    }

    [Fact]
    public void The_whole_land_is_seen_while_a_finger_rests_at_the_edge()
    {
        // This finger is not released, so the tiles below are laid by another pointer while it
        // rests near the right edge.
        Game.Press(new Vector2(1278, 300), pointer: 2);
        Game.Play(0.6f);
        for (int i = 0; i < 12; i++)
            Lay(new HexCoord(i, 0));

        Board.BoundHexes.Keys.Where(hex => !IsSeen(hex)).ShouldBeEmpty();
    }

    [Fact]
    public void Of_a_land_that_is_too_large_the_newest_tile_is_seen_with_its_neighbours()
    {
        // More tiles are needed in the hand, since the loop lays 56.
        _player.Session.ChangeResource(SessionResourceTypes.Tiles, 60);
        for (int i = 0; i < 56; i++)
            Lay(new HexCoord(i, 0));

        IsSeen(HexCoord.Zero).ShouldBeFalse();
        // All six places around the last tile count, not just the tile. The spacing of about 30
        // pixels checked next shows how far the view may recede before it gives up on the whole
        // land.
        HexCoord.SingleRing(new HexCoord(55, 0), 1).ShouldAllBe(hex => IsSeen(hex));
        (_player.PointOf(new HexCoord(55, 0).WorldPosition()).X - _player.PointOf(new HexCoord(54, 0).WorldPosition()).X).ShouldBe(30, 2);
    }

    [Fact]
    public void A_player_who_has_zoomed_near_keeps_that_height_until_they_see_about_the_whole_land()
    {
        for (int i = 0; i < 16; i++)
            Lay(new HexCoord(i, 0));
        // The player's own zoom comes after 16 tiles; the next four must move the focus but leave
        // the height alone.
        _camera.ChangeZoom(-1);
        float height = _camera.HeightAtRest;
        for (int i = 16; i < 20; i++)
            Lay(new HexCoord(i, 0));

        _camera.HeightAtRest.ShouldBe(height);
        (IsSeen(HexCoord.Zero), IsSeen(new HexCoord(19, 0))).ShouldBe((false, true));

        // Zooming out again shows about the whole land, which lets the height follow once more:
        // all 34 tiles are seen at the end.
        _camera.ChangeZoom(1);
        for (int i = 20; i < 34; i++)
            Lay(new HexCoord(i, 0));
        (IsSeen(HexCoord.Zero), IsSeen(new HexCoord(33, 0))).ShouldBe((true, true));
    }

    [Fact]
    public void A_level_opens_again_as_it_was_left()
    {
        DirectoryInfo left;
        float height;
        // The first game is disposed before the second begins, so only the left directory carries
        // the view over.
        using (var first = new KillableGame())
        {
            for (int i = 0; i < 12; i++)
            {
                first.Place();
                first.Game.Play(2);
            }

            height = first.World.Require<CameraController>().GetGameCameraYPos()!.Value;
            first.Saves.SaveCurrentLocation(force: true);
            left = first.LeaveBehind();
        }

        height.ShouldBeGreaterThan(16);
        using KillableGame second = KillableGame.After(left);
        second.World.Require<CameraController>().GetGameCameraYPos()!.Value.ShouldBe(height, 0.01f);
    }

    /// <summary>
    /// A place is seen when its centre lies strictly inside the viewport, which runs from 0 to 1
    /// both ways, and no lasting piece of the HUD covers that point.
    /// </summary>
    private bool IsSeen(HexCoord place)
    {
        Vector3 point = _camera.GetCamera()!.WorldToViewport(place.WorldPosition());
        return point is { X: > 0 and < 1, Y: > 0 and < 1 }
            && !World.Require<HudLayout>().LastingPieces.Any(piece => piece.Contains(new Vector2(point.X, point.Y)));
    }

    /// <summary>
    /// Lays one tile as a player does. The place has to be in view; a tap that lands elsewhere
    /// fails at the check of the pending tile rather than laying a wrong one.
    /// </summary>
    private void Lay(HexCoord place)
    {
        _player.Tap(place);
        _player.Pending.ShouldNotBeNull().GridPos.ShouldBe(place);
        Game.Play(0.5f);
        _player.Confirm();
        Game.Play(2); // The view comes to rest.
    }
}
