/*
 * Checks how a node's anchors, pivot, offsets and size determine its place, and how a canvas
 * scales to the screen. The first and third tests need no canvas, since a node's geometry follows
 * from its parents alone. The others use a canvas from TestGame, where world positions,
 * reparenting and camera projection come in. Values are read right after a change, without
 * stepping a frame, so they must be up to date at once.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Engine.Tests.Ui;

public sealed class NodeTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_node_hangs_at_its_anchors_and_follows_its_parent()
    {
        var parent = new UiNode { SizeDelta = new Vector2(400, 200) };
        UiNode corner = parent.AddChild(new UiNode
        {
            AnchorMin = Vector2.One,
            AnchorMax = Vector2.One,
            Pivot = Vector2.One,
            SizeDelta = new Vector2(50, 20),
            AnchoredPosition = new Vector2(-10, -10),
        });
        UiNode filling = parent.AddChild(new UiNode { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One, SizeDelta = new Vector2(-20, -40) });
        UiNode inside = filling.AddChild(new UiNode { AnchorMin = Vector2.Zero, AnchorMax = new Vector2(0.5f, 1), SizeDelta = Vector2.Zero });

        // The parent's upper right corner lies at (200, 100) from its centre, and the anchored
        // position takes 10 off each axis.
        corner.LocalPosition.ShouldBe(new Vector3(190, 90, 0));
        // Between spread anchors SizeDelta is added to the parent's size: 400 - 20 = 380 and 200 -
        // 40 = 160.
        filling.Size.ShouldBe(new Vector2(380, 160));
        inside.Size.ShouldBe(new Vector2(190, 160));

        parent.SizeDelta = new Vector2(600, 100);
        corner.LocalPosition.ShouldBe(new Vector3(290, 40, 0));
        corner.Rect.ShouldBe(new Rect(-50, -20, 50, 20));
        filling.Size.ShouldBe(new Vector2(580, 60));
        inside.Size.ShouldBe(new Vector2(290, 60));
        inside.LocalPosition.X.ShouldBe(-145);
    }

    [Fact]
    public void A_place_in_the_world_is_turned_back_into_an_anchored_one()
    {
        UiNode canvas = _game.AddCanvas();
        UiNode node = canvas.AddChild(new UiNode { AnchorMin = Vector2.Zero, AnchorMax = Vector2.Zero });
        node.Position = canvas.Position;
        // The anchor is the canvas's lower left corner, so the centre of 1280 by 720 is at (640,
        // 360).
        node.AnchoredPosition.X.ShouldBe(640, 0.01f);
        node.AnchoredPosition.Y.ShouldBe(360, 0.01f);

        node.LocalPosition += new Vector3(5, 6, 0);
        node.AnchoredPosition.X.ShouldBe(645, 0.01f);

        // Under another parent it stays where it is, or keeps its place between the anchors, as asked.
        UiNode other = canvas.AddChild(new UiNode { SizeDelta = new Vector2(200, 200), AnchoredPosition = new Vector2(100, 0) });
        Vector3 before = node.Position;
        node.SetParent(other);
        Vector3.Distance(node.Position, before).ShouldBeLessThan(1e-4f);
        // The other node's lower left corner is at 640 on the canvas, so the unmoved node at 645
        // is now 5 from its anchor.
        node.AnchoredPosition.X.ShouldBe(5, 0.01f);

        node.SetParent(canvas, keepWorldPlace: false);
        node.AnchoredPosition.X.ShouldBe(5, 0.01f);
        // This time the anchored 5 is kept and the node moves: 5 - 640 = -635 from the canvas's
        // centre.
        node.LocalPosition.X.ShouldBe(-635, 0.01f);
    }

    [Fact]
    public void Offsets_move_one_corner_each()
    {
        var parent = new UiNode { SizeDelta = new Vector2(400, 200) };
        // The uneven pivot means that moving one corner has to change both size and anchored
        // position, or the opposite corner would shift.
        UiNode node = parent.AddChild(new UiNode { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One, Pivot = new Vector2(0.25f, 1) });
        node.OffsetMin = new Vector2(10, 20);
        node.OffsetMax = new Vector2(-30, -40);

        node.Size.ShouldBe(new Vector2(360, 140));
        Span<Vector3> corners = stackalloc Vector3[4];
        node.GetWorldCorners(corners);
        // The corners run from lower left to upper left, upper right and lower right. The left
        // edge, for instance, is -200 + 10 = -190.
        corners.ToArray().ShouldBe([new(-190, -80, 0), new(-190, 60, 0), new(170, 60, 0), new(170, -80, 0)]);

        node.OffsetMin = Vector2.Zero;
        node.OffsetMax.ShouldBe(new Vector2(-30, -40));
        node.Size.ShouldBe(new Vector2(370, 160));
    }

    [Fact]
    public void A_canvas_fills_the_view_of_its_camera_on_every_screen()
    {
        UiNode canvas = _game.AddCanvas();
        UiNode corner = canvas.AddChild(new UiNode { AnchorMin = Vector2.One, AnchorMax = Vector2.One });
        canvas.Size.ShouldBe(new Vector2(1280, 720));
        TestGame.PointOn(corner).ShouldBe(new Vector2(1280, 720));

        _game.Runtime.Screen.Set(720, 1280);
        canvas.Size.X.ShouldBe(720, 0.1f);
        canvas.Size.Y.ShouldBe(1280, 0.1f);
        canvas.Get<Canvas>()!.PixelsPerUnit.ShouldBe(1, 1e-4f);

        // In both cases the shorter side is 720 units: 540 pixels make a scale of 0.75, and 1200 /
        // 0.75 = 1600.
        foreach ((int width, int height, Vector2 units) in new[] { (540, 1200, new Vector2(720, 1600)), (1900, 800, new Vector2(1710, 720)) })
        {
            _game.Runtime.Screen.Set(width, height);
            Vector2.Distance(canvas.Size, units).ShouldBeLessThan(0.1f);
        }

        _game.Runtime.Screen.Set(720, 1280);
        // With zero, the width alone sets the scale, so 1280 units span the 720 pixels while the
        // corner still meets the corner of the screen.
        canvas.Get<Canvas>()!.MatchHeight = 0;
        canvas.Size.X.ShouldBe(1280, 0.1f);
        Vector2 seen = TestGame.PointOn(corner);
        seen.X.ShouldBe(720, 0.1f);
        seen.Y.ShouldBe(1280, 0.1f);

        // A plain child of a node has a world position too.
        SceneObject thing = corner.AddChild(new SceneObject("Tile"));
        thing.Position.ShouldBe(corner.Position);
        _game.Runtime.World.Require<Oskavel.Engine.Graphics.Camera>().WorldToViewport(thing.Position).X.ShouldBe(1, 1e-4f);
    }
}
