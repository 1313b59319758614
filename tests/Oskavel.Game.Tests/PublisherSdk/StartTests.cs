/*
 * Starts the publisher layer and checks the settings, key, purchase callback and language it ends
 * up with. A test owns one TestGame, whose Content holds the shipped settings and whose PlayerData
 * holds the player's own files. QuendleApp.init only begins the start; the settings count after
 * the next game step, so player files must be written before init and values read after the step.
 * The results sit in static members of Quendle and QuendleExt, not in objects that a test creates.
 */
using Newtonsoft.Json.Linq;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.PublisherSdk.Configuration;

namespace Oskavel.Game.Tests.PublisherSdk;

public sealed class StartTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    private void Start(string? playersSettings)
    {
        // Null leaves the player without a file, while an empty text writes an empty one, which is
        // a case of its own below.
        if (playersSettings != null)
            _game.Runtime.PlayerData.Write("remote-config.json", playersSettings);
        QuendleApp.init();
        _game.Step();
    }

    [Fact]
    public void The_shipped_settings_change_only_what_they_name_and_are_read_a_frame_after_the_start()
    {
        QuendleApp.init();
        Quendle.isInitialized.ShouldBeFalse();
        // Until the step has read the files, two calls return two different objects; afterwards
        // both return the one loaded config.
        QuendleExt.GetQuendleGameConfig().ShouldNotBeSameAs(QuendleExt.GetQuendleGameConfig());

        _game.Step();
        Quendle.isInitialized.ShouldBeTrue();
        QuendleExt.GetQuendleGameConfig().ShouldBeSameAs(QuendleExt.GetQuendleGameConfig());
        JToken shipped = JObject.Parse(_game.Runtime.Content.ReadText("remote-config.json")!)["game_settings"]!;
        // The shipped section is read into the same type and compared as text, so fields that the
        // file leaves out must hold the type's own defaults.
        Json.Write(Quendle.gameConfig).ShouldBe(Json.Write(shipped.ToObject<Game.PublisherSdk.RewardPopup.Records.RCQuendleGameSettingsDTO>()));
        Quendle.gameConfig.game_save_auto_inerval.ShouldBe(5);
        _game.Lines.ShouldBeEmpty();
    }

    [Fact]
    public void The_players_file_changes_only_what_it_names()
    {
        // Three outcomes in one file: a given 0 replaces the shipped value, a null text becomes an
        // empty one, and the unnamed revive count stays at 1.
        Start("""{ "game_settings": { "shop_enabled": 0, "game_chunk_queue": null }, "runtime": { "segment": 7 } }""");
        Quendle.gameConfig.shop_enabled.ShouldBe(0);
        Quendle.gameConfig.game_chunk_queue.ShouldBe("");
        Quendle.gameConfig.game_level_revive_count.ShouldBe(1);
        QuendleExt.GetRuntimeSegment().ShouldBe(7);
        _game.Lines.ShouldBeEmpty();
    }

    [Fact]
    public void A_value_that_does_not_fit_and_a_key_that_leads_nowhere_are_named_and_the_others_count()
    {
        // Three entries are wrong: a text for a number, a misspelled key and a list for a number.
        // The fourth fits and must still count, which gives three errors.
        Start("""
            { "game_settings": {
              "game_level_revive_count": "off",
              "shop_enbled": 0,
              "gallery_roll_price": [1],
              "game_save_mode": 0
            } }
            """);
        Quendle.gameConfig.game_level_revive_count.ShouldBe(1);
        Quendle.gameConfig.gallery_roll_price.ShouldBe(25); // The shipped value.
        Quendle.gameConfig.game_save_mode.ShouldBe(0);
        IReadOnlyList<string> errors = _game.TakeErrors();
        errors.Count.ShouldBe(3);
        errors[0].ShouldContain("remote-config.json");
        errors[0].ShouldContain("game_level_revive_count");
        errors[1].ShouldContain("shop_enbled");
    }

    [Fact]
    public void A_section_or_list_that_is_null_counts_as_missing()
    {
        JObject example = JObject.Parse(_game.Runtime.Content.ReadText("remote-config.example.json")!);
        // The merge adds these containers where the example lacks them, so they are tried too.
        // Empty ones take nothing away from what is already there.
        example.Merge(JObject.Parse("""{ "runtime": {}, "ads_places": [], "ads_groups": [], "stand_in": { "installed_apps": [] } }"""));
        // A JProperty is a JContainer as well, so the filter keeps objects and lists only. The
        // root is not among its own descendants.
        string[] paths = [.. example.Descendants().OfType<JContainer>().Where(static part => part is JObject or JArray).Select(static part => part.Path)];
        paths.ShouldContain("ads_settings.marn_config.force_placements");
        foreach (string path in paths)
        {
            JObject without = (JObject)example.DeepClone();
            // The parent of a named value is its property, so the name goes together with the
            // value.
            without.SelectToken(path)!.Parent!.Remove();
            Start(without.ToString());
            string expected = Json.Write(Quendle.remoteConfig);

            // A second copy differs from the first only in holding null where the other has
            // nothing, and must load to the same config.
            JObject withNull = (JObject)example.DeepClone();
            withNull.SelectToken(path)!.Replace(JValue.CreateNull());
            Start(withNull.ToString());
            Json.Write(Quendle.remoteConfig).ShouldBe(expected, path);
        }
    }

    /// <summary>
    /// The player's file is in turn cut short, a list, a section of the wrong type, a reference to
    /// nothing, and empty.
    /// </summary>
    [Theory]
    [InlineData("{ \"game_settings\": {")]
    [InlineData("[1, 2]")]
    [InlineData("{ \"game_settings\": 5 }")]
    [InlineData("{ \"game_settings\": \"\" }")]
    [InlineData("{ \"game_settings\": { \"$ref\": \"1\" } }")]
    [InlineData("")]
    public void It_becomes_ready_whatever_its_files_hold(string playersSettings)
    {
        // This folder is not created here, so the shipped settings are missing too and the 1 below
        // has to come from the defaults in code.
        _game.Runtime.Content = new ContentFiles(Path.Combine(_game.Runtime.PlayerData.Folder, "nowhere"));
        Start(playersSettings);
        Quendle.isInitialized.ShouldBeTrue();
        Quendle.gameConfig.shop_enabled.ShouldBe(1);
        _game.ExpectErrors("remote-config.json");
    }

    [Fact]
    public void The_publishers_key_comes_from_the_players_machine_and_stays_out_of_the_log()
    {
        new QuendleConfig().appKey.ShouldBe("");
        _game.Runtime.PlayerData.Write("publisher-sdk.json", """{ "AppKey": "abcdefg" }""");
        Start(null);
        Quendle.config.appKey.ShouldBe("abcdefg");
        _game.Lines.ShouldAllBe(line => !line.Text.Contains("abcdefg"));
    }

    [Fact]
    public void Each_purchase_that_waits_is_told_to_whoever_listens()
    {
        Start(null);
        // Told while nobody listens, this purchase must neither throw nor be kept for later: the
        // count below is 2, not 3.
        Quendle.config.nonConfirmedPurchaseReceived!();
        int heard = 0;
        QuendleApp.OnNonConfirmedPurchaseReceived += () => heard++;
        Quendle.config.nonConfirmedPurchaseReceived!();
        Quendle.config.nonConfirmedPurchaseReceived!();
        heard.ShouldBe(2);
    }

    [Fact]
    public void Texts_change_only_to_a_language_that_there_is()
    {
        // Starting from null tells a callback that was not called from one that answered false.
        bool? answer = null;
        Quendle.changeLanguage(QuendleLanguage.Hungarian, isChanged => answer = isChanged);
        answer.ShouldBe(false);
        Quendle.overrideSystemLanguage(QuendleLanguage.Hungarian).ShouldBeFalse();
        Quendle.getCurrentLanguage().ShouldBe(QuendleLanguage.English);

        Quendle.overrideSystemLanguage(QuendleLanguage.English).ShouldBeTrue();
        new QuendleConfig().overrideSystemLanguage.ShouldBe(QuendleLanguage.English);
    }
}
