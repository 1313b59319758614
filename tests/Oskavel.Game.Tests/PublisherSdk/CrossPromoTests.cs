/*
 * Runs the cross-promotion from the server's answer to the slot on the screen, against a
 * LoopbackServer that also sends broken responses. A test first sets the lines with Offer, then
 * Start or StartWithSlot writes the settings, starts the level and waits for the fetching to end.
 * Results are read from the cached files, from the requests that the server saw, from _opened and,
 * through Events, from the analytics log. Game time is moved by steps, but the server answers on a
 * thread of its own, so whatever depends on it is awaited in real time.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.PublisherSdk.CrossPromotion;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens;
using static Oskavel.Game.Tests.PublisherSdk.LoopbackServer;

namespace Oskavel.Game.Tests.PublisherSdk;

public sealed class CrossPromoTests : IDisposable
{
    private static readonly byte[] Picture = Convert.FromBase64String(
        "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==");

    // The head of a video of 4,000 ticks at 1,000 a second.
    private static readonly byte[] Video =
        [0, 0, 0, 48, .. "moov"u8, 0, 0, 0, 40, .. "mvhd"u8, .. new byte[12], 0, 0, 0x03, 0xE8, 0, 0, 0x0F, 0xA0, .. new byte[12]];

    private readonly TestGame _game = new();
    private readonly LoopbackServer _server = new();
    /// <summary>
    /// Receives the addresses that the game hands to the browser, in place of opening them.
    /// </summary>
    private readonly List<string> _opened = [];

    public CrossPromoTests()
    {
        Browser.Current.Connect(_opened.Add);
        CrossPromoService.Instance.FetchTimeout = CrossPromoService.Instance.ReportTimeout = 50; // The machine may be busy.
        _server.Responses["/picture"] = Ok(Picture);
        _server.Responses["/video"] = Ok(Video);
    }

    private PlayerData Files => _game.Runtime.PlayerData;
    private bool ShowsPromotion => _game.Runtime.World.Find<CreativePlayer>() != null;

    /// <summary>
    /// The game goes first, so that the server is still there for whatever the game asks until its
    /// end.
    /// </summary>
    public void Dispose()
    {
        _game.Dispose();
        _server.Dispose();
    }

    [Fact]
    public void A_promotion_is_fetched_cached_shown_clicked_and_counted()
    {
        // One cached file is no longer offered, one still is, and the third has another prefix.
        // The first and the third must be deleted, and the second must be used without a download.
        Files.Write("crosspromo_gone.mp4", Video);
        Files.Write("crosspromo_kept.mp4", Video);
        Files.Write("quenpromo_old", "");
        _server.Responses["/click"] = Redirect("/beyond");
        Offer(Line("owned", "picture"), Line("kept", "video"), Line("new", "picture"), Line("new", "picture"));
        StartWithSlot(""" "stand_in": { "installed_apps": ["owned.app"] } """);

        (string target, string body) = _server.Requests.First();
        target.ShouldMatch(@"^/promo/v1\?bundle=oskavel.game&os=android&idfa=&device_id=&lang=en&quendle=[\d.]+&_=\d{9}&memory=\d+&device_os=\S+&device_name=\w+$");
        body.ShouldBe("""["gone","kept"]""");
        Files.List(pattern: "*promo_*").ShouldBe(["crosspromo_kept.mp4", "crosspromo_new", "crosspromo_owned"]);
        // Three lines name the picture but two of them share an id, so it is fetched once for
        // "owned" and once for "new".
        _server.CountOf("/picture").ShouldBe(2);
        _server.CountOf("/video").ShouldBe(0);
        Events("cross_installed", "extra1").ShouldBe(["""{"owned":"The owned"}"""]);

        // The video gives way when it ends, a picture at the time-out.
        Events("cross_show").ShouldBe(["kept"]);
        // The video lasts 4,000 / 1,000 = 4 seconds, so after 4.1 the next line is on.
        _game.Play(4.1f);
        Events("cross_show").ShouldBe(["kept", "new"]);
        _game.Step(62, seconds: 1);
        _game.StepUntil(() => Events("cross_show").Length == 4, seconds: 0.1f);
        // The line that is offered twice gets two turns, and then the round begins again with
        // "kept". The owned app is cached but takes no turn.
        Events("cross_show").ShouldBe(["kept", "new", "new", "kept"]);
        // Reports reach the server in real time. Steps of zero seconds wait for them without
        // letting the slot move on to another promotion.
        _game.StepUntilInRealTime(() => _server.CountOf("/seen") >= 4, seconds: 0);

        Button slot = _game.Find("Promotion").Require<Button>();
        _game.Tap(slot.Node);
        _game.StepUntilInRealTime(() => _opened.Count > 0, seconds: 0);
        // The store id contains an ampersand, which must arrive as %26. Left as it is, it would
        // begin another parameter of the address.
        _opened.ShouldBe(["https://play.google.com/store/apps/details?id=store%26kept"]);
        _server.Requests.ShouldContain(request => request.Target == $"/click?app=kept&click_id={Events("cross_click_id", "extra1").Single()}");
        // The click is answered by a redirect, which must not be followed.
        _server.CountOf("/beyond").ShouldBe(0);

        slot.Click();
        slot.Click();
        // The tap counts once, and the two clicks in immediate succession count once together,
        // which makes 2 and not 3.
        Events("cross_click").Length.ShouldBe(2);
    }

    [Fact]
    public void The_title_of_a_promotion_is_shown_as_it_stands_and_cut_where_its_room_ends()
    {
        JObject line = Line("one", "video");
        // The tag would enlarge the text if it were interpreted, and five million letters would be
        // costly to lay out in full. What is shown must be a plain beginning of the title, shorter
        // than 1,000 characters and in the smallest font size.
        string title = $"<size=8000>{new string('W', 5_000_000)}";
        line["app_title"] = title;
        Offer(line);
        StartWithSlot("");

        Label shown = _game.Find("Still").GetAllInChildren<Label>().Single();
        title.ShouldStartWith(shown.Text);
        shown.Length.ShouldBe(shown.Text.Length);
        shown.FontSize.ShouldBe(shown.MinFontSize);
        shown.Text.Length.ShouldBeLessThan(1000);
    }

    [Fact]
    public void The_slot_waits_for_the_rating_and_hides_behind_popups()
    {
        Offer(Line("one", "picture"));
        World world = Start();
        _game.Play(3);
        ShowsPromotion.ShouldBeFalse();

        Quendle.showCustomRateAppPopup(5);
        // The first pass shows the slot for the first time, and the second hides one that is
        // already visible. In both, the slot is still hidden one second after the popup was closed
        // and is back after three.
        for (int time = 0; time < 2; time++)
        {
            world.Require<PopupManager>().Open<CreditsPopup>();
            _game.Play(3);
            ShowsPromotion.ShouldBeFalse();
            _game.Strike(Engine.Input.Key.Escape);
            _game.Play(1);
            ShowsPromotion.ShouldBeFalse();
            _game.Play(2);
            ShowsPromotion.ShouldBeTrue();
        }
    }

    /// <summary>
    /// Mode 2 compares: an in-play revenue of 0.0001 wins and 0.00009 loses, reported as 1 and 0.
    /// Without an in-play offer, or with a forced one, nothing is compared and no event is written.
    /// Mode 1 gives the slot to in-play even at a revenue of 0, and mode 0 to the promotion even
    /// against a forced offer.
    /// </summary>
    [Theory]
    [InlineData(2, """{ "Revenue": 0.0001 }""", false, "1")]
    [InlineData(2, """{ "Revenue": 0.00009 }""", true, "0")]
    [InlineData(2, """{ "Revenue": 0, "Force": true }""", false, null)]
    [InlineData(2, "{}", true, null)]
    [InlineData(2, "null", true, null)]
    [InlineData(1, """{ "Revenue": 0 }""", false, null)]
    [InlineData(0, """{ "Force": true }""", true, null)]
    public void The_slot_goes_to_what_is_worth_more(int mode, string inPlay, bool promotionWins, string? reportedWinner)
    {
        Offer(Line("one", "picture"));
        StartWithSlot(
            $$"""
            "runtime": { "inplay_type": {{mode}} }, "stand_in": { "in_play": {{inPlay}} },
            "ads_settings": { "inplay_id": "x", "inplay_refresh_timeout": 10, "cross_refresh_timeout": 20 }
            """);

        ShowsPromotion.ShouldBe(promotionWins);
        // Single also demands that exactly one of the places is active, so the loser has to be
        // hidden.
        _game.Runtime.World.Require<CrossPromo>().Object.Children.Single(child => child.IsActive).Name
            .ShouldBe(promotionWins ? "Promotion" : "In-play place");
        Events("qn_inplay_compare", "param1").SingleOrDefault().ShouldBe(reportedWinner);
    }

    [Theory]
    [InlineData("hangs")]
    [InlineData("is too short")]
    [InlineData("is too long")]
    [InlineData("is no http")]
    [InlineData("leads to a file")]
    [InlineData("is no creative")]
    public void A_bad_creative_is_neither_kept_nor_shown(string fault)
    {
        // Each case breaks another step. The short one announces 5,000 bytes and sends 48, the
        // long one announces 2 to the power of 40, and the one without HTTP has no status line.
        // The last arrives whole, but its box claims 99 bytes and ends after 8.
        _server.Responses["/video"] = fault switch
        {
            "hangs" => null,
            "is too short" => Ok(Video, claimedLength: 5000),
            "is too long" => Ok(Video, claimedLength: 1L << 40),
            "is no http" => Video,
            "leads to a file" => Redirect("file:///etc/hostname"),
            _ => Ok([0, 0, 0, 99, .. "moov"u8]),
        };
        // The constructor allows 50 seconds, and this case would use them all up. The limit must
        // be lowered before the level starts the fetching.
        if (fault == "hangs")
            CrossPromoService.Instance.FetchTimeout = 1;
        Offer(Line("bad", "video"));
        StartWithSlot();

        ShowsPromotion.ShouldBeFalse();
        Events("cross_show").ShouldBeEmpty();
        Files.List(pattern: "crosspromo_*").ShouldBeEmpty();
    }

    [Fact]
    public void Names_and_addresses_that_lead_elsewhere_are_refused()
    {
        JObject program = Line("program", "picture"), file = Line("file", "picture");
        program["result_url"] = program["click_url"] = program["impression_url"] = "file:///bin/sh";
        file["creative_url"] = "file:///etc/hostname";
        // The id becomes part of the cached file's name, so these two would lead out of the folder
        // or on to another file. They are refused before the download, which is why the picture is
        // fetched just once, for "program".
        Offer(Line("/../../escape", "picture"), Line("/../remote-config.json", "picture"), file, program);
        StartWithSlot();
        _game.Tap("Promotion");
        _game.StepUntilInRealTime(() => _opened.Count > 0, seconds: 0);

        Files.List(pattern: "crosspromo_*").ShouldBe(["crosspromo_program"]);
        _server.CountOf("/picture").ShouldBe(1);
        // The program's own addresses are refused but its picture is good, so it is shown and the
        // tap opens an https address in place of the given one.
        _opened.ShouldHaveSingleItem().ShouldStartWith("https://");
        Events("qn_exception").ShouldBe(["/../../escape", "/../remote-config.json", "program"]);
    }

    /// <summary>
    /// An empty answer logs no error and leaves the service uninitialized. An unreadable one, such
    /// as a cpm that is no number, logs one error and leaves it initialized. Neither offers a
    /// promotion or deletes the cached file.
    /// </summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("<html>", true)]
    [InlineData("""{ "lines": [{ "cpm": "much" }] }""", true)]
    public void An_answer_without_promotions_leaves_the_cache_alone(string answer, bool isUnreadable)
    {
        Files.Write("crosspromo_kept.mp4", Video);
        _server.Responses["/promo/v1"] = Ok(answer);
        WriteSettings("");
        // Initializes the SDK without a level, so the settings with the server's address must have
        // been written before.
        QuendleApp.init();
        _game.StepUntil(() => Quendle.isInitialized);
        _game.StepUntilInRealTime(() => CrossPromoService.Instance.Fetching!.IsCompleted);

        _game.TakeErrors().Count.ShouldBe(isUnreadable ? 1 : 0);
        CrossPromoService.Instance.IsInitialized.ShouldBe(isUnreadable);
        CrossPromoService.IsAvailable().ShouldBeFalse();
        Files.List(pattern: "crosspromo_*").ShouldHaveSingleItem();
    }

    [Fact]
    public void The_shipped_game_has_no_slot_and_asks_no_server()
    {
        _game.StartFirstLevel(new StartConditions { AsShipped = true }).Find<CrossPromoWrapper>(includeInactive: true).ShouldBeNull();
        CrossPromoService.Instance.Fetching.ShouldBeNull();
    }

    /// <summary>
    /// The limit lies between the two sides: 629.8 counts as 630 and 629.7 as 629. Plain rounding
    /// would give 630 for both, and plain cutting 629 for both.
    /// </summary>
    [Theory]
    [InlineData(629.8f, "Ref 1440×2960 (fallback (1440×2960)) | need ≥ 630 px | current 630×630 px | OK")]
    [InlineData(629.7f, "Ref 1440×2960 (fallback (1440×2960)) | need ≥ 630 px | current 629×629 px | TOO SMALL")]
    public void An_author_learns_whether_a_slot_is_large_enough(float side, string status)
    {
        PromoBoxResizer check = _game.Runtime.World.Scene.Add(new UiNode("Slot") { SizeDelta = new Vector2(side) }).Add<PromoBoxResizer>();
        check.Recalculate();
        check.status.ShouldBe(status);
    }

    [Fact]
    public void The_settings_offer_the_account_and_after_logging_in_its_profile()
    {
        Files.Write(GameStart.SettingsFile, """{ "runtime": { "quen_auth": 1 } }""");
        World world = _game.StartFirstLevel();
        world.Require<PopupManager>().Open<SettingsPopupBase>();
        _game.Play(1);
        QuendleAuthButton account = world.Require<QuendleAuthButton>();
        (account.loginButton!.IsOn, account.profileButton!.IsOn).ShouldBe((true, false));

        // The buttons must change places within the tap itself, as no step follows before the
        // check.
        _game.Tap(account.loginButton.Node);
        (account.loginButton.IsOn, account.profileButton.IsOn).ShouldBe((false, true));
        _game.Play(1);
        _game.Tap(account.profileButton.Node);
        Events("account_profile").ShouldHaveSingleItem();
    }

    /// <summary>
    /// Builds one line of the server's answer. The type is also the path of the creative, so it
    /// chooses between the responses for /picture and /video. The paths /seen and /click need no
    /// entry, because the server answers unlisted paths with an empty success.
    /// </summary>
    private JObject Line(string id, string type) => new()
    {
        ["external_id"] = id,
        ["app_title"] = $"The {id}",
        ["app_scheme"] = $"{id}.app",
        ["app_store_id"] = $"store&{id}",
        ["creative_type"] = type,
        ["creative_url"] = $"{_server.Address}/{type}",
        ["impression_url"] = $"{_server.Address}/seen",
        ["click_url"] = $"{_server.Address}/click?app={id}",
        ["cpm"] = "20",
    };

    private void Offer(params JObject[] lines) => _server.Responses["/promo/v1"] = Ok(new JObject { ["lines"] = new JArray(lines) }.ToString());

    /// <summary>
    /// Takes JSON members without braces, so an empty text becomes an empty object. Merging keeps
    /// promo_server when a test brings a "runtime" section of its own, where plain assignment would
    /// lose it.
    /// </summary>
    private void WriteSettings(string sections)
    {
        var settings = JObject.Parse($$"""{ "runtime": { "promo_server": "{{_server.Address}}" } }""");
        settings.Merge(JObject.Parse($"{{{sections}}}"));
        Files.Write(GameStart.SettingsFile, settings.ToString());
    }

    private World Start(string sections = "")
    {
        WriteSettings(sections);
        World world = _game.StartFirstLevel(new StartConditions { Settings = """ "quenPromoEnabled": 1 """ });
        // A Fetching of null also ends the wait, so a game that asks no server does not hang here.
        _game.StepUntilInRealTime(() => CrossPromoService.Instance.Fetching?.IsCompleted != false);
        return world;
    }

    /// <summary>Plays until the slot has been filled for the first time.</summary>
    private void StartWithSlot(string sections = "")
    {
        World world = Start(sections);
        // The slot stays away until the rating has been asked for. A popup is then opened and
        // closed with Escape, the wait ends once CrossPromo is in the world, and two more frames
        // let it fill.
        Quendle.showCustomRateAppPopup(5);
        world.Require<PopupManager>().Open<CreditsPopup>();
        _game.Play(1);
        _game.Strike(Engine.Input.Key.Escape);
        _game.StepUntil(() => world.Find<CrossPromo>() != null);
        _game.Step(2);
    }

    /// <summary>
    /// Reads the whole log again on each call and returns one value per event in the order of
    /// writing, so repeated events stay visible. An event that lacks the member gives null.
    /// </summary>
    private string[] Events(string name, string member = "extra2") =>
    [
        .. from line in Files.ReadText("analytics.jsonl")!.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(JObject.Parse)
           where (string?)line["name"] == name
           select (string)line[member]!,
    ];
}
