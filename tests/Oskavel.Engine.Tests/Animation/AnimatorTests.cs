/*
 * Plays small clips on a figure of named parts and checks its pose, its state and the events
 * called. One graph serves most tests: parameters and triggers set on the `Animator` choose the
 * way at the next `_game.Step`, which also moves the clip on and poses the parts. `_heard`
 * collects the events in the order of their calls. A way taken during a frame starts its state at
 * time zero, so the clip's first movement shows one frame later, whereas a state begun with `Play`
 * moves in the very next frame.
 */
using System.Numerics;
using Oskavel.Engine.Animation;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Physics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Walking;

namespace Oskavel.Engine.Tests.Animation;

public sealed class AnimatorTests : IDisposable
{
    /// <summary>
    /// A power of two, so frames add up to 0.5 and 1 without rounding and land exactly on the times
    /// of the calls.
    /// </summary>
    private const float Quarter = 0.25f;

    /// <summary>
    /// Two steps a round, the second exactly where the loop closes, so a call there must be neither
    /// lost nor doubled.
    /// </summary>
    private static readonly Clip Walk = new Clip("Walk", 1, loops: true)
        .Swing("Left leg", 40)
        .Swing("Right leg", -40)
        .Bob("Body", 0.2f)
        .Call(0.5f, "step")
        .Call(1, "step");

    private static readonly Clip Open = new Clip("Open", 0.5f)
        .Scale("Body", Curve.Straight((0, 1), (0.5f, 2)))
        .Call(0, "creak")
        .CallAtEnd("opened");

    /// <summary>
    /// A new or reset animator stands in Stand. The ways out of Open and Bow have neither condition
    /// nor trigger and are taken when the clip is over. Walk runs at the speed in Haste, which the
    /// constructor sets to 1.
    /// </summary>
    private static readonly AnimationGraph Graph = new AnimationGraph()
        .State("Stand")
        .State("Walk", Walk, speedBy: "Haste")
        .State("Open", Open)
        .State("Bow", new Clip("Bow", Quarter).CallAtEnd("bowed"))
        .Way("Stand", "Walk", when: a => a.GetInt("Moving") == 1, fade: 0.5f)
        .Way("Walk", "Stand", when: a => a.GetInt("Moving") == 0)
        .Way(null, "Open", trigger: "Open")
        .Way("Open", "Bow")
        .Way("Bow", "Stand");

    private readonly TestGame _game = new();
    private readonly List<string> _heard = [];
    private readonly SceneObject _figure = new("figure");
    private readonly Animator _animator;

    public AnimatorTests()
    {
        // Clips find the parts by these names. The raised body and the turned right leg show that
        // a clip moves a part from its pose at rest instead of replacing it.
        SceneObject body = _figure.AddChild("Body");
        body.LocalPosition = new Vector3(0, 1, 0);
        body.AddChild("Left leg");
        body.AddChild("Right leg").LocalEuler = new Vector3(0, 90, 0);
        _animator = _figure.Add(new Animator(Graph));
        _animator.Called += _heard.Add;
        _game.Runtime.World.Scene.Add(_figure);
        _animator.SetFloat("Haste", 1);
    }

    public void Dispose() => _game.Dispose();

    private float Height => _figure.Child("Body")!.LocalPosition.Y;
    /// <summary>
    /// Measured as a signed difference from 0, so that a leg swung back reads -40 and not 320.
    /// </summary>
    private float Leg => Rotations.DeltaAngle(0, _figure.Child("Body")!.Child("Left leg")!.LocalEuler.X);

    [Fact]
    public void Parameters_lead_from_state_to_state_and_poses_pass_into_each_other()
    {
        _game.Step();
        (_animator.State, Height).ShouldBe(("Stand", 1));
        _animator.SetInt("Moving", 1);
        _game.Step(1, Quarter);
        (_animator.State, Height).ShouldBe(("Walk", 1));
        // A quarter second into Walk the full pose is 0.2 up and -40 degrees. The fade of half a
        // second is half done, which leaves 1.1 and -20.
        _game.Step(1, Quarter);
        Height.ShouldBe(1.1f, 1e-4f);
        Leg.ShouldBe(-20, 0.1f);
        // One more second closes the round, so the clip is at the same point with the fade over.
        // It passed 0.5 and 1, hence two steps.
        _game.Step(4, Quarter);
        Height.ShouldBe(1.2f, 1e-4f);
        Leg.ShouldBe(-40, 0.1f);
        _figure.Child("Body")!.Child("Right leg")!.LocalEuler.X.ShouldBe(40, 0.1f);
        _heard.ShouldBe(["step", "step"]);

        _animator.SetFloat("Haste", 2);
        // Two quarters at double speed are a whole round, from 1.25 to 2.25, and pass 1.5 and 2.
        _game.Step(2, Quarter);
        _heard.Count.ShouldBe(4);
        _animator.SetInt("Moving", 0);
        // The way back has no fade, so a single frame restores the pose at rest.
        _game.Step();
        (_animator.State, Height, Leg).ShouldBe(("Stand", 1, 0));
    }

