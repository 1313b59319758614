using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Tests.Flow.Game;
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

    private void Lay(HexCoord place)
    {
        _player.Tap(place);
        _player.Pending.ShouldNotBeNull().GridPos.ShouldBe(place);
        Game.Play(0.5f);
        _player.Confirm();
        Game.Play(2); // The view comes to rest.
    }
}
