using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tests.Ui.Screens;

namespace Oskavel.Game.Tests.Flow.Shell;

/// <summary>The view goes along with the tiles that a player lays.</summary>
public sealed class FollowedTilesTests : FirstLevelFixture
{
    private readonly Player _player;

    public FollowedTilesTests()
    {
        _player = new Player(Game);
        Manager.Config.ConnectionRewardSettings = []; // So that the level isn't won.
    }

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
            place = place.Neighbor(i / 5);
            Lay(place);
        }
    }

    [Fact]
    public void The_view_steps_back_from_a_growing_land_until_the_player_zooms()
    {
        CameraController camera = World.Require<CameraController>();
        for (int i = 0; i < 5; i++)
            Lay(new HexCoord(i, 0));
        camera.Zoom.Value.ShouldBe(camera.Config.ZoomAtRest, 0.001f);
        Manager.FocusPosition.Value.ShouldBe(World.Require<GridBehaviour>().GetGridBounds.Center);

        camera.ChangeZoom(-0.2f);
        Game.Play(2);
        float height = camera.HeightAtRest;
        Lay(new HexCoord(5, 0));
        camera.HeightAtRest.ShouldBe(height, 0.001f);
    }

    [Fact]
    public void A_level_opens_again_as_it_was_left()
    {
        DirectoryInfo left;
        float height;
        using (var first = new KillableGame())
        {
            for (int i = 0; i < 6; i++)
            {
                first.Place();
                first.Game.Play(2);
            }

            height = first.World.Require<CameraController>().GetGameCameraYPos()!.Value;
            first.Saves.SaveCurrentLocation(force: true);
            left = first.LeaveBehind();
        }

        height.ShouldBeGreaterThan(17);
        using KillableGame second = KillableGame.After(left);
        second.World.Require<CameraController>().GetGameCameraYPos()!.Value.ShouldBe(height, 0.01f);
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
