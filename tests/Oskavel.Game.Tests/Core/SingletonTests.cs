/*
 * Checks how a Singleton component is found, made on demand and kept from one scene to the next.
 * Ringer reads Bell.Instance in its OnWake, so that the lookup happens while a scene is still
 * loading. The second test destroys the instance again and again, which makes the following read
 * of Bell.Instance create a new one.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;

namespace Oskavel.Game.Tests.Core;

public sealed class SingletonTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    private sealed class Bell : Singleton<Bell>
    {
        public string Tone = "plain";
    }

    private sealed class Ringer : Component
    {
        public Bell? Found;

        protected override void OnWake() => Found = Bell.Instance;
    }

    private static SceneObject Loose<T>() where T : Component, new()
    {
        var thing = new SceneObject(typeof(T).Name);
        thing.Add<T>();
        return thing;
    }

    [Fact]
    public void The_one_in_the_scene_is_found_before_it_wakes_and_outlives_the_scene()
    {
        World world = _game.Runtime.World;
        // The ringer is listed before the bell, so that it asks for the instance before the bell
        // has woken by itself.
        world.Define("first", [Loose<Ringer>, Loose<Bell>]);
        world.Define("second", [Loose<Bell>]);
        world.Load("first");
        Bell bell = world.Require<Ringer>().Found!;
        bell.HasWoken.ShouldBeTrue();

        world.Load("second");
        _game.Step();
        bell.Alive().ShouldBeTrue();
        Bell.Instance.ShouldBe(bell);
        world.FindAll<Bell>().ShouldBe([bell]);
        // The second scene's own bell is gone along with its object, and the survivor does not
        // count among the scene's roots.
        world.Scene.Roots.ShouldBeEmpty();
    }

    [Fact]
    public void A_missing_one_is_made_from_the_scenes_templates_or_on_an_object_of_its_own()
    {
        SceneObject templates = _game.Runtime.World.Scene.Add("templates");
        templates.Add<PrefabsContainer>(container => container.Prefabs =
        [
            new Template<Ringer>("Ringer", root => root.Add<Ringer>()),
            new Template<Bell>("Bronze bell", root => root.Add<Bell>(bell => bell.Tone = "bronze")),
        ]);
        Bell.Instance.Tone.ShouldBe("bronze");
        Bell.Instance.Object.Name.ShouldBe("Bronze bell");

        // With both the bell and the templates gone, the next read falls back to a new object
        // named after the type, with the default tone.
        Bell.Instance.Object.DestroyNow();
        templates.DestroyNow();
        Bell.Instance.Tone.ShouldBe("plain");
        Bell.Instance.Object.Name.ShouldBe("Bell");
        _game.Lines.ShouldBeEmpty();

        Bell.Instance.Object.DestroyNow();
        _game.Runtime.Events.Quit();
        Bell.Instance.Alive().ShouldBeTrue();
        _game.TakeErrors().ShouldBe(["Trying to create instance of Bell App Quiting...."]);
    }
}
