/*
 * Spoils or deletes one layout or region file, then plays the level that depends on it. The level
 * has to start on an empty board, take three tiles and stay in play, with an error that names the
 * file.
 */
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Levels.Layouts;

public sealed class BrokenLayoutTests
{
    /// <summary>The levels with stones and with the boat have goals that need their layouts. A null text deletes the file.</summary>
    [Theory]
    [InlineData(48, "layouts", "StoneCircle", null)]
    [InlineData(48, "layouts", "StoneCircle", """{ "DecorationData": { "GameCells": [""")]
    [InlineData(48, "layouts", "StoneCircle", """{ "DecorationData": { "GameCells": [7] } }""")]
    [InlineData(17, "layouts", "LostHarbour", "")]
    [InlineData(25, "regions", "MorningMist", null)]
    [InlineData(25, "regions", "MorningMist", "clouds")]
    [InlineData(25, "regions", "MorningMist", """{ "Regions": 7 }""")]
    public void A_missing_or_wrong_file_is_named_and_the_level_plays_without_it(int levelId, string folder, string name, string? text)
    {
        using var game = new TestGame();
        // The file is changed in the content copy before the game starts, so that loading meets
        // the broken one.
        string file = Path.Combine(ContentCopy.Use(), "levels", folder, $"{name}.json");
        if (text == null)
            File.Delete(file);
        else
            File.WriteAllText(file, text);
        // The goals feature is switched on so that the goals checked at the end exist at all.
        game.StartFirstLevel(new StartConditions
        {
            Settings = "\"game_feature_goals_enabled\": 1",
            Stored = store => store.SetInt(GameKeys.Progress, levelId),
        });
        var player = new Player(game);

        player.StartLevel(LevelTypes.Main, levelId, seconds: 0.1f);
        // Nothing was laid out, so the three tiles counted below can only come from the loop.
        player.Board.GameHexes.Count.ShouldBe(0);
        for (int i = 0; i < 3; i++)
        {
            player.PutBest();
            player.Manager.ApplyGameHexManipulation();
            game.Step(4, seconds: 0.25f);
        }

        (player.Manager.GameState.Value, player.Board.GameHexes.Count).ShouldBe((GameStates.Game, 3));
        // Goals that need the layout have dropped out, and collecting stars alone is left to win
        // by.
        player.World.Require<GoalsManager>().Goals.Select(static goal => goal.GoalType).ShouldBe([GoalType.CollectStars]);
        game.TakeErrors().ShouldContain(error => error.Contains(name));
    }
}
