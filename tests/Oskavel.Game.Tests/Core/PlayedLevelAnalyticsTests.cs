using Newtonsoft.Json.Linq;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Scenes;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Core;

public sealed class PlayedLevelAnalyticsTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_won_level_reports_its_start_goals_and_win_once_and_describes_the_board_and_the_collection()
    {
        _game.StartFirstLevel(new StartConditions { AsShipped = true, Stored = static store => store.SetInt(GameKeys.Progress, 2) });
        AutoPlay bot = AutoPlay.Create(
            new AutoPlaySettings { StartFromMap = true, StartLevel = 3, EndLevel = 3, AutoGetUniq = 2 }, GameScene.CreateBotMoves());
        for (int frame = 0; frame < 10_000 && !bot.IsStopped; frame++)
            _game.Step(seconds: 0.1f);
        GameModel.Progress.ShouldBe(3);

        ILookup<string, JObject> events = _game.Runtime.PlayerData.ReadText("analytics.jsonl")!
            .Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(JObject.Parse)
            .ToLookup(sent => (string)sent["name"]!);
        JObject start = ContextOf("level_started"), win = ContextOf("level_completed");

        events["level_failed"].ShouldBeEmpty();
        Goals("goal_acquired").ShouldNotBeEmpty();
        Goals("goal_achieved").ShouldBe(Goals("goal_acquired"), ignoreOrder: true);
        Goals("goal_at_win").ShouldBe(Goals("goal_acquired"), ignoreOrder: true);
        ((int)win["level_id"]!, (string?)win["level_type"], (string?)win["biome"]).ShouldBe((3, "Main", nameof(BiomeTypes.Standard)));
        ((string?)win["level_guid"]).ShouldBe((string?)start["level_guid"]);
        ((int)win["tiles"]!).ShouldBeGreaterThan((int)start["tiles"]!);
        ((int)win["stars"]!).ShouldBePositive();

        events["item"].ShouldHaveSingleItem();
        Collected(win).ShouldBe(Collected(start) + 1);

        JObject ContextOf(string name) => JObject.Parse((string)events[name].ShouldHaveSingleItem()["extra2"]!);
        string[] Goals(string name) => [.. events[name].Select(sent => $"{sent["tag"]} {sent["param1"]}")];
        static int Collected(JObject context) => context["collection"]!.Sum(biome => (int)biome["Count"]!);
    }
}
