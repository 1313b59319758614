/*
 * Checks how the layout text in the remote settings changes the look of the reward offer: rows and
 * blocks, texts, timers, buttons and downloaded pictures. Most tests pass JSON fragments through
 * Block and OfferWith, which start the SDK and open the offer, and then read the nodes by name.
 * The colour and reward text tests call the reader and formatter directly and open no offer.
 */
using System.Net;
using System.Net.Sockets;
using System.Numerics;
using System.Text;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.PublisherSdk.Advertisements;
using Oskavel.Game.PublisherSdk.RewardPopup;
using Oskavel.Game.PublisherSdk.RewardPopup.Customizable;
using Oskavel.Game.PublisherSdk.RewardPopup.Records;
using SkiaSharp;

namespace Oskavel.Game.Tests.PublisherSdk.RewardPopup;

public sealed class LayoutTests : OfferFixture
{
    /// <summary>
    /// Looked up anew at each use, so it needs an open offer in which the button is shown.
    /// </summary>
    private CustomizableAdButton Watch => Game.Find("Watch").Require<CustomizableAdButton>();

    /// <summary>
    /// Keeps the order of the children and drops inactive ones, so one comparison covers both moves
    /// and visibility.
    /// </summary>
    private IEnumerable<string> ShownChildrenOf(string name) => Game.Find(name).Children.Where(child => child.ActiveSelf).Select(child => child.Name);

    /// <summary>
    /// The rows go in as the inside of a JSON array, and the common record as a whole object that
    /// applies to the listed blocks.
    /// </summary>
    private void OfferWith(string rows, string common = "{}", string reward = Coins)
    {
        Start(reward: reward, layout: $$"""{ "popup": { "common": {{common}}, "rows": [{{rows}}] } }""");
        Offer();
    }

    /// <summary>
    /// Wraps one block into one row. The members are raw JSON without outer braces, such as "text":
    /// { ... }. Ids combine a node's name with its index among its siblings.
    /// </summary>
    private static string Block(string row, string block, string members) => $$"""{ "id": "{{row}}", "blocks": [{ "id": "{{block}}", {{members}} }] }""";

    [Fact]
    public void The_example_settings_lay_the_offer_out_anew()
    {
        // Uses the example file from the game's content in place of the fixture's settings, so the
        // expected texts below must change together with that file.
        Game.Runtime.PlayerData.Write("remote-config.json", Game.Runtime.Content.ReadText("remote-config.example.json")!);
        QuendleApp.init();
        Game.Step();
        Offer();
        Game.Tap("Content");
        ShownChildrenOf("Content").ShouldBe(["Header", "Reward", "Accept", "Decline", "Countdown"]);
        (TextOf("Title"), TextOf("Amount"), TextOf("Seconds")).ShouldBe(("Today's treat", "50 shiny coins", "20s"));
        Game.Find("Picture").Require<Image>().Sprite.ShouldBe(Sprites.Get("crown"));
        (Watch.TitleText!.Text, Watch.RewardText!.Text).ShouldBe(("Yes, please", "+50"));
    }

    [Fact]
    public void Ids_are_looked_up_after_earlier_moves_and_blocks_go_by_position()
    {
        // Moving Countdown to 0 pushes Header to index 1 and Reward to 2. "Header[1]" therefore
        // matches, while "Reward[1]" matches nothing and Reward stays visible. Inside the header
        // the block with position 0 is applied first although it is listed second: "Title[1]"
        // moves the title to the front, and only then does "Title[0]" find it. A row without an id
        // is passed over.
        OfferWith("""
            { "id": "Countdown[3]", "position": 0 },
            { "id": "Reward[1]", "is_enabled": false },
            { "id": "" }, {},
            { "id": "Header[1]", "height": 90, "padding": { "left": 7 }, "align": "upperleft", "child_control_width": false, "blocks": [
                { "id": "Title[0]", "text": { "text": "Moved first" } },
                { "id": "Title[1]", "position": 0, "transform": { "size": { "x": 333 } } }] }
            """);
        ShownChildrenOf("Content").ShouldBe(["Countdown", "Header", "Reward", "Description", "Accept", "Decline"]);
        ShownChildrenOf("Header").ShouldBe(["Title", "Picture"]);
        TextOf("Title").ShouldBe("Moved first");
        Game.FindNode("Title").Size.X.ShouldBe(333);
        RowLayout header = Game.Find("Header").Require<RowLayout>();
        (header.Node.Size.Y, header.Padding.Left, header.Align).ShouldBe((90, 7, Align.TopLeft));
    }

