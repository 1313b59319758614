using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Core;

public sealed class UnreadableSettingsTests
{
    [Theory]
    [InlineData("[{\"broken")]
    [InlineData("{\"a\": [true]}")]
    public void The_game_is_played_with_authored_values_when_no_remote_text_can_be_read(string text)
    {
        using var game = new TestGame();
        IEnumerable<string> settings = typeof(QuendleGameConfig).GetFields()
            .Where(field => field.FieldType == typeof(string) && !field.IsStatic)
            .Select(field => $"\"{field.Name}\": {Json.Write(text)}");
        game.StartFirstLevel(new StartConditions
        {
            AsShipped = true,
            RunsMigrations = true,
            Stored = store => store.SetInt(GameKeys.Progress, 40),
            Settings = string.Join(", ", settings.Append("\"game_feature_tutorial_enabled\": 0")),
        });
        var player = new Player(game);

        player.StartLevel(LevelTypes.Main, 39);
        game.Play(2);
        for (int turn = 0; turn < 3; turn++)
            player.PlaceWell();

        player.Session.Turn.Value.ShouldBe(3);
        game.TakeErrors().ShouldNotBeEmpty();
        game.TakeExceptions().ShouldBeEmpty();
    }
}
