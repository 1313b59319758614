/*
 * Tests the autoplay page of the developer menu, from its switch and fields to the bot they start.
 * The constructor stores settings, opens the page and runs a frame before a test touches it. The
 * tests then compare the switch, the message, the saved settings and the bots in the world, which
 * have to agree.
 */
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Menu.Widgets;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Flow.Sessions;

namespace Oskavel.Game.Tests.DevTools.Tools.Autoplay;

public sealed class AutoPlayPageTests : BotFixture
{
    /// <summary>
    /// The stored range goes from 3 to 2, so the first press must be refused. The intelligence
    /// level is there to show that editing another field keeps it.
    /// </summary>
    public AutoPlayPageTests()
        : base(isDeveloperMode: true, storedSettings: """{ "StartFromMap": true, "StartLevel": 3, "EndLevel": 2, "IntelligenceLevel": 7 }""")
    {
        DevMenu menu = World.Require<DevMenu>();
        menu.SelectNode(menu.GetNode("AI Bot Autoplay"));
        menu.SetContentIsVisible(true);
        Game.Step();
    }

    private DevMenuToggleButton BotSwitch => Game.Find("Enable Bot").Require<DevMenuToggleButton>();

    private string Message => World.Require<DevMenu>().Object.Children.Single(child => child.Name == "Message").RequireInChildren<Label>().Text;

    /// <summary>
    /// Read from the preferences, so it shows what was saved and not just what the page displays.
    /// </summary>
    private AutoPlaySettings Stored => Json.Read<AutoPlaySettings>(Game.Runtime.Preferences.GetText("AutoplaySettings"))!;

    [Fact]
    public void A_range_that_runs_backwards_is_refused_and_a_mended_one_is_played()
    {
        BotSwitch.Click();
        Message.ShouldContain("runs backwards");
        BotSwitch.State.ShouldBe(0);
        World.Find<AutoPlay>().ShouldBeNull();

        TextField startLevel = World.FindAll<DevMenuInput>()[0].Field;
        startLevel.Text = "2";
        // A lone minus sign is no number, so the saved start stays at 2 and the range becomes 2 to
        // 2.
        startLevel.Text = "-";
        (Stored.StartLevel, Stored.IntelligenceLevel).ShouldBe((2, 7));

        BotSwitch.Click();
        BotSwitch.State.ShouldBe(1);
        // The report appears once the range is played, and the switch must then fall back to 0 by
        // itself.
        Game.StepUntil(() => ShownReport != null, Frame);
        BotSwitch.State.ShouldBe(0);
    }

    [Fact]
    public void Off_and_on_again_leaves_one_bot_that_plays()
    {
        Game.Find("Start from map").Require<DevMenuToggleButton>().Click();
        Stored.StartFromMap.ShouldBeFalse();
        StartNextLevel();

        // Three presses mean on, off, on. A bot left over from the first would show in the list of
        // bots or in the turn count.
        for (int press = 0; press < 3; press++)
            BotSwitch.Click();
        Play(1);

        World.FindAll<AutoPlay>().ShouldHaveSingleItem().IsStopped.ShouldBeFalse();
        (BotSwitch.State, Manager.SilentResourcesCollect, Session.State.Value).ShouldBe((1, true, Session.States.Game));
        Session.Turn.Value.ShouldBe(2);
        BotSwitch.Click();
        Message.ShouldBe("The bot has stopped.");
    }
}
