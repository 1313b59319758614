using System.Numerics;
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
        Game.Step(5);
        camera.Zoom.Value.ShouldBe(0.6f, 0.001f);
        Game.Release(minus + new Vector2(300, 0));
        Game.Step(5);
        camera.Zoom.Value.ShouldBe(0.6f, 0.021f);

        Vector2 turn = TestGame.PointOn(Game.FindNode("rotate"));
        Game.Press(turn);
        Game.Step(5);
        camera.RotationFactor.Value.ShouldBe(10, 0.001f);
        Game.Release(turn);
        Game.Step();
    }

    [Fact]
    public void They_show_only_for_those_who_want_them_and_while_they_work()
    {
        IsSeen("minus").ShouldBeTrue();
        World.Require<InputManager>().SetZoomEnabled(false);
        IsSeen("minus").ShouldBeFalse();
        IsSeen("rotate").ShouldBeTrue();
        World.Require<InputManager>().SetZoomEnabled(true);
        GameModel.SetBoolParam(GameKeys.ControlsButtonsEnabled, false);
        IsSeen("minus").ShouldBeFalse();
        IsSeen("rotate").ShouldBeFalse();
    }
}
