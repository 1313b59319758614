/*
 * Runs the publisher's SDK in a test game and records what it reports. A test calls Start once to
 * write the settings and start the SDK, then opens an offer or another popup, and finally compares
 * the callbacks, reward actions and other events gathered in three lists. The test runner creates
 * a new instance for each test, so neither game nor lists are shared.
 */
using Oskavel.Engine.Storage;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Ui;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.PublisherSdk.Advertisements;

namespace Oskavel.Game.Tests.PublisherSdk.RewardPopup;

/// <summary>The publisher's SDK alone, with a scripted offer.</summary>
public abstract class OfferFixture : IDisposable
{
    protected const string Place = "ad_interstitial_lvlend";
    protected const string Coins = """{ "type": 0, "amount": 50 }""";

    protected TestGame Game { get; } = new();

    /// <summary>The states that the caller heard, and "done" for its close callback.</summary>
    protected List<string> Heard { get; } = [];

    protected List<QNRiiAction> Actions { get; } = [];

    protected List<string> Events { get; } = [];

    protected Clock Clock => Game.Runtime.Clock;

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// The arguments are pasted in as raw JSON, except the layout, which is written as a JSON
    /// string. A broken layout therefore leaves the settings file itself readable. The file must
    /// exist before init.
    /// </summary>
    protected void Start(string view = "Full", string reward = Coins, string layout = "", string ads = "")
    {
        Game.Runtime.PlayerData.Write("remote-config.json", $$"""
            {
              "ads_settings": { {{ads}} },
              "stand_in": { "interstitials": true, "in_play": {}, "offer": { "view": "{{view}}", "duration": 5, "reward": {{reward}} } },
              "game_settings": { "rii_config_ui": {{Json.Write(layout)}} }
            }
            """);
        QuendleApp.init();
        // Subscribed after init, so events raised during init are not recorded.
        Quendle.config.eventTracked += (name, line) =>
        {
            if (name == "reward_offer_action")
                Actions.Add((QNRiiAction)(int)line["param1"]!);
            else
                Events.Add($"{name} {line["param2"]} {line["extra1"]}");
        };
        Game.Step();
    }

    protected void Offer()
    {
        // The offer must be accepted; the two steps then give it time to open.
        Quendle.showInterstitialOrRewarded(Place, 0, state => Heard.Add($"{state}"), Done).ShouldBeTrue();
        Game.Step(2);
    }

    protected void Done() => Heard.Add("done");

    /// <summary>
    /// A point near the corner lies outside the window, so the tap reaches the veil and not the
    /// content.
    /// </summary>
    protected void TapVeil() => Game.Tap(TestGame.PointOn(Game.FindNode("Veil"), 0.95f));

    protected string TextOf(string name) => Game.Find(name).Require<Label>().Text;

    /// <summary>
    /// Relies on Find throwing when nothing of that name is shown.
    /// </summary>
    protected void ShouldBeHidden(string name) => Should.Throw<InvalidOperationException>(() => Game.Find(name));
}
