using System.Numerics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Tests.Ui.Screens;

namespace Oskavel.Game.Tests.Flow.Game;

/// <summary>Taps on a free slot, with the settings that the game ships.</summary>
public sealed class SlotTapTests : FirstLevelFixture
{
    [Fact]
    public void A_slot_takes_a_tap_up_to_each_of_its_corners_and_none_beyond()
    {
        var player = new Player(Game);
        for (int corner = 0; corner < 6; corner++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.PI / 6 + corner * MathF.PI / 3);
            var towardsCorner = new Vector3(cos, 0, sin);
            Game.Play(1); // The camera comes to rest.

            Game.Tap(player.PointOf(towardsCorner * 1.05f));
            player.Pending.ShouldBeNull();
            Game.Tap(player.PointOf(towardsCorner * 0.97f));
            player.Pending.ShouldNotBeNull().GridPos.ShouldBe(HexCoord.Zero);
            player.Cancel();
        }
    }
}
