/*
 * Tests the fixture itself: that logged errors fail a test, that a wait gives up, and that start
 * conditions reach the game. Each test builds its own TestGame and starts it with StartConditions.
 * Two tests share a temporary folder as the player's data, so a game must be disposed before the
 * folder is deleted. That holds because the games end within the test method, and xUnit disposes
 * the class after it.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.PublisherSdk;
using Xunit.Sdk;

namespace Oskavel.Game.Tests.Scenes;

/// <summary>What all other tests rely on. If the fixture stopped catching logged errors, no other test would notice.</summary>
public sealed class GameStartTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("oskavel-");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void An_error_of_the_games_log_fails_the_test_unless_it_is_claimed()
    {
        var game = new TestGame();
        game.Launch(new StartConditions { DataFolder = _folder.FullName });
        GameDebug.LogError("Provoked on purpose");
        GameDebug.LogError("A real fault");
        // Claims the first error by a part of its text, which leaves the second for Dispose to
        // report.
        game.ExpectErrors("on purpose");

        Should.Throw<FailException>(() => game.ExpectErrors("Never logged"));
        // Disposed by hand instead of by a using, since here Dispose is expected to throw.
        Should.Throw<FailException>(game.Dispose).Message.ShouldEndWith("claim:\nA real fault");
    }

    [Fact]
    public void A_wait_in_vain_ends_and_says_what_it_waited_for()
    {
        using var game = new TestGame();
        Should.Throw<FailException>(() => game.StepUntil(() => game.Lines.Count > 0)).Message.ShouldEndWith("game.Lines.Count > 0");
    }

    [Fact]
    public void The_game_starts_in_the_given_conditions_and_a_later_one_finds_its_data()
    {
        using (var first = new TestGame())
        {
            first.StartFirstLevel(new StartConditions
            {
                Settings = """ "credits_enabled": 0 """,
                Stored = store => store.SetInt(GameKeys.Progress, 3),
                Window = (720, 1280),
                DataFolder = _folder.FullName,
            }).Require<GameManager>().GameState.Value.ShouldBe(GameStates.MainMenu);
            // The common settings do not name this key, so the 0 must come from the test's own.
            Quendle.gameConfig.credits_enabled.ShouldBe(0);
            (Runtime.Current.Screen.Width, Runtime.Current.Screen.Height).ShouldBe((720, 1280));
        }

        using var second = new TestGame();
        // Stores nothing and leaves out credits_enabled, so the progress of 3 and the credits
        // value of 0 below can come only from the folder that the first game left.
        second.LoadGameScene(new StartConditions { Settings = """ "shop_enabled": 0 """, DataFolder = _folder.FullName });
        second.Runtime.Preferences.GetInt(GameKeys.Progress).ShouldBe(3);
        (Quendle.gameConfig.credits_enabled, Quendle.gameConfig.shop_enabled).ShouldBe((0, 0));
    }
}