    [Fact]
    public void Events_call_at_the_start_inside_and_at_the_end_also_in_one_long_frame()
    {
        Task opened = _animator.Event("opened");
        _animator.SetTrigger("Open");
        _game.Step(1, Quarter);
        _heard.ShouldBeEmpty();
        _game.Step(1, Quarter);
        _heard.ShouldBe(["creak"]);
        _game.Step(1, Quarter);
        _heard.ShouldBe(["creak", "opened"]);
        opened.IsCompleted.ShouldBeTrue();
        // Two frames suffice to pass through Bow, which lasts one Quarter, and return to Stand.
        _game.Step(2, Quarter);
        _heard[^1].ShouldBe("bowed");
        _animator.State.ShouldBe("Stand");

        _heard.Clear();
        _animator.Play("Walk");
        // Without this the way from Walk to Stand would be open at once.
        _animator.SetInt("Moving", 1);
        _game.Step();
        // One frame runs past 0.5, 1, 1.5 and 2, and each has to be called.
        _game.Step(1, 2.25f);
        _heard.Count.ShouldBe(4);
    }

    [Fact]
    public void A_state_plays_from_its_start_and_a_reset_forgets_everything()
    {
        _animator.Play("Open");
        _game.Step(1, Quarter);
        // Halfway through Open the scale is halfway from 1 to 2. Played again, an eighth of a
        // second gives 1.25, where going on would have given 1.75.
        _figure.Child("Body")!.LocalScale.ShouldBe(new Vector3(1.5f));
        _animator.Play("Open");
        _game.Step(1, Quarter / 2);
        _figure.Child("Body")!.LocalScale.ShouldBe(new Vector3(1.25f));

        _animator.SetInt("Moving", 1);
        _animator.SetTrigger("Open");
        // The pose returns at once, before another frame. Had the number or the trigger survived,
        // the frames after it would lead to Walk or Open.
        _animator.Reset();
        _figure.Child("Body")!.LocalScale.ShouldBe(Vector3.One);
        _game.Step(3);
        (_animator.State, _animator.GetInt("Moving")).ShouldBe(("Stand", 0));
        Should.Throw<ArgumentException>(() => _animator.Play("Fly"));
    }

    [Fact]
    public void An_event_may_send_the_animator_elsewhere_or_destroy_it()
    {
        // Added after `_heard.Add`, so a name is noted before this listener acts on it.
        _animator.Called += name =>
        {
            if (name == "opened")
                _animator.Play("Walk");
            if (name == "step")
                _figure.Destroy();
        };
        _animator.SetInt("Moving", 1);
        _animator.Play("Open");
        _game.Step(3, Quarter);
        _animator.State.ShouldBe("Walk");
        // Two seconds of Walk would call four steps; the figure destroyed at the first calls no
        // more.
        _game.Step(8, Quarter);
        _heard.ShouldBe(["creak", "opened", "step"]);
    }

    [Fact]
    public void A_clip_for_a_missing_part_is_reported_once_and_the_rest_plays()
    {
        var graph = new AnimationGraph().State("Wave", new Clip("Wave", 1).Bob("Tail", 1).Bob("Body", 0.5f, times: 1));
        _figure.Add(new Animator(graph));
        _game.Step(2, Quarter);
        Height.ShouldBe(1.5f, 1e-4f);
        _game.TakeErrors().ShouldHaveSingleItem().ShouldContain("'Tail'");
    }

    [Fact]
    public void A_walking_figure_allocates_nothing()
    {
        SceneObject meadow = _game.Runtime.World.Scene.Add("meadow");
        var builder = new MeshBuilder();
        builder.Face(new(-9, 0, -9), new(-9, 0, 9), new(9, 0, 9), new(9, 0, -9));
        meadow.Add<MeshRenderer>().Mesh = builder.Build();
        meadow.Add<WalkingSurface>().Build();
        meadow.Add<SphereVolume>();
        _figure.Add<SphereCollider>();
        _figure.Add<WalkingAgent>().Destination = new Vector3(8, 0, 3);
        _animator.SetInt("Moving", 1);
        // A second of walking first, so that the fade and whatever is set up at the beginning are
        // over before memory is measured.
        _game.Step(60);

        _game.MemoryTaken(frames: 12).ShouldBe(0);
        // Shows that the figure really walked meanwhile, since one that stood still would prove
        // nothing.
        _figure.Position.Length().ShouldBe(119 / 60f, 0.02f);
    }
}