    [Fact]
    public void The_common_record_reaches_the_listed_blocks_before_their_own()
    {
        // Both header blocks are listed and so receive the common is_enabled of false, but the
        // title's own true is applied afterwards and wins. The blocks of Reward are not listed and
        // stay as authored.
        OfferWith("""{ "id": "Header[0]", "blocks": [{ "id": "Picture[0]" }, { "id": "Title[1]", "is_enabled": true }] }""", """{ "is_enabled": false }""");
        ShownChildrenOf("Header").ShouldBe(["Title"]);
        ShownChildrenOf("Reward").ShouldBe(["RewardIcon", "Amount"]);
    }

    /// <summary>
    /// One faulty part discards the whole layout. The last two cases also hold a valid
    /// pause_game_when_popup_full of 0, which would leave the clock running; the scale of 0 at the
    /// end proves that it was not taken over.
    /// </summary>
    [Theory]
    [InlineData("""{ "popup": { "rows": [""")]
    [InlineData("""{ "pause_game_when_popup_full": 0, "popup": { "transform": { "size": [1, 2] } } }""")]
    [InlineData("""{ "pause_game_when_popup_full": 0, "popup": { "rows": 4 } }""")]
    public void An_unreadable_layout_is_logged_and_the_authored_look_is_shown(string layout)
    {
        Start(layout: layout);
        Offer();
        Game.ExpectErrors("rii_config_ui");
        TextOf("Title").ShouldBe("A gift for you?");
        Clock.Scale.ShouldBe(0);
    }

    /// <summary>
    /// Digits stand for red, green, blue and alpha in that order. Short forms double each digit, so
    /// #F008 becomes #FF000088, and a missing alpha becomes FF. Names are accepted in any case. Hex
    /// digits without # and plain numbers are read as null instead of failing.
    /// </summary>
    [Theory]
    [InlineData("\"#FF000080\"", "\"#FF000080\"")]
    [InlineData("\"#F00\"", "\"#FF0000FF\"")]
    [InlineData("\"#F008\"", "\"#FF000088\"")]
    [InlineData("\"Teal\"", "\"#008080FF\"")]
    [InlineData("\"F00\"", "null")]
    [InlineData("12", "null")]
    public void A_value_that_is_no_colour_stays_unset(string read, string written) =>
        Json.Write(Json.Read<RCRiiImageConfigDTO>($$"""{ "tint_color": {{read}} }""")).ShouldContain($"\"tint_color\":{written}");

    /// <summary>
    /// A code without a translation keeps the authored text and does not fall back to the literal
    /// one. In the last case a missing font, a negative size and a line limit of zero must not keep
    /// the literal from being shown.
    /// </summary>
    [Theory]
    [InlineData("""{ "localization_code": "qn_ad_title", "text": "Literal" }""", "Advertisement")]
    [InlineData("""{ "localization_code": "unknown", "text": "Literal" }""", "A gift for you?")]
    [InlineData("""{ "text": "Literal", "font": "../missing", "font_size": -4, "max_lines": 0 }""", "Literal")]
    public void A_code_wins_over_a_literal_text(string record, string shown)
    {
        OfferWith(Block("Header[0]", "Title[1]", $"\"text\": {record}"));
        TextOf("Title").ShouldBe(shown);
    }

