/*
 * Feeds pointers, wheel and keys into a running game scene and checks what InputManager makes of
 * them. The constructor keeps levels from starting, puts one button on a canvas and writes the
 * pointer streams into a shared list of words, whose order is the order of the events. Tests push
 * events, step the game so that they are handled, and read the list or their own subscriptions. A
 * recurring rule is that whatever begins on the button doesn't reach the board.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Input;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Tests.Scenes;
using R3;

namespace Oskavel.Game.Tests.Flow.Shell;

public sealed class InputManagerTests : IDisposable
{
    /// <summary>
    /// The centre of a window of 1280 by 720, where nothing of the interface lies.
    /// </summary>
    private static readonly Vector2 Middle = new(640, 360);
    private static readonly Vector2 OnButton = new(100, 100);

    private readonly TestGame _game = new();
    /// <summary>
    /// Grows over a whole test, so a test that counts afresh has to clear it.
    /// </summary>
    private readonly List<string> _told = [];
    private readonly InputManager _input;

    public InputManagerTests()
    {
        World world = _game.LoadGameScene();
        world.Require<GameManager>().Enabled = false; // So that no level begins.
        _game.Step(2);
        _input = world.Require<InputManager>();

        Camera interfaceCamera = world.Scene.Add("Interface camera").Add<Camera>(camera => camera.IsOrthographic = true);
        UiNode canvas = world.Scene.Add(new UiNode("Canvas")).Add<Canvas>(canvas =>
        {
            canvas.Camera = interfaceCamera;
            canvas.ReferenceSize = new Vector2(1280, 720);
        }).Node;
        // Anchored positions count from the middle of the canvas, so (100, 100) - (640, 360) =
        // (-540, -260) puts the button under OnButton, 80 units wide and high.
        canvas.AddChild(new UiNode("Button") { AnchoredPosition = OnButton - Middle, Size = new Vector2(80, 80) }).Add<Image>().Node.Add<Button>();

        _input.OnPointerDown.Subscribe(_ => _told.Add("down"));
        _input.OnPointerUp.Subscribe(_ => _told.Add("up"));
        _input.OnPointerDownWorldAsObservable().Subscribe(_ => _told.Add("down on ground"));
        _input.OnClickWorldAsObservable().Subscribe(_ => _told.Add("click"));
        _input.OnWorldDragStartedAsObservable().Subscribe(_ => _told.Add("drag started"));
        _input.OnWorldDragDeltaAsObservable().Subscribe(_ => _told.Add("dragged"));
        _input.OnPointerUpWorldAsObservable().Subscribe(_ => _told.Add("up on ground"));
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_press_and_its_release_are_told_in_order_even_within_one_frame()
    {
        // Three events wait for a single step. The finger moves by one pixel each way, which
        // already counts as a drag and yet leaves the release a tap on the ground.
        _game.Press(Middle);
        _game.Move(Middle + Vector2.One);
        _game.Release(Middle + Vector2.One);
        _game.Step();

        _told.ShouldBe(["down", "down on ground", "click", "drag started", "dragged", "up", "up on ground"]);
    }

    [Fact]
    public void Only_a_clean_tap_beside_the_interface_is_told_as_one()
    {
        _game.Tap(OnButton);
        _told.ShouldBe(["down", "up"]);
        // A drag that begins or ends on the button is no tap on the ground.
        _game.Drag(OnButton, Middle);
        _game.Drag(Middle, OnButton);

        // A second finger spoils the tap of the first, even though neither moves.
        _game.Press(Middle);
        _game.Press(Middle + new Vector2(200, 0), pointer: 2);
        _game.Release(Middle + new Vector2(200, 0), pointer: 2);
        _game.Release(Middle);
        _game.Step();

        // ReleaseAll ends the press before its own release arrives, so the late release mustn't
        // pass for a tap.
        _game.Press(Middle, pointer: 0);
        _game.Runtime.Input.ReleaseAll();
        _game.Release(Middle, pointer: 0);
        _game.Step();

        _told.ShouldNotContain("up on ground");
        // The bare "up" still comes for gestures that are no taps; the first of the five belongs
        // to the tap on the button.
        _told.Count(what => what == "up").ShouldBe(5);

        // The same pointer taps properly once more, which shows that the interrupted press left
        // nothing behind.
        _game.Press(Middle, pointer: 0);
        _game.Release(Middle, pointer: 0);
        _game.Step();
        _told.Count(what => what == "up on ground").ShouldBe(1);
    }

    [Fact]
    public void The_second_click_on_a_button_that_has_gone_is_none_on_the_ground()
    {
        _game.Tap("Button");
        // With the button gone the point lies over open ground, but a quick second click was meant
        // for the button and is told without the ground.
        _game.Find("Button").SetActive(false);
        _told.Clear();
        _game.Press(OnButton);
        _game.Release(OnButton);
        _game.Step();
        _told.ShouldBe(["down", "up"]);
        _game.Tap(Middle);
        _told.ShouldContain("up on ground");

        _told.Clear();
        // After a tap elsewhere the same point counts as ground again, so the protection doesn't
        // last.
        _game.Tap(OnButton);
        _told.ShouldContain("up on ground");
    }

    [Fact]
    public void A_tap_on_the_sky_is_none_on_the_ground()
    {
        // Switched off first, so that it doesn't steer the camera away from the angle set next.
        _game.Runtime.World.Require<CameraViewBlend>().Enabled = false;
        // A pitch of -20 degrees raises the view above the horizon, and the ray through the middle
        // meets no ground.
        _game.Runtime.World.Require<CameraController>().GetCamera()!.Object.LocalEuler = new Vector3(-20, 0, 0);
        _game.Tap(Middle);
        _told.ShouldBe(["down", "up"]);
    }

    /// <summary>
    /// A yaw of 0 alone couldn't tell movement in the view's axes from movement in the world's; 70
    /// degrees sets them apart.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(70)]
    public void A_drag_goes_as_far_over_the_ground_as_the_pointer_over_the_screen(float yaw)
    {
        _game.Runtime.World.Require<GameManager>().SetFocusDirection(Vector3.Transform(Vector3.UnitZ, Rotations.AboutY(yaw)));
        _game.Step(2);
        Vector3 pressed = default, released = default, delta = default;
        _input.OnPointerDownWorldAsObservable().Subscribe(point => pressed = point);
        _input.OnDragWorldAsObservable().Subscribe(point => released = point);
        // The deltas are summed, so the total must match the way from the first to the last point
        // however many steps the drag takes.
        _input.OnWorldDragDeltaAsObservable().Subscribe(moved => delta += moved);

        // The lens shift is a share of the window, and Middle * 2 is its full size: a shift of 0.1
        // in Y would move the point by 72 pixels. From there a drag straight up has no sideways
        // part.
        Vector2 focus = Middle + _game.Runtime.World.Require<GameCamera>().View.LensShift * Middle * 2;
        _game.Drag(focus, focus + new Vector2(0, 100));
        delta.X.ShouldBe(0, 0.001f);
        delta.Z.ShouldBeGreaterThan(2);
        delta = default;
        _game.Drag(new Vector2(300, 500), new Vector2(800, 200));

        // The summed delta is in the view's axes; turning it by the yaw gives world axes, in which
        // the ground points are told.
        Vector3.Distance(Vector3.Transform(delta, Rotations.AboutY(yaw)), released - pressed).ShouldBeLessThan(0.001f);
    }

    [Fact]
    public void A_pinch_begins_where_the_fingers_are()
    {
        var zooms = new List<(float Delta, bool JustStarted)>();
        var turns = new List<float>();
        _input.OnZoomDeltaAsObservable().Subscribe(zooms.Add);
        _input.OnCameraRotationAsObservable().Subscribe(turns.Add);
        // Pixels in a centimetre at 96 dots per inch, about 37.8. Zoom deltas are told in
        // centimetres between the fingers.
        const float Centimetre = 96 / 2.54f;

        // The first finger wanders before the second comes down, so a pinch measured from its
        // first press would start with a wrong distance.
        _game.Press(new Vector2(200, 600));
        _game.Move(Middle);
        _game.Press(Middle + new Vector2(4 * Centimetre, 0), pointer: 2);
        _game.Step();
        _input.MultitouchIsActive.Value.ShouldBeTrue();
        // The distance shrinks from 4 to 3.5 centimetres, which gives 0.5; the next move keeps 3.5
        // but turns by a quarter; the last spreads to 9.
        _game.Move(Middle + new Vector2(3.5f * Centimetre, 0), pointer: 2);
        _game.Move(Middle + new Vector2(0, -3.5f * Centimetre), pointer: 2);
        _game.Move(Middle + new Vector2(0, -9 * Centimetre), pointer: 2);
        _game.Step();

        // Spreading from 3.5 to 9 would be -5.5, but one step is told as no more than -1. Only the
        // first delta is marked as just started.
        zooms.Select(zoom => (MathF.Round(zoom.Delta, 3), zoom.JustStarted)).ShouldBe([(0.5f, true), (0, false), (-1, false)]);
        // Angles count from the start of the pinch, not from the last move, so the third stays at
        // 90 although nothing turned.
        turns.Select(turn => MathF.Round(turn)).ShouldBe([0, 90, 90]);

        // Zoom can be off while turning goes on: the counts below show one more turn and no more
        // zooms. ReloadInput then ends the gesture with both fingers still down.
        _input.SetZoomEnabled(false);
        _game.Move(Middle + new Vector2(0, 5 * Centimetre), pointer: 2);
        _input.ReloadInput();
        _game.Step();
        zooms.Count.ShouldBe(3);
        turns.Count.ShouldBe(4);
        _input.MultitouchIsActive.Value.ShouldBeFalse();
    }

    [Fact]
    public void Two_fingers_on_the_interface_leave_the_board_as_it_is()
    {
        int zooms = 0;
        _input.OnZoomDeltaAsObservable().Subscribe(_ => zooms++);
        // Both fingers begin on the button, 20 pixels apart. Moving one over the board afterwards
        // doesn't make a pinch of them.
        _game.Press(OnButton);
        _game.Press(OnButton + new Vector2(20, 0), pointer: 2);
        _game.Move(Middle, pointer: 2);
        _game.Step();
        (zooms, _input.MultitouchIsActive.Value).ShouldBe((0, false));
    }

    /// <summary>
    /// The time after which a finger counts as resting lies between 0.1 and 0.6 seconds.
    /// </summary>
    [Theory]
    [InlineData(0.6f, true)]
    [InlineData(0.1f, false)]
    public void A_finger_that_rests_on_the_board_lets_another_one_tap(float rest, bool isTap)
    {
        var edge = new Vector2(1270, 300);
        _game.Press(edge);
        _game.Step();
        // A finger trembles by a pixel, and that must not keep it from resting.
        _game.Move(edge + Vector2.One);
        _game.Play(rest);
        for (int tap = 0; tap < 2; tap++)
        {
            _game.Press(Middle, pointer: 2);
            _game.Release(Middle, pointer: 2);
            _game.Step();
        }

        // While the first finger isn't yet at rest, the second makes a pinch with it and its taps
        // are lost.
        _told.Count(what => what == "up on ground").ShouldBe(isTap ? 2 : 0);

        // It plays again as soon as it moves.
        _game.Press(Middle, pointer: 2);
        // The resting finger leaves its place by 100 pixels while the other is down, and the two
        // become a pinch.
        _game.Move(edge - new Vector2(100, 0));
        _game.Step();
        _input.MultitouchIsActive.Value.ShouldBeTrue();
    }

    [Fact]
    public void The_wheel_zooms_out_towards_the_player_but_not_over_the_interface()
    {
        var zooms = new List<float>();
        _input.OnZoomDeltaAsObservable().Subscribe(zoom => zooms.Add(zoom.Delta));

        Scroll(Middle, -1);
        Scroll(Middle, 0.5f);
        Scroll(Middle, 0.1f);
        Scroll(OnButton, 1);
        _input.SetZoomEnabled(false);
        Scroll(Middle, 1);

        // The sign is turned: a notch of -1 zooms by 1, and 0.5 by -0.5. The lone 0.1 is too small
        // to act, and the last two fall on the button and on a zoom that is switched off.
        zooms.ShouldBe([1, -0.5f]);
    }

    [Fact]
    public void A_touch_pad_zooms_by_slow_fingers_and_by_a_pinch()
    {
        float zoomed = 0, turned = 0;
        _input.OnZoomDeltaAsObservable().Subscribe(zoom => zoomed += zoom.Delta);
        _input.OnWheelAsObservable().Subscribe(notches => turned += notches);
        // Forty steps of 0.05 make 2 notches. Zooming may swallow the first few, hence the
        // tolerance of 0.15, while OnWheel has to pass on the full sum.
        for (int i = 0; i < 40; i++)
            Scroll(Middle, 0.05f);
        zoomed.ShouldBe(-2, 0.15f);
        turned.ShouldBe(2, 0.001f);

        // A worn wheel does this, and it doesn't add up over minutes.
        _game.Play(1);
        zoomed = 0;
        // Nine steps to and fro leave 0.08 over.
        for (int i = 0; i < 9; i++)
            Scroll(Middle, i % 2 == 0 ? 0.08f : -0.08f);
        // Single small steps a second apart would reach 0.24 if they were added up, so each has to
        // be forgotten before the next.
        for (int i = 0; i < 3; i++)
        {
            _game.Play(1);
            Scroll(Middle, 0.08f);
        }

        zoomed.ShouldBe(0);
        _game.Play(1);
        turned = 0;
        // A pinch on the button is ignored; the one over the board zooms by its full amount and
        // isn't told as turning of the wheel.
        Scroll(OnButton, 3, PointerPhase.Pinched);
        Scroll(Middle, 2, PointerPhase.Pinched);
        (zoomed, turned).ShouldBe((-2, 0));
    }

    [Fact]
    public void Held_keys_turn_the_view_unless_the_player_types()
    {
        float turned = 0;
        int back = 0;
        _input.OnCameraRotationDeltaAsObservable().Subscribe(degrees => turned += degrees);
        _input.OnBackEscAsObservable().Subscribe(_ => back++);

        // Q turns by 60 degrees a second, so 2 seconds give 120, and a second of E takes 60 back.
        Hold(Key.Q, 2);
        turned.ShouldBe(120, 1);
        Hold(Key.E, 1);
        turned.ShouldBe(60, 1);

        // While text is wanted Q belongs to the typing, but Escape is still told.
        _game.Runtime.Input.IsTextWanted = true;
        Hold(Key.Q, 1);
        Hold(Key.Escape, 1);
        _game.Runtime.Input.IsTextWanted = false;
        _input.SetRotationEnabled(false);
        Hold(Key.E, 1);
        turned.ShouldBe(60, 1);
        // Escape was held for a second and is told once, not in each frame.
        back.ShouldBe(1);
    }

    [Fact]
    public void Arrow_keys_point_somewhere()
    {
        // Keys stay down from one push to the next. The latest direction wins, but Left and Right
        // together cancel out, which leaves Up.
        Push(Key.Up, true);
        _input.HandlingDirection.Value.ShouldBe(Directions.Up);
        Push(Key.Left, true);
        _input.HandlingDirection.Value.ShouldBe(Directions.Left);
        Push(Key.Right, true);
        _input.HandlingDirection.Value.ShouldBe(Directions.Up);
        _game.Runtime.Input.ReleaseAll();
        _game.Step();
        _input.HandlingDirection.Value.ShouldBe(Directions.None);
    }

    /// <summary>
    /// The amount is given in notches of the wheel, and one step hands it on.
    /// </summary>
    private void Scroll(Vector2 at, float notches, PointerPhase phase = PointerPhase.Scrolled)
    {
        _game.Runtime.Input.Push(new PointerEvent(
            phase, at, Scroll: new Vector2(0, notches * PointerEvent.WheelNotch)));
        _game.Step();
    }

    private void Push(Key key, bool isDown)
    {
        _game.Runtime.Input.Push(new KeyEvent(key, isDown));
        _game.Step();
    }

    /// <summary>
    /// The key is released through Push, whose step handles the release, so the next key starts
    /// without it.
    /// </summary>
    private void Hold(Key key, float seconds)
    {
        _game.Runtime.Input.Push(new KeyEvent(key, true));
        _game.Play(seconds);
        Push(key, false);
    }
}
