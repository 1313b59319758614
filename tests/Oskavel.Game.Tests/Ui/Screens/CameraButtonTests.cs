/*
 * Operates the zoom and rotate buttons of the first level through simulated touches and compares
 * the result with the values in CameraController. A held button moves the view every frame, while
 * a short tap starts an animated step, so the tests count frames for the first and let seconds
 * pass for the second. The last test turns the buttons off by way of InputManager and of a game
 * parameter.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.Tests.Ui.Screens;

public sealed class CameraButtonTests : FirstLevelFixture
{
    [Fact]
    public void The_view_moves_as_long_as_a_button_is_held()
    {
        CameraController camera = World.Require<CameraController>();
        camera.SetZoom(0.5f);
        Vector2 minus = TestGame.PointOn(Game.FindNode("minus"));
        Game.Press(minus);
        Game.Step(20);
        // 20 frames at 0.02 each lead from 0.5 to 0.9.
        camera.Zoom.Value.ShouldBe(0.9f, 0.001f);
        // The finger leaves the button before it lifts, and the hold must end all the same. The
        // tolerance of 0.021 allows for one more frame of movement.
        Game.Release(minus + new Vector2(300, 0));
        Game.Step(5);
        camera.Zoom.Value.ShouldBe(0.9f, 0.021f);

        Vector2 turn = TestGame.PointOn(Game.FindNode("rotate"));
        Game.Press(turn);
        Game.Step(20);
        // The view turns by 2 in each frame.
        camera.RotationFactor.Value.ShouldBe(40, 0.001f);
        Game.Release(turn);
        Game.Step();
    }

    [Fact]
    public void A_click_makes_a_step_that_one_sees_until_the_button_is_at_its_end()
    {
        CameraController camera = World.Require<CameraController>();
        Button plus = Game.FindNode("plus").Require<Button>(), minus = Game.FindNode("minus").Require<Button>();
        (plus.IsInteractable, minus.IsInteractable).ShouldBe((false, true));

        Game.Tap("minus");
        Game.Play(0.5f);
        camera.Zoom.Value.ShouldBe(0.3f, 0.001f);
        (plus.IsInteractable, minus.IsInteractable).ShouldBe((true, true));

        // A step is 0.3, so three more would lead from 0.3 to 1.2; the zoom stops at 1 and minus
        // is disabled there.
        for (int i = 0; i < 3; i++)
            Game.Tap("minus");
        Game.Play(1);
        camera.Zoom.Value.ShouldBe(1);
        (plus.IsInteractable, minus.IsInteractable).ShouldBe((true, false));
    }

    [Fact]
    public void They_show_only_for_those_who_want_them_and_while_they_work()
    {
        IsSeen("minus").ShouldBeTrue();
        World.Require<InputManager>().SetZoomEnabled(false);
        Game.Play(Moment);
        IsSeen("minus").ShouldBeFalse();
        IsSeen("rotate").ShouldBeTrue();
        // Zoom is allowed again first, so that the parameter alone can be what hides the buttons
        // in the next checks.
        World.Require<InputManager>().SetZoomEnabled(true);
        GameModel.SetBoolParam(GameKeys.ControlsButtonsEnabled, false);
        Game.Play(Moment);
        IsSeen("minus").ShouldBeFalse();
        IsSeen("rotate").ShouldBeFalse();
    }
}
