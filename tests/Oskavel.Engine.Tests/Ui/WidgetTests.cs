/*
 * Runs the larger widgets through real input: scrolling lists, a slider, a toggle, veils with
 * holes in them and nodes pinned to a point of the world. Tests build their nodes on the shared
 * canvas, with AddList for the ones that need a list, then send touches or the wheel through the
 * TestGame and let time pass. Results are read from positions, from the changes a widget reports,
 * or from Interface.IsOver, which tells whether a point of the screen is taken by the interface.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using R3;

namespace Oskavel.Engine.Tests.Ui;

public sealed class WidgetTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly UiNode _canvas;

    public WidgetTests() => _canvas = _game.AddCanvas();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Builds a window 300 high over a content of 100 per item. Ten items make 1000, which leaves
    /// 700 to scroll. The returned list fills with the names of clicked items.
    /// </summary>
    private (ScrollView View, List<string> Clicked) AddList(int items)
    {
        List<string> clicked = [];
        UiNode window = _canvas.AddChild(new UiNode("window") { SizeDelta = new Vector2(200, 300) });
        window.Add<Image>().Alpha = 0;
        window.Add<Mask>();
        var top = new Vector2(0.5f, 1);
        // Anchor and pivot both sit at the top edge, so an AnchoredPosition.Y of 0 shows the start
        // of the list and larger values show what is further down.
        UiNode content = window.AddChild(new UiNode("content") { SizeDelta = new Vector2(200, items * 100), AnchorMin = top, AnchorMax = top, Pivot = top });
        for (int i = 0; i < items; i++)
        {
            // Places are counted from the middle of the content: of ten items the first is at 450
            // and the last at -450, each 50 from its end of the content.
            UiNode item = content.AddChild(new UiNode($"item {i}") { SizeDelta = new Vector2(200, 90), AnchoredPosition = new Vector2(0, (items - 1) * 50 - i * 100) });
            item.Add<Image>();
            item.Add<Button>().Clicked.Subscribe(_ => clicked.Add(item.Name));
        }

        // Content is set in the callback, so the view has it from the moment it is added.
        var view = window.Add<ScrollView>(made => made.Content = content);
        _game.Step();
        return (view, clicked);
    }

    [Fact]
    public void A_list_follows_the_finger_flies_on_and_comes_back_from_beyond_its_end()
    {
        (ScrollView view, List<string> clicked) = AddList(10);
        UiNode content = view.Content!;
        content.AnchoredPosition.Y.ShouldBe(0, 0.1f);
        view.NormalizedPosition.Y.ShouldBe(1, 0.001f);

        _game.Drag(view.Node, new Vector2(0, 120), frames: 12);
        // A press that turned into a drag must not click the item it began on.
        clicked.ShouldBeEmpty();
        float thrown = content.AnchoredPosition.Y;
        thrown.ShouldBeInRange(90, 130);
        _game.Play(3);
        content.AnchoredPosition.Y.ShouldBeGreaterThan(thrown + 50);
        float rest = content.AnchoredPosition.Y;
        _game.Play(1);
        // Exact equality is meant: after three seconds the list has come to rest and no longer
        // creeps.
        content.AnchoredPosition.Y.ShouldBe(rest);

        view.NormalizedPosition = Vector2.One;
        _game.Press(TestGame.PointOn(view.Node));
        _game.Move(TestGame.PointOn(view.Node) - new Vector2(0, 20));
        _game.Move(TestGame.PointOn(view.Node) - new Vector2(0, 120));
        _game.Step();
        // The finger went 120 below its start, but beyond the end the list gives way only in part.
        // After the release it springs back to 0.
        content.AnchoredPosition.Y.ShouldBeInRange(-60, -20);
        _game.Release(TestGame.PointOn(view.Node));
        _game.Play(1);
        content.AnchoredPosition.Y.ShouldBe(0, 0.1f);

        // Item 1 has its middle 150 below the top of the content, which is the middle of the
        // window again now that the list is back at its start.
        _game.Tap("item 1");
        clicked.ShouldBe(["item 1"]);
    }

    [Fact]
    public void A_list_under_two_fingers_follows_the_one_that_came_last()
    {
        (ScrollView view, _) = AddList(10);
        view.Elasticity = 0;
        Vector2 low = TestGame.PointOn(view.Node, y: 0.1f), high = TestGame.PointOn(view.Node, y: 0.7f);
        _game.Press(low);
        _game.Press(high, pointer: 2);
        for (int way = 0; way <= 60; way += 10)
        {
            _game.Move(low + new Vector2(0, way));
            _game.Move(high + new Vector2(0, way), pointer: 2);
            _game.Step();
            // Both fingers move by the same way. If both pulled, the content would go up to twice
            // as far, and a jump from one finger to the other would show as part of the 180 units
            // between them.
            view.Content!.AnchoredPosition.Y.ShouldBeInRange(0, way);
        }

        view.Content!.AnchoredPosition.Y.ShouldBeGreaterThan(40);
    }

    [Fact]
    public void A_list_is_moved_by_wheel_code_and_tweens_and_can_be_locked()
    {
        (ScrollView view, _) = AddList(10);
        UiNode content = view.Content!;
        _game.Scroll(view.Node, -1);
        _game.Play(1);
        content.AnchoredPosition.Y.ShouldBe(90, 0.1f);

        UiNode last = _game.FindNode("item 9");
        view.Shows(last).ShouldBeFalse();
        // 2000 is far beyond the 700 there are. The view brings the content back to its end, where
        // the normalized position is 0.
        content.AnchoredMoveTo(new Vector2(0, 2000), 0.3f);
        _game.Play(0.5f);
        view.Shows(last).ShouldBeTrue();
        view.NormalizedPosition.Y.ShouldBe(0, 0.001f);

        view.Enabled = false;
        // Both the drag and the wheel point back towards the start, so a view that still listened
        // would leave 0.
        _game.Drag(view.Node, new Vector2(0, -200));
        _game.Scroll(view.Node, 3);
        _game.Play(0.5f);
        view.NormalizedPosition.Y.ShouldBe(0, 0.001f);
    }

    [Fact]
    public void A_list_keeps_its_place_while_it_is_too_small_to_be_seen()
    {
        (ScrollView view, _) = AddList(10);
        view.NormalizedPosition = new Vector2(1, 0.5f);
        _game.Step();
        view.Node.LocalScale = Vector3.Zero;
        _game.Step(3);
        view.NormalizedPosition.Y.ShouldBe(0.5f, 0.001f);
        // A position set while the scale is zero has to hold as well once the list can be seen
        // again.
        view.NormalizedPosition = new Vector2(1, 0.25f);

        view.Node.LocalScale = Vector3.One;
        _game.Step();
        view.NormalizedPosition.Y.ShouldBe(0.25f, 0.001f);
    }

    [Fact]
    public void A_slider_in_a_list_takes_sideways_drags_only()
    {
        (ScrollView view, _) = AddList(10);
        UiNode bar = _game.FindNode("item 1").AddChild(new UiNode("bar") { SizeDelta = new Vector2(100, 40) });
        bar.Add<Image>();
        List<float> heard = [];
        // With whole steps up to 10 on a bar 100 wide, a tap at 0.3 gives 3 and a filling of 30.
        var slider = bar.Add<Slider>(made => (made.Max, made.IsWhole) = (10, true));
        slider.Changed.Subscribe(heard.Add);
        slider.Filling = bar.AddChild(new UiNode { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One, SizeDelta = Vector2.Zero });

        _game.Tap(TestGame.PointOn(bar, 0.3f));
        slider.Value.ShouldBe(3);
        slider.Filling.Size.X.ShouldBe(30, 0.01f);
        _game.Drag(TestGame.PointOn(bar, 0.3f), TestGame.PointOn(bar, 2f));
        slider.Value.ShouldBe(10);
        heard[^1].ShouldBe(10);
        // The drag passes over many points, but a change is reported only when the whole number
        // differs, and past the end of the bar the value stays at 10.
        heard.ShouldBeUnique();

        _game.Drag(bar, new Vector2(0, 100));
        slider.Value.ShouldBe(10);
        // An upward drag goes to the list although it began on the slider. 0.95 means 35 of the
        // 700 units; the full 100 would give about 0.86.
        view.NormalizedPosition.Y.ShouldBeLessThan(0.95f);
        slider.Max = 4;
        slider.Value.ShouldBe(4);
        slider.SetSilently(1).ShouldBeTrue();
        // Lowering Max cut the value to 4 and reported it, while SetSilently changed it to 1
        // without a report.
        heard[^1].ShouldBe(4);
    }

    [Fact]
    public void A_toggle_changes_with_each_click()
    {
        UiNode node = _canvas.AddChild("toggle");
        node.Add<Image>();
        UiNode mark = node.AddChild("mark");
        var toggle = node.Add<Toggle>(made => made.CheckedLook = mark.Add<Group>());
        List<bool> heard = [];
        toggle.Changed.Subscribe(heard.Add);
        mark.Get<Group>()!.Alpha.ShouldBe(0);

        _game.Tap(node);
        // The mark fades in, so its alpha is read only after some time.
        _game.Play(0.3f);
        mark.Get<Group>()!.Alpha.ShouldBe(1);
        _game.Tap(node);
        toggle.IsChecked = false;
        toggle.SetSilently(true);
        // Setting the value it already has reports nothing, and neither does SetSilently.
        heard.ShouldBe([true, false]);
    }

    [Fact]
    public void Touches_pass_through_the_hole_in_a_veil()
    {
        int clicks = 0;
        UiNode button = _canvas.AddChild(new UiNode("button") { SizeDelta = new Vector2(100, 50) });
        button.Add<Image>();
        button.Add<Button>().Clicked.Subscribe(_ => clicks++);
        UiNode veil = _game.AddCanvas(order: 1).AddChild(new UiNode("veil") { SizeDelta = new Vector2(1280, 720) });
        var dimming = veil.Add<Dimming>();
        _game.Tap(button);
        clicks.ShouldBe(0);

        dimming.Hole = button;
        _game.Tap(button);
        clicks.ShouldBe(1);

        // The left and the bottom edge are open, the right and the top one are not.
        button.AnchoredPosition = new Vector2(200, 100);
        // The lower left corner. The button is 100 by 50, so the offsets below land exactly on its
        // right and its top edge.
        Vector2 corner = TestGame.PointOn(button, 0, 0);
        dimming.IsHit(Vector2.Zero, Ray(corner)).ShouldBeFalse();
        dimming.IsHit(Vector2.Zero, Ray(corner + new Vector2(100, 20))).ShouldBeTrue();
        dimming.IsHit(Vector2.Zero, Ray(corner + new Vector2(20, 50))).ShouldBeTrue();
        // The button has moved since Hole was set, so this click shows that the hole moves with
        // it.
        _game.Tap(button);
        clicks.ShouldBe(2);

        Ray Ray(Vector2 screen) => button.Canvas!.Camera!.ScreenRay(screen);
    }

    [Fact]
    public void A_blackout_is_open_between_its_corners()
    {
        UiNode veil = _canvas.AddChild(new UiNode("veil") { SizeDelta = new Vector2(1280, 720) });
        var blackout = veil.Add<Blackout>();
        Interface.IsOver(new Vector2(640, 360)).ShouldBeTrue();

        UiNode bright = _canvas.AddChild(new UiNode("bright") { AnchoredPosition = new Vector2(100, 0) });
        Vector3[] corners = new Vector3[4];
        bright.GetWorldCorners(corners);
        blackout.SetHole(corners);
        Interface.IsOver(TestGame.PointOn(bright)).ShouldBeFalse();
        Interface.IsOver(TestGame.PointOn(bright, 1.1f)).ShouldBeTrue();
        // The corners now run the other way round, and the hole must be the same.
        corners.AsSpan().Reverse();
        blackout.SetHole(corners);
        Interface.IsOver(TestGame.PointOn(bright)).ShouldBeFalse();
    }

    [Fact]
    public void Spotlights_follow_their_nodes()
    {
        UiNode first = _canvas.AddChild("first"), second = _canvas.AddChild(new UiNode("second") { AnchoredPosition = new Vector2(320, 180) });
        var lights = _canvas.AddChild(new UiNode("veil") { SizeDelta = new Vector2(1280, 720) }).Add<Spotlights>();
        lights.Bright.AddRange([first, second]);
        // Touches pass through the veil until Smoothness is set, even away from the bright nodes.
        Interface.IsOver(new Vector2(5, 5)).ShouldBeFalse();

        lights.Smoothness = 0.1f;
        Interface.IsOver(new Vector2(5, 5)).ShouldBeTrue();
        Interface.IsOver(TestGame.PointOn(second)).ShouldBeFalse();

        first.Destroy();
        second.SizeDelta = new Vector2(128, 72);
        _game.Step();
        Vector4 hole = lights.Material!.Values["_Hole0"];
        // The hole is left, bottom, width and height as parts of the screen. The middle is at 960
        // of 1280 and 540 of 720, so (960 - 64) / 1280 = 0.7, (540 - 36) / 720 = 0.7, and the size
        // is 0.1 each way.
        Vector4.Distance(hole, new Vector4(0.7f, 0.7f, 0.1f, 0.1f)).ShouldBeLessThan(1e-4f);
        // With the first node destroyed the second moves up to _Hole0, and the place it had must
        // be cleared or its old hole would stay open.
        lights.Material.Values["_Hole1"].ShouldBe(Vector4.Zero);
    }

    [Fact]
    public void A_pinned_node_stays_over_its_point_of_the_world()
    {
        var camera = _game.Runtime.World.Scene.Add("board camera").Add<Camera>();
        camera.Object.Position = new Vector3(0, 10, 0);
        // Looks straight down from a height of 10, so the origin of the world is in the middle of
        // the screen.
        camera.Object.Rotation = Rotations.Euler(90, 0, 0);
        UiNode node = _canvas.AddChild(new UiNode("pinned"));
        node.LocalPosition = new Vector3(0, 0, -3);
        // Height 10 is half way between 5 and 15, which gives a scale of 1.5. The node is placed
        // as soon as this is added, without a frame, and keeps its own Z.
        var pinned = node.Add<Pinned>(made => (made.Camera, made.ScaleByHeight) = (camera, Curve.Straight((5, 2), (15, 1))));
        node.AnchoredPosition.Length().ShouldBeLessThan(0.01f);
        node.LocalPosition.Z.ShouldBe(-3);
        node.LocalScale.X.ShouldBe(1.5f, 0.001f);

        SceneObject thing = _game.Runtime.World.Scene.Add("thing");
        pinned.Thing = thing;
        thing.Position = new Vector3(1, 0, 0);
        _game.Step();
        Vector3 seen = camera.WorldToScreen(thing.Position);
        Vector2.Distance(TestGame.PointOn(node), new Vector2(seen.X, seen.Y)).ShouldBeLessThan(0.1f);

        pinned.StaysInside = true;
        pinned.Margin = new Insets(40, 0);
        thing.Position = new Vector3(100, 0, 0);
        _game.Step();
        // Half the width of 1280 less the margin of 40.
        node.AnchoredPosition.X.ShouldBe(600, 0.1f);
    }
}
