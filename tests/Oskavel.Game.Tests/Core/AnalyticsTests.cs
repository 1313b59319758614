/*
 * Checks what AnalyticsManager writes to analytics.jsonl and how it keeps its restart and rebuild
 * counts. A test puts a LevelWitness into the scene through Play, calls tracking methods, and
 * reads the file back through Written, which turns each event into one line of slots. The manager
 * asks the context sources in the scene to describe the level, so Play has to come before the
 * events that should carry one. Counts take another way: they stay in memory and reach the
 * preferences on pause or quit.
 */
using Newtonsoft.Json.Linq;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Tests.Scenes;
using R3;

namespace Oskavel.Game.Tests.Core;

public sealed class AnalyticsTests : IDisposable
{
    /// <summary>
    /// xUnit builds the test class anew for each test, so the file, the preferences and the scene
    /// start fresh.
    /// </summary>
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    private static AnalyticsManager Analytics => AnalyticsManager.Instance;

    private sealed class LevelWitness : Component, IAnalyticsContextSource
    {
        public string? Type;

        public void Describe(AnalyticsManager.Context context)
        {
            // Without a type the witness is present but leaves the context as it got it. That is
            // enough for a context to be written, with default values for the level.
            if (Type == null)
                return;

            context.LevelType = Type;
            context.LevelGUID = "abc";
            context.LevelId = 4;
            context.Hand = 7;
            // The one list among the values, there to show that the conversion for items drops it.
            context.Collection.Add(new CollectedItemsAnalyticsData("Japan", 2));
        }
    }

    private void Play(string? type) => _game.Runtime.World.Scene.Add("level").Add<LevelWitness>(level => level.Type = type);

    /// <summary>The events written so far: their name, tag, three numbers and two texts, with the context as "ctx".</summary>
    private string[] Written()
    {
        // Taken when the events are read, not when they were written. An event therefore shows
        // "ctx" only if the context has not changed in between.
        string context = Analytics.GetContextJson();
        return
        [
            .. from line in _game.Runtime.PlayerData.ReadText("analytics.jsonl")!.Split('\n', StringSplitOptions.RemoveEmptyEntries)
            let slots = JObject.Parse(line)
            select string.Join('|', new[] { "name", "tag", "param1", "param2", "param3", "extra1", "extra2" }
                .Select(slot => (string?)slots[slot] ?? "none")
                .Select(value => value.Length > 0 && value == context ? "ctx" : value)),
        ];
    }

    [Fact]
    public void Outside_a_level_the_context_tells_the_progress_and_nothing_of_a_level()
    {
        // With no source in the scene there is no context at all, not even the progress.
        Analytics.GetContextJson().ShouldBe("");
        GameModel.SetIntParam(GameKeys.Progress, 3);
        Play(null);
        // With a silent source, level_id falls back on the progress of 3. Quotes are swapped only
        // to keep the expected text readable.
        Analytics.GetContextJson().Replace('"', '\'').ShouldBe(
            "{'level_guid':'','level_type':null,'level_id':3,'hand':0,'stars':0,'tiles':0,'time':0,'bonuses':0,'attempt':3,"
            + "'progress':3,'eraser_usages':0,'stash_usages':0,'cham_usages':0,'hint_usages':0,'eraser_charges_count':0,"
            + "'hint_charges_count':0,'stash_charges_count':0,'cham_charges_count':0,'coverTypes_total':0,'biome':null,"
            + "'mystics':0,'mystics_total':0,'chams_placed':0,'collection':[]}");
    }

    [Fact]
    public void Items_carry_the_texts_and_whole_numbers_of_the_context()
    {
        Play("Main");
        // The flat form for items leaves out lists such as collection and values that are null,
        // such as biome; Main sets no biome.
        Dictionary<string, object> values = AnalyticsManager.ConvertJsonContextToDic(Analytics.GetContextJson());
        values["level_guid"].ShouldBe("abc");
        values["hand"].ShouldBe(7);
        values.ShouldNotContainKey("collection");
        values.ShouldNotContainKey("biome");

        Analytics.TrackItem("windmill", 2, RewardSourceTypes.Chest);
        Analytics.TrackItem("windmill", 3, RewardSourceTypes.IAP);
        // The second number is no running sum, which would be 2 here and not 0. It comes as 0 with
        // Chest and as 5 with IAP.
        Written()[0].ShouldStartWith("""item||2|0|0|windmill|{"level_guid":"abc","level_type":"Main",""");
        Written()[1].ShouldStartWith("item||3|5|0|windmill|");
    }