    /// <summary>
    /// Durations are in seconds and cut to whole units: 5400 gives 90 minutes and 1 hour, not 1.5.
    /// A missing duration is written as nothing. Without a pattern, the reward's own localization
    /// code comes before its amount. {$key} inserts a translation, or the bare key if there is
    /// none. A pattern for the reward's type beats the general one, unless its code has no
    /// translation, as in the last case.
    /// </summary>
    [Theory]
    [InlineData("""{ "type": 4, "duration": 5400 }""", """{ "text_pattern": "{duration} {duration_s} {duration_m} {duration_h}" }""", "5400 5400 90 1")]
    [InlineData("""{ "type": 4 }""", """{ "text_pattern": "{duration_m}" }""", "")]
    [InlineData("""{ "type": 5, "amount": 3, "localization_code": "qn_ad_title" }""", "{}", "Advertisement")]
    [InlineData("""{ "type": 5, "amount": 3 }""", "{}", "3")]
    [InlineData(Coins, """{ "text_pattern": "{$unknown} {$qn_reward_hard}" }""", "unknown +50 gems")]
    [InlineData(Coins, """{ "text_pattern": "any", "patterns": [{ "type": 1, "text_pattern": "hard" }, { "type": 0, "text_pattern": "soft" }] }""", "soft")]
    [InlineData(Coins, """{ "text_pattern": "any", "patterns": [{ "type": 0, "localization_code": "unknown" }] }""", "any")]
    public void A_reward_is_written_by_its_pattern(string reward, string record, string text) =>
        RiiCustomizationUtils.FormatRewardText(Json.Read<RCRiiRewardItemDTO>(reward), Json.Read<RCRiiTextConfigDTO>(record)).ShouldBe(text);

    /// <summary>
    /// Neither pattern can be formatted: the first asks for an argument that is not there, the
    /// second has an open brace. The seconds must appear anyway, after the translated text when a
    /// code is given.
    /// </summary>
    [Theory]
    [InlineData("""{ "text_pattern": "{0} {2}" }""", "5")]
    [InlineData("""{ "text_pattern": "{", "localization_code": "qn_ad_title" }""", "Advertisement 5")]
    public void A_timer_with_a_wrong_pattern_still_shows_the_seconds(string record, string shown)
    {
        OfferWith(Block("Countdown[3]", "Timer[0]", $"\"timer\": {record}"));
        TextOf("Seconds").ShouldBe(shown);
    }

    /// <summary>
    /// A record without a type does not keep the authored action. With {} a tap changes nothing and
    /// only "Full" is heard, whereas the untouched button closes the window and starts the
    /// advertisement. Type 1 needs an ad_type as well, and interactable: false blocks the tap even
    /// when both are given.
    /// </summary>
    [Theory]
    [InlineData("{}", "Full")]
    [InlineData("""{ "type": 1 }""", "Full")]
    [InlineData("""{ "type": 2 }""", "Full Minified")]
    [InlineData("""{ "type": 1, "ad_type": 1 }""", "Full Closed")]
    [InlineData("""{ "type": 1, "ad_type": 2, "interactable": false }""", "Full")]
    public void A_button_record_always_sets_the_action(string record, string states)
    {
        OfferWith(Block("Accept[4]", "Watch[0]", $"\"button\": {record}"));
        (Watch.RewardText!.Text == "+50").ShouldBe(Watch.AdType == AdType.Rewarded);
        Game.Tap("Watch");
        string.Join(' ', Heard).ShouldBe(states);
    }

    [Fact]
    public void A_buttons_icons_follow_the_reward()
    {
        // The soft icon's path leads out of the content folder, so the authored coin stays. The
        // middle icon is hidden at first because the offered coins are type 0, which visibleFor
        // does not list.
        OfferWith(Block("Accept[4]", "Watch[0]", """
            "button": { "iconTop": "", "iconMiddleElement": { "image": "blocked", "visibleFor": [3, 4] },
              "rewardIcon": { "soft_icon": "../../../elsewhere", "hard_icon": "", "remove_ad_icon": "icons/star" } }
            """));
        Image reward = Watch.RewardIcon!.TargetImage!;
        (Watch.IconTop!.IsOn, Watch.IconMiddle!.IsOn, reward.Sprite).ShouldBe((false, false, Sprites.Get("coin")));
        // The same button must follow a later reward: RemoveAd is among the listed types, so the
        // middle icon comes on and the reward icon takes its own picture.
        Watch.SetReward(new RCRiiRewardItemDTO { type = (int)QNRiiRewardType.RemoveAd });
        (Watch.IconMiddle.IsOn, reward.Sprite).ShouldBe((true, Sprites.Get("star")));
        Watch.SetReward(new RCRiiRewardItemDTO { type = (int)QNRiiRewardType.Hard });
        reward.IsOn.ShouldBeFalse();
    }

