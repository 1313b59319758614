/*
 * Follows the way from the initial scene to the game scene, which InitialLoader leads. One test
 * lets it run to the end, the other destroys the loader early and expects the game to stay where
 * it is.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.Scenes;

namespace Oskavel.Game.Tests.Scenes;

public sealed class StartTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_game_scene_follows_once_the_publisher_is_ready()
    {
        World world = _game.Launch();
        world.Scene.Name.ShouldBe(InitialScene.Name);
        InitialLoader loader = world.Require<InitialLoader>();
        // The limit of 200 frames turns a start that hangs into a failed check of the scene's
        // name.
        for (int frame = 0; frame < 200 && world.Scene.Name != GameScene.Name; frame++)
            _game.Step();

        world.Scene.Name.ShouldBe(GameScene.Name);
        Quendle.isInitialized.ShouldBeTrue();
        // The loader was found in the initial scene and must outlive the change of scene.
        loader.Alive().ShouldBeTrue();
        loader.Progress.Value.ShouldBe(1);
        Localization.LocalizeCode("time_day").ShouldBe("d");
    }

    [Fact]
    public void Without_its_loader_nothing_follows()
    {
        _game.Launch();
        _game.Step();
        // Destroyed after a single step, while the initial scene is still the current one.
        _game.Runtime.World.Require<InitialLoader>().Object.Destroy();
        _game.Step(100);
        _game.Runtime.World.Scene.Name.ShouldBe(InitialScene.Name);
        _game.Lines.Where(line => line.Level != LogLevel.Info).ShouldBeEmpty();
    }
}
