/*
 * Checks when the engine calls the hooks of components, by building small trees of objects around
 * a recording component and comparing what was recorded with an expected sentence. Each Witness
 * adds its name and the hook to one shared list, and Take joins and empties that list, so an
 * assertion covers only what happened since the Take before it. Hooks come from changing the world
 * of the TestGame and from stepping its frames. Tests of scene loading, required components,
 * faults and reparenting use the same game and helpers.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Tests.Scenes;

public sealed class HookTests : IDisposable
{
    /// <summary>
    /// Witnesses have no reference to their test and Take is static, so the list must be reachable
    /// without an instance. AsyncLocal ties it to the flow of the running test, so tests running
    /// side by side don't mix their words.
    /// </summary>
    private static readonly AsyncLocal<List<string>> Heard = new();
    private readonly TestGame _game = new();

    /// <summary>
    /// xUnit makes a new instance for each test, so each starts with an empty list. Without this
    /// the value would be null and Say would fail.
    /// </summary>
    public HookTests() => Heard.Value = [];

    public void Dispose() => _game.Dispose();

    private class Witness : Component
    {
        public string Name = "";
        /// <summary>
        /// These run inside OnWake and OnFrame after the hook has been recorded, so whatever they
        /// cause is heard behind the hook's own words.
        /// </summary>
        public Action? Waking, Moving;

        private void Say(string hook) => Heard.Value!.Add($"{Name}{hook}");

        protected override void OnWake()
        {
            Say(" wakes");
            Waking?.Invoke();
        }

        protected override void OnEnable() => Say(" on");

        protected override void OnStart() => Say(" starts");

        protected override void OnFrame()
        {
            Say(" frame");
            Moving?.Invoke();
        }

        protected override void OnLateFrame() => Say(" late");
        protected override void OnDisable() => Say(" off");

        protected override void OnDestroy() => Say(" ends");
    }

    /// <summary>
    /// The negative number puts this type before a plain Witness, which has no order number of its
    /// own.
    /// </summary>
    [Order(-1)]
    private sealed class EarlyWitness : Witness;

    /// <summary>
    /// Emptying the list is part of the result: a call whose value is dropped serves to forget the
    /// setup before the part under test.
    /// </summary>
    private static string Take()
    {
        string all = string.Join(", ", Heard.Value!);
        Heard.Value!.Clear();
        return all;
    }

    /// <summary>
    /// The object belongs to no scene yet, so its hooks stay silent until the caller adds it. The
    /// name is given while the component is being added, before setUp runs, so no hook is recorded
    /// without it.
    /// </summary>
    private static SceneObject Loose(string name, Action<Witness>? setUp = null)
    {
        var thing = new SceneObject(name);
        thing.Add<Witness>(w =>
        {
            w.Name = name;
            setUp?.Invoke(w);
        });
        return thing;
    }

    [Fact]
    public void A_tree_wakes_whole_then_is_enabled_and_starts_on_the_next_frame()
    {
        SceneObject a = Loose("a");
        a.AddChild(Loose("b"));
        Take().ShouldBe("");

        _game.Runtime.World.Scene.Add(a);
        Take().ShouldBe("a wakes, b wakes, a on, b on");

        _game.Step();
        Take().ShouldBe("a starts, b starts, a frame, b frame, a late, b late");

        a.SetActive(false);
        Take().ShouldBe("a off, b off");
        _game.Step();
        Take().ShouldBe("");

        // There is no second "starts" here: starting happens once in a component's life, while
        // "on" and "off" follow each switch.
        a.SetActive(true);
        _game.Step();
        Take().ShouldBe("a on, b on, a frame, b frame, a late, b late");
    }

    [Fact]
    public void What_switches_itself_off_while_waking_is_not_enabled()
    {
        // The object is switched off between waking and enabling, so "on" is skipped, and with it
        // "off", the start and the frames.
        _game.Runtime.World.Scene.Add(Loose("a", w => w.Waking = () => w.Object.SetActive(false)));
        _game.Step();
        Take().ShouldBe("a wakes");
    }

    [Fact]
    public void A_required_component_is_returned_or_its_type_is_named()
    {
        World world = _game.Runtime.World;
        SceneObject parent = world.Scene.Add("parent"), child = parent.AddChild(Loose("a"));
        Witness witness = child.Require<Witness>();
        world.Require<Witness>().ShouldBeSameAs(witness);
        parent.RequireInChildren<Witness>().ShouldBeSameAs(witness);

        // From here on the witness is found only when inactive ones are asked for; the plain calls
        // must throw.
        child.SetActive(false);
        world.Require<Witness>(includeInactive: true).ShouldBeSameAs(witness);
        parent.RequireInChildren<Witness>(includeInactive: true).ShouldBeSameAs(witness);
        Refusal(() => world.Require<Witness>()).ShouldBe("The scene has no Witness.");
        Refusal(parent.Require<Witness>).ShouldBe("'parent' has no Witness.");
        Refusal(() => parent.RequireInChildren<Witness>()).ShouldBe("'parent' and its children have no Witness.");

        static string Refusal(Func<object> require) => Should.Throw<InvalidOperationException>(require).Message;
    }

    [Fact]
    public void An_inactive_object_wakes_when_it_is_first_activated()
    {
        SceneObject parent = _game.Runtime.World.Scene.Add("parent");
        parent.SetActive(false);
        // The child's own switch is on, but its parent is off, so waking is put off until the
        // parent is activated.
        SceneObject a = parent.AddChild(Loose("a"));
        Take().ShouldBe("");
        _game.Runtime.World.Find<Witness>().ShouldBeNull();
        _game.Runtime.World.Find<Witness>(includeInactive: true).ShouldNotBeNull();

        parent.SetActive(true);
        Take().ShouldBe("a wakes, a on");
        a.ActiveSelf.ShouldBeTrue();
    }

    [Fact]
    public void Order_numbers_hold_for_every_hook_of_a_scene()
    {
        // The object of "a" is listed first, yet "e" leads in each phase. The order number
        // therefore counts across the objects of a scene and not just within one.
        _game.Runtime.World.Define("play",
        [
            () => Loose("a"),
            () =>
            {
                var early = new SceneObject("early");
                early.Add<EarlyWitness>(w => w.Name = "e");
                return early;
            },
        ]);
        _game.Runtime.World.Load("play");
        _game.Step();
        Take().ShouldBe("e wakes, a wakes, e on, a on, e starts, a starts, e frame, a frame, e late, a late");
    }

    [Fact]
    public void In_a_new_scene_every_peer_is_found_before_it_has_woken()
    {
        // Filled while "a" wakes. "b" is second in the list, so if each object woke as soon as it
        // was made, the search would miss it and this would stay null.
        Witness? seen = null;
        _game.Runtime.World.Define("play",
        [
            () => Loose("a", w => w.Waking = () => seen = _game.Runtime.World.FindAll<Witness>().Find(x => x.Name == "b")),
            () => Loose("b"),
        ]);
        _game.Runtime.World.Load("play");
        seen.ShouldNotBeNull().Name.ShouldBe("b");
    }

    [Fact]
    public void The_destroyed_is_gone_at_once_and_ends_with_the_frame()
    {
        SceneObject a = _game.Runtime.World.Scene.Add(Loose("a"));
        SceneObject b = a.AddChild(Loose("b"));
        SceneObject sleeper = a.AddChild(Loose("sleeper"));
        // The sleeper has already woken on joining the active tree, so it is owed an "ends" later.
        // The object below is switched off before it joins, never wakes and so never ends.
        sleeper.SetActive(false);
        var never = new SceneObject("never");
        never.SetActive(false);
        never.Add<Witness>(w => w.Name = "never");
        a.AddChild(never);
        _game.Step();
        Take();

        b.Destroy();
        b.Alive().ShouldBeFalse();
        a.Children.ShouldNotContain(b);
        // Only "a" is counted: "b" is destroyed and the other two are inactive.
        _game.Runtime.World.FindAll<Witness>().Count.ShouldBe(1);
        b.Get<Witness>().ShouldNotBeNull();
        Take().ShouldBe("");
        _game.Step();
        // "b" gets no frame any more, but its "off" and "ends" wait until the late hooks are
        // through.
        Take().ShouldBe("a frame, a late, b off, b ends");

        // This form runs the closing hooks within the call. The sleeper was off already, so it is
        // heard only with "ends".
        a.DestroyNow();
        Take().ShouldBe("a off, a ends, sleeper ends");
    }

    [Fact]
    public void Objects_may_come_and_go_while_the_frame_walks_them()
    {
        SceneObject b = Loose("b");
        // The first frame finds "b" alive but in no scene and adds it; the second finds it in the
        // scene and destroys it. Both happen while the engine is going through the components.
        _game.Runtime.World.Scene.Add(Loose("a", w => w.Moving = () =>
        {
            if (b.Alive() && b.Scene != null)
                b.Destroy();
            else if (b.Alive())
                _game.Runtime.World.Scene.Add(b);
        }));
        _game.Step();
        // A component added in mid-frame wakes at once and starts within the same step, but has to
        // wait for the next step for its first frame.
        Take().ShouldBe("a wakes, a on, a starts, a frame, b wakes, b on, a late, b starts");
        _game.Step();
        Take().ShouldBe("a frame, a late, b off, b ends");
    }

    [Fact]
    public void A_faulty_hook_is_logged_and_the_others_go_on()
    {
        // The fault costs "a" only the rest of that one hook: its late hook still follows, as do
        // all hooks of "b".
        _game.Runtime.World.Scene.Add(Loose("a", w => w.Moving = () => throw new InvalidOperationException("broken")));
        _game.Runtime.World.Scene.Add(Loose("b"));
        _game.Step();
        Take().ShouldEndWith("a frame, b frame, a late, b late");
        _game.TakeExceptions().ShouldHaveSingleItem().ShouldContain("broken");
    }

    [Fact]
    public void A_fault_in_every_frame_leaves_room_in_the_log()
    {
        Scene scene = _game.Runtime.World.Scene;
        scene.Add(Loose("stuck", w => w.Moving = () => throw new InvalidOperationException("again")));
        // Of 500 equal faults 20 are logged, and the last of these says that silence follows.
        _game.Step(500);
        IReadOnlyList<string> told = _game.TakeExceptions();
        told.Count.ShouldBe(20);
        told[^1].ShouldEndWith("This fault is not told again.");

        // The limit is counted for each fault by itself. "stuck" throws in this frame too but is
        // no longer told, so the single entry is the new one.
        scene.Add(Loose("other", w => w.Moving = () => throw new InvalidOperationException("another")));
        _game.Step();
        _game.TakeExceptions().ShouldHaveSingleItem().ShouldContain("another");
    }

    [Fact]
    public void A_second_scene_is_built_behind_the_first_and_waits_for_leave()
    {
        SceneObject old = _game.Runtime.World.Scene.Add(Loose("old"));
        SceneObject kept = _game.Runtime.World.Scene.Add(Loose("kept"));
        kept.Keep();
        _game.Runtime.World.Define("next", [() => Loose("x"), () => Loose("y")]);
        // Without leave to activate, the load stops at 0.9 however many frames pass, and the first
        // scene goes on living.
        SceneLoad load = _game.Runtime.World.LoadBehind("next", mayActivate: false);
        _game.Step(5);
        load.Progress.ShouldBe(0.9f);
        old.Alive().ShouldBeTrue();
        Take();

        load.MayActivate = true;
        _game.Step();
        load.IsDone.ShouldBeTrue();
        load.Done.IsCompletedSuccessfully.ShouldBeTrue();
        old.Alive().ShouldBeFalse();
        kept.Alive().ShouldBeTrue();
        _game.Runtime.World.Scene.Name.ShouldBe("next");
        // Only the end is compared, since the first scene may be heard earlier in the step. The
        // old objects must end before the new ones wake, and the kept one is missing from the
        // farewell.
        Take().ShouldEndWith("old off, old ends, x wakes, y wakes, x on, y on");
    }

    [Fact]
    public void A_scene_does_without_the_one_object_that_cannot_be_made()
    {
        // The second maker throws and is left out with one logged fault. The third hands over the
        // result of AddChild, yet the root that is listed is "z".
        _game.Runtime.World.Define("play", [() => Loose("x"), () => throw new InvalidOperationException("no y"), () => new SceneObject("z").AddChild("below z")]);
        SceneLoad load = _game.Runtime.World.LoadBehind("play");
        _game.Step(5);
        load.IsDone.ShouldBeTrue();
        _game.Runtime.World.Scene.Roots.Select(root => root.Name).ShouldBe(["x", "z"]);
        _game.TakeExceptions().ShouldHaveSingleItem().ShouldContain("no y");
    }

    [Fact]
    public void Reparenting_keeps_the_world_or_the_local_place()
    {
        SceneObject parent = _game.Runtime.World.Scene.Add("parent");
        parent.Position = new Vector3(10, 0, 0);
        parent.Euler = new Vector3(0, -60, 0);
        parent.LocalScale = new Vector3(2);
        SceneObject child = _game.Runtime.World.Scene.Add("child");
        child.Position = new Vector3(1, 2, 3);

        child.SetParent(parent);
        Vector3.Distance(child.Position, new Vector3(1, 2, 3)).ShouldBeLessThan(1e-4f);
        Vector3.Distance(child.WorldScale, Vector3.One).ShouldBeLessThan(1e-4f);

        child.SetParent(null);
        // Local (1, 0, 0) is doubled by the parent's scale to length 2, turned by 60 degrees to
        // (1, 0, √3) and moved by 10 along x, which gives (11, 0, √3).
        child.LocalPosition = Vector3.UnitX;
        child.SetParent(parent, keepWorldPlace: false);
        // One sextant anticlockwise seen from above takes x towards z, the far side.
        Vector3.Distance(child.Position, new Vector3(11, 0, MathF.Sqrt(3))).ShouldBeLessThan(1e-4f);
        // The angle was set as -60 and is read back with a full turn added.
        parent.Euler.Y.ShouldBe(300, 0.01);
    }
}