    [Fact]
    public void An_exported_look_can_be_read_as_a_layout()
    {
        OfferWith(Block("Accept[4]", "Watch[0]", """
            "button": { "type": 3, "title": { "font_size": 21, "align": "LowerRight", "border": "red", "border_size": 3 },
              "iconTopElement": { "transform": { "position": { "x": 5 } } } }
            """));
        // Writing and reading again proves that the exporter and the reader agree on names and
        // formats. The position was given without y, which comes back as 0.
        RCRiiButtonConfigDTO button = Json.Read<RCRiiButtonConfigDTO>(Json.Write(Watch.ExportConfig()))!;
        (button.type, button.iconTop, button.iconTopElement!.transform!.position).ShouldBe((AdButtonAction.PopUp, "", new Vector2(5, 0)));
        (button.title!.font_size, button.title.align, button.title.border, button.title.border_size).ShouldBe((21, "LowerRight", new Color(1, 0, 0), 3));
        button.textReward!.patterns!.Count.ShouldBe(8);
        // The running seconds are not part of the look, so the exported timer carries no text.
        Game.Find("Timer").Require<CustomizableTimer>().ExportConfig().textElement!.text!.text.ShouldBeEmpty();
        Game.Find("Amount").Require<CustomizableText>().ExportConfig()!.text_pattern.ShouldBe("{localization}");

        // A configuration without a layout gives null rather than an empty record, so callers can
        // tell the two apart.
        var plain = new QuendleGameConfig { shop_enabled = 7 };
        plain.GetRiiUiConfig().ShouldBeNull();
        RCQuendleGameSettingsDTO.From(plain).shop_enabled.ShouldBe(7);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_picture_is_downloaded_for_a_hidden_view_and_garbage_leaves_the_block_empty(bool isPicture)
    {
        // A size of 3×2 differs in both directions, so swapped width and height would be noticed.
        using var bitmap = new SKBitmap(3, 2);
        using SKData png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        // Port 0 lets the system choose a free port. The real number is known only after Start, so
        // the address below must be built later.
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        Task served = Serve(server, isPicture ? png.ToArray() : [1, 2, 3]);

        string picture = Block("Header[0]", "Picture[0]", $$""" "image": { "image_url": "http://{{server.LocalEndpoint}}/a.png" } """);
        // The icon view leaves the full window inactive, which is why the picture is searched for
        // with includeInactive. It must be loaded before the player opens the window.
        Start(view: "Icon", layout: $$"""{ "popup": { "rows": [{{picture}}] } }""");
        Offer();
        Image image = QuendleRiiPopup.GetInstance().PopupRoot!.RequireInChildren<CustomizableImage>(includeInactive: true).TargetImage!;
        // Sockets run in real time, so the test waits for them while steps of zero seconds keep
        // the offer's countdown from running out. Garbage ends the wait too, because the gift is
        // then replaced by null.
        Game.StepUntilInRealTime(() => served.IsCompleted && image.Sprite != Sprites.Get("gift"), seconds: 0);
        (image.Sprite?.Size).ShouldBe(isPicture ? new Vector2(3, 2) : null);
    }

    /// <summary>
    /// Answers a single connection and ignores what is asked. One receive is enough for a short
    /// GET, and Content-Length tells the client where the body ends.
    /// </summary>
    private static async Task Serve(TcpListener server, byte[] body)
    {
        using Socket client = await server.AcceptSocketAsync();
        await client.ReceiveAsync(new byte[4096]);
        byte[] response = [.. Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nContent-Length: {body.Length}\r\n\r\n"), .. body];
        await client.SendAsync(response);
    }
}
