/*
 * Checks which button or listener gets a press, a release or a tap when nodes overlap, move,
 * vanish, carry a price or throw. A test builds nodes on the canvas made in the constructor,
 * mostly through AddButton, whose clicks write the button's name into _heard. Input goes in
 * through the TestGame and is acted on as frames are stepped. Take then hands over what was heard
 * and empties the list, so an expectation covers just the time since the last Take.
 */
using System.Numerics;
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Events;
using R3;

namespace Oskavel.Engine.Tests.Ui;

public sealed class PointerTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly List<string> _heard = [];
    private readonly UiNode _canvas;

    public PointerTests() => _canvas = _game.AddCanvas();

    public void Dispose() => _game.Dispose();

    private UiNode AddButton(string name, Vector2 at, UiNode? parent = null)
    {
        // Without a parent the node lands on the canvas. Later children lie on top, so where
        // buttons overlap the order of the AddButton calls decides which one is hit.
        UiNode node = (parent ?? _canvas).AddChild(new UiNode(name) { AnchoredPosition = at });
        node.Add<Image>();
        // This handler is subscribed before those a test adds, so the name is on record even when
        // a later one destroys the node or throws.
        node.Add<Button>().Clicked.Subscribe(_ => _heard.Add(name));
        return node;
    }

    private string Take()
    {
        string all = string.Join(" ", _heard);
        _heard.Clear();
        return all;
    }

    [Fact]
    public void What_lies_on_top_gets_the_click()
    {
        UiNode below = AddButton("below", Vector2.Zero);
        UiNode above = AddButton("above", new Vector2(60, 0));
        // At 0.8 of its width the lower button is covered by the one added after it, which wins
        // until MoveToBack.
        _game.Tap(TestGame.PointOn(below, 0.8f));
        Take().ShouldBe("above");

        above.MoveToBack();
        _game.Tap(TestGame.PointOn(below, 0.8f));
        Take().ShouldBe("below");

        UiNode over = _game.AddCanvas(order: 5);
        UiNode cover = over.AddChild("cover");
        // Alpha 0 does not let touches through. That takes BlocksInput = false or, further down, a
        // canvas order below that of the buttons.
        cover.Add<Image>().Alpha = 0;
        _game.Tap(below);
        Take().ShouldBe("");

        cover.Add<Group>().BlocksInput = false;
        _game.Tap(below);
        Take().ShouldBe("below");

        over.Get<Canvas>()!.Order = -1;
        cover.Get<Group>()!.BlocksInput = true;
        _game.Tap(below);
        Take().ShouldBe("below");
    }

    [Fact]
    public void Every_press_and_release_within_a_frame_clicks_once()
    {
        UiNode button = AddButton("a", Vector2.Zero);
        Vector2 at = TestGame.PointOn(button);
        // Three pairs from the default pointer and one from pointer 2 wait for the same Step.
        // Comparing the state at the ends of frames would find no press at all, so the events must
        // be handled one by one.
        for (int i = 0; i < 3; i++)
        {
            _game.Press(at);
            _game.Release(at);
        }

        _game.Press(at, pointer: 2);
        _game.Release(at, pointer: 2);
        _game.Step();
        Take().ShouldBe("a a a a");

        button.Get<Button>()!.IsInteractable = false;
        _game.Tap(button);
        Take().ShouldBe("");
    }

    [Theory]
    [InlineData(0.1f, 6, "first")]
    [InlineData(0.45f, 0, "first")]
    [InlineData(0.55f, 0, "first second")]
    [InlineData(0.1f, 40, "first second")]
    public void The_second_tap_in_one_place_counts_only_for_the_button_that_took_the_first(float after, float beside, string heard)
    {
        UiNode first = AddButton("first", Vector2.Zero);
        // The second button lies right beneath the first and is laid bare when that one switches
        // itself off in its click. A quick tap there was still meant for the first: after 0.45 s,
        // or 6 units aside, it is swallowed; after 0.55 s, or 40 units aside, it counts.
        AddButton("second", Vector2.Zero).MoveToBack();
        first.Get<Button>()!.Clicked.Subscribe(_ => first.SetActive(false));
        Vector2 at = TestGame.PointOn(first);
        _game.Tap(at);
        _game.Play(after - TestGame.Frame);

        Vector2 again = at + new Vector2(beside, 0);
        Interface.IsMeantForAnother(again).ShouldBe(heard == "first");
        _game.Press(again);
        _game.Release(again);
        _game.Step();
        Take().ShouldBe(heard);
    }

    [Fact]
    public void A_price_is_paid_only_when_it_has_been_seen_for_half_a_second()
    {
        UiNode buy = AddButton("paid", Vector2.Zero);
        var button = buy.Get<Button>()!;
        button.Price = "80";
        // Taps fall at 0 and 0.45 s, both too early, then at 0.9 and 1.0. The one at 0.9 pays and
        // starts the wait anew, so 1.0 is refused. In the third call 1.1 is refused but 1.55 pays:
        // a refused tap does not restart the wait.
        TapTwice(0.45f);
        Take().ShouldBe("");
        TapTwice(0.1f);
        Take().ShouldBe("paid");
        TapTwice(0.45f);
        Take().ShouldBe("paid");

        button.Clicked.Subscribe(_ => button.Price = null);
        _game.Play(0.5f);
        button.Price = "160";
        // A new price needs its own half second, however long the button has been in view. Once it
        // is paid the handler clears it, and a free button takes the next tap at once, hence two
        // clicks in the last Take.
        TapTwice(0.1f);
        Take().ShouldBe("");
        _game.Play(0.5f);
        TapTwice(0.1f);
        Take().ShouldBe("paid paid");

        // The other finger went down while this was still free.
        button.Clicked.Subscribe(_ => button.Price = "240");
        _game.Press(TestGame.PointOn(buy), pointer: 2);
        _game.Tap(buy);
        // The tap has set a price between this finger's press and its release. The click is judged
        // by the price at the release, so it does not count.
        _game.Release(TestGame.PointOn(buy), pointer: 2);
        _game.Step();
        Take().ShouldBe("paid");

        void TapTwice(float wait)
        {
            for (int tap = 0; tap < 2; tap++)
            {
                _game.Press(TestGame.PointOn(buy));
                _game.Release(TestGame.PointOn(buy));
                _game.Step();
                // The Step above has already used one frame of the wait.
                _game.Play(wait - TestGame.Frame);
            }
        }
    }

    [Fact]
    public void The_pressed_node_hears_the_release_wherever_it_happens()
    {
        UiNode held = AddButton("held", Vector2.Zero);
        UiNode other = AddButton("other", new Vector2(300, 0));
        var listener = held.Add<PointerListener>();
        // Without its button the node can report nothing but the listener's down and up.
        held.Get<Button>()!.Destroy();
        listener.Pressed.Subscribe(_ => _heard.Add("down"));
        listener.Released.Subscribe(_ => _heard.Add("up"));

        _game.Drag(TestGame.PointOn(held), TestGame.PointOn(other));
        Take().ShouldBe("down up");

        _game.Press(TestGame.PointOn(held));
        _game.Step(5);
        Take().ShouldBe("down");
        _game.Runtime.Input.ReleaseAll();
        _game.Step();
        Take().ShouldBe("up");
    }

    [Fact]
    public void The_game_can_ask_what_is_under_a_pointer_before_anything_is_clicked()
    {
        UiNode button = AddButton("clicked", Vector2.Zero);
        int effects = Layers.Named("Effects");
        UiNode effect = _canvas.AddChild(new UiNode("effect") { AnchoredPosition = new Vector2(300, 0), Layer = effects });
        effect.Add<Image>();
        // Notes "over/began" at press and release. The mask leaves Effects out of the first answer
        // but not of the second, so a tap on the effect gives False/True. The click is heard last,
        // so this handler runs before it.
        _game.Runtime.Input.Pointer += pointer =>
        {
            if (pointer.Phase is PointerPhase.Pressed or PointerPhase.Released)
                _heard.Add($"{Interface.IsOver(pointer.Pointer, ~Layers.Mask("Effects"))}/{Interface.BeganOnInterface(pointer.Pointer)}");
        };

        _game.Tap(button);
        Take().ShouldBe("True/True True/True clicked");
        _game.Tap(effect);
        Take().ShouldBe("False/True False/True");
        _game.Tap(new Vector2(5, 5));
        Take().ShouldBe("False/False False/False");

        // A press keeps its origin, wherever it goes.
        _game.Drag(TestGame.PointOn(button), new Vector2(5, 5));
        Take().ShouldBe("True/True False/True");
        _game.Drag(new Vector2(5, 5), TestGame.PointOn(button));
        Take().ShouldBe("False/False True/False");
    }

    [Fact]
    public void A_mask_hides_from_touches_too()
    {
        UiNode window = _canvas.AddChild("window");
        window.Add<Mask>();
        AddButton("inside", new Vector2(80, 0), window);
        // The button sticks out over the window's right edge: 0.9 hits the part within the mask,
        // 1.1 the part that is cut off.
        _game.Tap(TestGame.PointOn(window, 0.9f));
        Take().ShouldBe("inside");
        _game.Tap(TestGame.PointOn(window, 1.1f));
        Take().ShouldBe("");
    }

    [Fact]
    public void A_button_that_destroys_itself_or_fails_leaves_the_pointer_free()
    {
        UiNode first = AddButton("first", Vector2.Zero);
        first.Get<Button>()!.Clicked.Subscribe(_ => first.Destroy());
        UiNode second = AddButton("second", Vector2.Zero);
        second.MoveToBack();
        second.Get<Button>()!.Clicked.Subscribe(_ => throw new InvalidOperationException("bad handler"));

        _game.Tap(first);
        _game.Tap(second);
        // Tapping again shows that the exception did not leave the pointer stuck to the node. Both
        // exceptions are collected instead of coming out of Tap.
        _game.Tap(second);
        Take().ShouldBe("first second second");
        _game.TakeExceptions().Count.ShouldBe(2);
    }
}
