/*
 * Checks that destroyed objects drop out of the scene, of rays and of walking surfaces, and that
 * routines end cleanly. Several tests look straight after Destroy with no frame in between,
 * because the object has to be gone for others by then. Others run frames and follow the end
 * through Ticker, which counts its frames and calls a hook in OnDestroy. The last two let a
 * routine change the scene from within its own ending.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Physics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Walking;

namespace Oskavel.Engine.Tests.Scenes;

public sealed class DestructionTests : IDisposable
{
    private readonly TestGame _game = new();

    private Scene Scene => _game.Runtime.World.Scene;

    public void Dispose() => _game.Dispose();

    private sealed class Ticker : Component
    {
        public int Frames, Ends;
        /// <summary>
        /// Lets a test note the moment of the end in a list that it shares with other events.
        /// </summary>
        public Action? Ending;

        protected override void OnFrame() => Frames++;

        protected override void OnDestroy()
        {
            Ends++;
            Ending?.Invoke();
        }
    }

    [Fact]
    public void The_destroyed_joins_no_list_any_more()
    {
        SceneObject shelf = Scene.Add("shelf");
        SceneObject book = shelf.AddChild("book");
        SceneObject lamp = Scene.Add("lamp");
        book.Destroy();
        lamp.Destroy();

        // The three calls would each enter the object into another list: the scene's roots, the
        // shelf's children and the kept objects.
        book.SetParent(null);
        lamp.SetParent(shelf);
        lamp.Keep();

        Scene.Roots.ShouldBe([shelf]);
        shelf.Children.ShouldBeEmpty();
        _game.Runtime.World.Kept.Roots.ShouldBeEmpty();
    }

    /// <summary>
    /// With 0 the newcomers arrive before any frame has followed the Destroy, with 2 after the
    /// parent's end has been dealt with.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void What_comes_to_the_destroyed_ends_with_it(int framesLater)
    {
        SceneObject parent = Scene.Add("parent");
        parent.Destroy();
        _game.Step(framesLater);

        var ticker = parent.AddChild("late").Add<Ticker>();
        var own = parent.Add<Ticker>();
        _game.Step(2);
        // How many frames the latecomers were given is left open. What counts is that one more
        // step adds none, and that both got the same number.
        int frames = ticker.Frames;
        _game.Step();

        (ticker.Frames, own.Frames).ShouldBe((frames, frames));
        ticker.Alive().ShouldBeFalse();
        own.Alive().ShouldBeFalse();
        _game.Runtime.World.FindAll<Ticker>(includeInactive: true).ShouldBeEmpty();
    }

    [Fact]
    public void Rays_volumes_and_walkers_no_longer_meet_the_destroyed()
    {
        SceneObject crate = Scene.Add("crate");
        crate.Add<SphereCollider>();
        // A flat triangle at height 0 around the origin. The ray meets the crate's sphere, while
        // this mesh is what the walking surface is built from.
        crate.Add<MeshRenderer>().Mesh = new Mesh
        {
            Positions = [new(-5, 0, -5), new(0, 0, 5), new(5, 0, -5)],
            Indices = [0, 1, 2],
        };
        var ground = Scene.Add("ground").Add<WalkingSurface>();
        ground.Build();
        var down = new Ray(new Vector3(0, 5, 0), -Vector3.UnitY);
        Rays.TryHit(down, 10, Layers.All, out _).ShouldBeTrue();
        WalkingSurfaces.Current.TryFindNearest(Vector3.Zero, 1, 0, out _).ShouldBeTrue();

        crate.Destroy();

        Rays.TryHit(down, 10, Layers.All, out _).ShouldBeFalse();
        // The surface must be built anew to notice the change, and this build has to leave out the
        // crate although no frame has passed since its Destroy.
        ground.Build();
        WalkingSurfaces.Current.TryFindNearest(Vector3.Zero, 1, 0, out _).ShouldBeFalse();
    }

    [Fact]
    public void What_was_destroyed_before_a_new_scene_ends_before_it_wakes()
    {
        List<string> heard = [];
        Scene.Add("old").Add<Ticker>(old => old.Ending = () => heard.Add("old ends")).Object.Destroy();
        _game.Runtime.World.Define("next", [() =>
        {
            var thing = new SceneObject("new");
            // Shares the test's list before the component wakes; otherwise the entry would go into
            // the component's own empty list.
            thing.Add<Waker>(waker => waker.Heard = heard);
            return thing;
        }]);
        // The old object is destroyed but no frame has passed yet, so its end and the loading of
        // the scene fall together and their order matters.
        _game.Runtime.World.Load("next");
        _game.Step();
        heard.ShouldBe(["old ends", "new wakes"]);
    }

    private sealed class Waker : Component
    {
        public List<string> Heard = [];

        protected override void OnWake() => Heard.Add("new wakes");
    }

    [Fact]
    public void A_routine_that_ends_itself_cleans_up_once_and_last()
    {
        List<string> heard = [];
        SceneObject thing = Scene.Add("thing");
        var ticker = thing.Add<Ticker>();
        ticker.StartRoutine(Steps());
        _game.Step(3);
        heard.ShouldBe(["off", "went on", "cleaned up"]);

        IEnumerator<Pause> Steps()
        {
            try
            {
                yield return Pause.Frame;
                // Switching its own object off ends the routine while it is running. An iterator
                // cannot be broken off in the middle of a step, so the lines up to the next yield
                // still run, then the finally block, once.
                thing.SetActive(false);
                heard.Add("off");
                heard.Add("went on");
                yield return Pause.Frame;
                heard.Add("never");
            }
            finally
            {
                heard.Add("cleaned up");
            }
        }
    }

    [Fact]
    public void A_routine_may_change_the_tree_that_it_ends_with()
    {
        SceneObject tree = Scene.Add("tree");
        tree.AddChild("nest").Add<Ticker>().StartRoutine(Steps());
        var last = tree.AddChild("last").Add<Ticker>();
        // Brings the routine to its wait inside the try; an iterator that has not got that far
        // would skip its finally block when ended.
        _game.Step();

        tree.SetActive(false);
        last.IsOn.ShouldBeFalse();
        // Ending the routine adds "feather" while the children are being switched off. The walk
        // over them must survive this and still reach "last": nest, last and feather make three.
        tree.Children.Count.ShouldBe(3);

        IEnumerator<Pause> Steps()
        {
            try
            {
                yield return Pause.Seconds(9);
            }
            finally
            {
                tree.AddChild("feather");
            }
        }
    }
}
