/*
 * Plays a level at three window sizes and measures where things land on the screen. The tray's
 * node gives a rectangle in screen points, and the corners of the shadow-casting meshes of the
 * tile in hand, with their shadows, are projected through the tray's camera and must fall inside
 * it. The game camera's focus is then checked against the space the tray leaves free.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tests.Ui.Screens;

namespace Oskavel.Game.Tests.Generation.Hand;

public sealed class TrayTests : FirstLevelFixture
{
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(800, 450)]
    [InlineData(720, 1280)]
    public void The_hand_and_its_shadows_stay_on_the_tray_and_the_focus_lies_in_the_free_part(int width, int height)
    {
        Game.Runtime.Screen.Set(width, height);
        Game.Play(3);
        UiNode trayNode = World.Require<BoardRoom>().Tray;
        Rect tray = Rect.FromCorners(TestGame.PointOn(trayNode, 0, 0), TestGame.PointOn(trayNode, 1, 1));
        (tray.Y > 10 && tray.XMax < width - 10).ShouldBeTrue("the tray keeps off the window's edge");

        Camera handCamera = trayNode.Canvas!.Camera!;
        SceneObject tiles = World.Require<TileToPlace>().VisualRoot;
        Vector3 sun = handCamera.Object.Parent!.GetInChildren<Light>()!.Object.Forward;
        MeshRenderer table = tiles.GetAllInChildren<MeshRenderer>().Single(part => part.Mesh!.Name == "Table");
        float tableHeight = Vector3.Transform(table.Mesh!.Positions[0], table.ToWorld).Y;
        Vector3[] corners =
        [
            .. tiles.GetAllInChildren<MeshRenderer>().Where(part => part.CastsShadow)
                .SelectMany(part => part.Mesh!.Positions.Select(corner => Vector3.Transform(corner, part.ToWorld))),
        ];
        corners.ShouldNotBeEmpty();
        // Each corner slides along the light to the table's height: 2 above it with sun.Y at -1
        // gives a factor of 2, so it ends 2 lower.
        corners.Concat(corners.Select(corner => corner + sun * ((tableHeight - corner.Y) / sun.Y)))
            .Select(handCamera.WorldToScreen)
            .Count(point => !tray.Contains(new Vector2(point.X, point.Y))).ShouldBe(0);

        Vector3 focus = World.Require<GameCamera>().Camera.WorldToScreen(Manager.FocusPosition.Value);
        // Halfway between the tray's upper edge and the label; sideways a 1280 wide landscape
        // window expects 588.8, a 720 wide portrait one 360.
        focus.Y.ShouldBe((tray.YMax + TestGame.PointOn(Game.FindNode("Tiles left"), y: 0).Y) / 2, tolerance: 5);
        focus.X.ShouldBe(width > height ? width * 0.46f : width / 2f, tolerance: 5);
    }
}
