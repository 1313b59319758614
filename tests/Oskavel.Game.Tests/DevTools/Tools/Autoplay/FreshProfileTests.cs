using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Scenes;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.DevTools.Tools.Autoplay;

/// <summary>The bot plays the game as it ships, lessons and popups included. Each feature adds a line with the levels that bring it.</summary>
public sealed class FreshProfileTests
{
    private const float Frame = 0.1f;
    private const int MostFramesForALevel = 4000;

    /// <summary>Levels count from 1. Before a later first level the profile has that progress and nothing else, so its lessons are still due.</summary>
    [Theory]
    [InlineData(1, 6)] // The first lessons, and the second biome.
    [InlineData(8, 8)] // Decoration.
    public void The_bot_wins_each_level_and_no_error_is_logged(int first, int last)
    {
        using var game = new TestGame();
        World world = game.StartFirstLevel(new StartConditions { AsShipped = true, Stored = store => store.SetInt(GameKeys.Progress, first - 1) });
        AutoPlay bot = AutoPlay.Create(new AutoPlaySettings { StartFromMap = true, StartLevel = first, EndLevel = last }, GameScene.CreateBotMoves());

        for (int level = first; level <= last; level++)
            PlayUntil(() => GameModel.Progress >= level, $"Level {level} doesn't end");
        PlayUntil(() => bot.IsStopped, "The range doesn't end");

        world.Require<GameManager>().GameState.Value.ShouldBe(GameStates.MainMenu);

        void PlayUntil(Func<bool> condition, string failure)
        {
            for (int frame = 0; frame < MostFramesForALevel && !condition(); frame++)
                game.Step(seconds: Frame);
            GameManager manager = world.Require<GameManager>();
            string popup = world.Require<PopupManager>().GetTopContext()?.GetView().GetType().Name ?? "no popup";
            condition().ShouldBeTrue($"{failure}: turn {manager.GetSessionTurnCount()}, state {manager.GameState.Value}, {popup}.");
        }
    }
}
