using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.LevelMap;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Core;

/// <summary>A player who knows most of the game finds all of it, whatever the remote settings hold in place of records and lists.</summary>
public sealed class UnreadableSettingsTests
{
    private const int Progress = 40;

    [Theory]
    [InlineData("[{\"broken")]
    [InlineData("{\"a\": [true]}")]
    [InlineData("{\"a\": \"\"}")]
    [InlineData("\"\"")]
    [InlineData("[\"\"]")]
    [InlineData("[[]]")]
    [InlineData("[null]")]
    [InlineData("{\"$ref\": \"1\"}")]
    [InlineData("words")]
    [InlineData("99999999999999999999")]
    public void The_game_is_played_with_authored_values_when_no_remote_text_can_be_read(string text)
    {
        using var game = new TestGame();
        string[] keys = [.. typeof(QuendleGameConfig).GetFields().Where(field => field.FieldType == typeof(string)).Select(field => field.Name)];
        Start(game, keys, text);

        IReadOnlyList<string> errors = game.TakeErrors();
        errors.ShouldNotBeEmpty();
        errors.ShouldAllBe(error => keys.Any(error.StartsWith));
        errors.ShouldBeUnique(); // Each is read once.
        game.TakeExceptions().ShouldBeEmpty();
    }

    /// <summary>Nothing is wrong with an empty record, but it says nothing. Two such settings may leave a map without levels.</summary>
    [Theory]
    [InlineData("game_chunk_queue")]
    [InlineData("game_level_manager_biome_configurations")]
    [InlineData("chests_configs")]
    [InlineData("shop_products")]
    [InlineData("bonus_balance")]
    public void A_list_of_an_empty_record_leaves_a_game_that_can_be_played(string key)
    {
        using var game = new TestGame();
        Start(game, [key], "[{}]");
        game.TakeErrors();
        game.TakeExceptions().ShouldBeEmpty();
    }

    /// <summary>Looks at every window of the menu, then plays the next level.</summary>
    private static void Start(TestGame game, string[] keys, string text)
    {
        World world = game.StartFirstLevel(new StartConditions
        {
            AsShipped = true,
            RunsMigrations = true,
            Stored = store => store.SetInt(GameKeys.Progress, Progress),
            Settings = string.Join(", ", keys.Select(key => $"\"{key}\": {Json.Write(text)}").Append("\"game_feature_tutorial_enabled\": 0")),
        });
        foreach (MainMenuStates window in new[] { MainMenuStates.Gallery, MainMenuStates.Shop, MainMenuStates.Talents, MainMenuStates.Map })
        {
            world.Require<MainMenuManager>().SetState(window);
            game.Play(1);
        }

        world.Require<Map>().GetLevelItem(LevelTypes.Main, Progress).ShouldNotBeNull();
        var player = new Player(game);
        player.StartLevel(LevelTypes.Main, Progress);
        game.Play(2);
        for (int turn = 0; turn < 3; turn++)
            player.PlaceWell();
        player.Session.Turn.Value.ShouldBe(3);
    }
}
