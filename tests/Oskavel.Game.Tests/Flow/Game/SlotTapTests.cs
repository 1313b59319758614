/*
 * Checks in the first level where a tap on a slot counts, how far a finger may slide before the
 * tap becomes a drag, and that neither the view nor a waiting tile jumps when a drag begins. World
 * points are turned into screen points through the player helper, so the camera has to be at rest
 * before a point is taken. The tests read the outcome from the pending tile and from the manager's
 * focus position.
 */
using System.Numerics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Flow.Cameras;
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
            // The corners lie one unit from the middle, at 30 degrees and then every 60. So 1.05
            // is just outside the slot and 0.97 just inside.
            var towardsCorner = new Vector3(cos, 0, sin);
            Game.Play(1); // The camera comes to rest.

            // The outer tap comes first, while no tile is waiting, so that null proves it was
            // refused. Cancelling at the end of the round restores this for the next corner.
            Game.Tap(player.PointOf(towardsCorner * 1.05f));
            player.Pending.ShouldBeNull();
            Game.Tap(player.PointOf(towardsCorner * 0.97f));
            player.Pending.ShouldNotBeNull().GridPos.ShouldBe(HexCoord.Zero);
            player.Cancel();
        }
    }

    [Theory]
    [InlineData(0, 1280, 720, 96)]
    [InlineData(1, 1280, 720, 96)]
    [InlineData(1, 2560, 1440, 192)]
    [InlineData(0.5f, 720, 1280, 160)]
    public void A_tap_may_slide_as_far_as_on_a_button_from_near_and_far_and_on_every_screen(float zoom, int width, int height, float dpi)
    {
        // Multiplied by the dpi these become pixels: at 96 dpi a slide of 7.2 is still a tap and
        // one of 11.52 is a drag.
        const float Tap = 0.075f, Drag = 0.12f; // In inches.
        var player = new Player(Game);
        Game.Runtime.Screen.Set(width, height, dpi);
        World.Require<CameraController>().SetZoom(zoom);
        Game.Play(2);
        foreach (Vector2 way in (Vector2[])[Vector2.UnitX, Vector2.UnitY, -Vector2.UnitX])
        {
            Vector3 focus = Manager.FocusPosition.Value;
            Slide(way * Tap * dpi);
            player.Pending.ShouldNotBeNull().SextantRotation.Value.ShouldBe(0);
            player.Cancel();
            Manager.SetFocusPosition(focus);
            Game.Play(1);

            Slide(way * Drag * dpi);
            player.Pending.ShouldBeNull();
            // The drag has moved the view, so it is put back and given time to settle before the
            // next direction.
            Manager.SetFocusPosition(focus);
            Game.Play(1);
        }

        // The slot's screen point is worked out anew for each slide, since zoom and focus change
        // it.
        void Slide(Vector2 by) => Game.Drag(player.PointOf(Vector3.Zero), player.PointOf(Vector3.Zero) + by);
    }

    [Fact]
    public void What_a_drag_moves_does_not_jump_when_the_drag_begins()
    {
        var player = new Player(Game);
        Vector2 finger = player.PointOf(new Vector3(2, 0, 0));
        Game.Press(finger);
        List<float> steps = [];
        for (int pixel = 1; pixel <= 20; pixel++)
        {
            Vector3 before = Manager.FocusPosition.Value;
            Game.Move(finger + new Vector2(pixel, 0));
            Game.Step();
            steps.Add(Vector3.Distance(before, Manager.FocusPosition.Value));
        }

        Game.Release(finger + new Vector2(20, 0));
        Game.Step();
        // The last step is plain dragging by one pixel. If the view caught up on the pixels held
        // back at the start, one step would be larger than that.
        steps.Max().ShouldBe(steps[^1], tolerance: 0.001f);
        // 7 of the 20 pixels pass without moving the view, as the slack of a tap.
        steps.Count(step => step > 0).ShouldBe(13);

        // The view still glides to the new tile while a finger already rests beside it.
        Manager.SetFocusPosition(new Vector3(3, 0, 1));
        Game.Play(2);
        player.Tap(HexCoord.Zero);
        Manager.SetFocusPosition(Vector3.Zero);
        finger = player.PointOf(new Vector3(-2, 0, 0));
        Game.Press(finger);
        // The ground slides along beneath the resting finger during this second. That must not
        // count as turning the tile, nor may the small movement that follows.
        Game.Play(1);
        Game.Move(finger + new Vector2(0, 10));
        Game.Step();
        player.Pending!.SextantRotation.Value.ShouldBe(0);
    }
}
