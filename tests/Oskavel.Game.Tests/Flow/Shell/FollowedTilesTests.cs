using System.Numerics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Ui.Screens;

namespace Oskavel.Game.Tests.Flow.Shell;

/// <summary>How the view goes along with the tiles that a player lays.</summary>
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

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    [InlineData(800, 500)]
    public void The_land_grows_in_every_direction_by_taps_alone_and_the_view_moves_only_when_it_must(int width, int height)
    {
        Game.Runtime.Screen.Set(width, height);
        Game.Play(2);
        HexCoord place = HexCoord.Zero;
        Lay(place);
        float way = 0;
        for (int i = 0; i < 29; i++)
        {
            place = place.Neighbor(i / 5);
            Vector3 view = _camera.GetViewedPoint();
            Lay(place);
            way += Vector3.Distance(view, _camera.GetViewedPoint());
        }

        way.ShouldBeLessThan(42, "following every tile would be 50");
    }

    [Fact]
    public void The_view_waits_beneath_a_finger_and_a_drag_begins_where_it_is()
    {
        Lay(HexCoord.Zero);
        Manager.SetFocusPosition(new Vector3(4, 0, 0));
        Game.Play(0.3f);
        Vector3 view = _camera.GetViewedPoint();
        view.X.ShouldBeInRange(0.5f, 3.5f);

        Vector2 finger = _player.PointOf(view + Vector3.UnitZ);
        Game.Press(finger);
        Game.Play(1);
        Vector3.Distance(_camera.GetViewedPoint(), view).ShouldBeLessThan(0.1f);
        Game.Move(finger + new Vector2(20, 0));
        Game.Play(1);
        _camera.GetViewedPoint().X.ShouldBeInRange(view.X - 1, view.X - 0.1f);
        Game.Release(finger + new Vector2(20, 0));
    }

    private void Lay(HexCoord place)
    {
        _player.Tap(place);
        _player.Pending.ShouldNotBeNull().GridPos.ShouldBe(place);
        Game.Play(0.5f);
        _player.Confirm();
        Game.Play(2); // The view comes to rest.
    }
}