    /// <summary>
    /// Three calls give four events, because TrackCityFailed writes both city_failed and a level
    /// event. Main sends its level id 4 on start and failure, while Endless sends 0 although the
    /// witness sets the same id. A missing type uses the names of the main levels, with id 0 as no
    /// progress is set.
    /// </summary>
    [Theory]
    [InlineData("Main", "level_started||4|0|0|Main|ctx", "city_failed||0|0|0||ctx", "level_failed||4|50|0|Main|ctx", "level_ended||0|0|0|Main|ctx")]
    [InlineData("Endless", "level_extra_started||0|0|0|Endless|ctx", "city_failed||0|0|0||ctx", "level_extra_failed||0|50|0|Endless|ctx", "level_extra_ended||0|0|0|Endless|ctx")]
    [InlineData(null, "level_started||0|0|0|none|ctx", "city_failed||0|0|0||ctx", "level_failed||0|50|0|none|ctx", "level_ended||0|0|0|none|ctx")]
    public void Main_levels_and_others_have_events_of_their_own(string? type, params string[] events)
    {
        Play(type);
        Analytics.TrackCityStarted();
        Analytics.TrackCityFailed(50);
        Analytics.TrackCityEnded();
        Written().ShouldBe(events);
    }

    [Fact]
    public void Each_value_stands_in_its_slot()
    {
        Play("Main");
        Analytics.TrackLevelStarted("farm", 0, CoverRarityTypes.Unique);
        Analytics.TrackMysticActivated(3, 5);
        Analytics.TrackOpenedByNotification();
        Analytics.TrackIapOffer(2, "gems", null, "1.99", isWebPaymentVisible: true);
        Analytics.TrackPaymentMethodSelected("gems", "shop", "web");
        Analytics.SuperPartOpportunity("1:2", placedInScheme: true, 4);
        // The context has no fixed place: mystic_unlocked has it in extra1, others in extra2, and
        // the notification event has none even though a level is running. In iap_offer the price
        // takes extra2; a null source stays null in its JSON, but the flag becomes the text
        // "True".
        Written().ShouldBe(
        [
            "tile_started|farm|1|0|0|Unique|ctx",
            "mystic_unlocked||3|5|0|ctx|",
            "opened_by_notification||0|0|0||",
            """iap_offer|gems|2|0|0|{"source":null,"web_payment_visible":"True"}|1.99""",
            """iap_payment_type_selected|gems|0|0|0|{"source":"shop","payment_type":"web"}|ctx""",
            "supertile_part_opportunity|1:2|1|4|0||ctx",
        ]);
    }

    [Fact]
    public void Restarts_are_stored_when_the_player_leaves_and_counted_on_from_there()
    {
        Analytics.IncrRestartCount(3, 0);
        Analytics.IncrRestartCount(3, 0);
        // Counting alone stores nothing; the pause below is what writes both restarts at once.
        _game.Runtime.Preferences.Has(GameKeys.AnalyticsSaveKey).ShouldBeFalse();
        _game.Runtime.Events.Pause(true);
        _game.Runtime.Preferences.GetText(GameKeys.AnalyticsSaveKey).ShouldBe(
            """{"LevelsStats":[{"LevelId":3,"LevelType":0,"LevelsStatsInfo":{"RestartCount":2,"ReBuildCount":0}}]}""");

        // Destroying the manager forces the next access to Instance to build a new one, which must
        // load the stored 2 before it counts to 3. The same level id with another type has its own
        // count.
        Analytics.Object.DestroyNow();
        Analytics.IncrRestartCount(3, 0);
        Analytics.GetLevelRestartCount(3, 0).ShouldBe(3);
        Analytics.GetLevelRestartCount(3, 1).ShouldBe(0);
    }

    [Fact]
    public void Unreadable_counts_start_anew()
    {
        // JSON cut off in the middle is reported once and treated as no counts. The next save then
        // replaces the broken text.
        _game.Runtime.Preferences.SetText(GameKeys.AnalyticsSaveKey, """{"LevelsStats":[{"LevelId":""");
        Analytics.GetLevelReBuildCount(1, 0).ShouldBe(0);
        _game.TakeErrors().ShouldHaveSingleItem().ShouldStartWith("AnalyticsSaveKey can't be read");
        Analytics.IncrRebuildCount(1, 0);
        _game.Runtime.Events.Quit();
        _game.Runtime.Preferences.GetText(GameKeys.AnalyticsSaveKey).ShouldContain("\"ReBuildCount\":1");
    }

    [Fact]
    public void LogEvent_publishes_nothing_so_the_report_for_developers_is_empty()
    {
        using var developer = new TestGame(new LaunchOptions { IsDeveloperMode = true });
        GameManager game = developer.StartFirstLevel().Require<GameManager>();
        // The subscription must stand before LogEvent is called, or an empty list would prove
        // nothing. Reaching LevelResults writes the report, whose body between START and END is
        // one empty line.
        List<AnalyticsEventData> published = [];
        using IDisposable listening = Analytics.OnEventAsObservable().Subscribe(published.Add);
        Analytics.LogEvent("tile_place_completed", new Dictionary<string, string>
        {
            ["context"] = """{"tiles":3,"stars":5,"hand":17}""",
        });
        game.SetGameState(GameStates.LevelResults);

        published.ShouldBeEmpty();
        developer.Lines.Select(line => line.Text).SkipWhile(text => !text.Contains("Level Results START")).Take(3)
            .ShouldBe(["-------- Level Results START ----------", "", "-------- Level Results END ----------"]);
    }
}
