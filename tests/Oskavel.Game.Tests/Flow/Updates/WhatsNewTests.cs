/*
 * Starts the game with a chosen last-run version and settings, then checks whether the news popup
 * opens and what it lists. The popup tests play on after the start before they look, since they
 * read what stands in the world by then. The last test leaves the popup aside and checks the build
 * info strings of a loaded game scene.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Updates;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Flow.Updates;

public sealed class WhatsNewTests : IDisposable
{
    private const string VersionKey = "CurrentVersion";
    private const string Authored = "\"game_whats_new_lists\": \"\"";

    private readonly TestGame _game = new();

    private World World => _game.Runtime.World;

    /// <summary>
    /// Searches the world anew at each read, so one test can see the lines come, go and come again;
    /// with no news on show it is empty.
    /// </summary>
    private string[] Lines => [.. World.FindAll<NewsElement>().Select(line => line.Text.Text)];

    [Fact]
    public void After_an_update_the_news_show_and_the_next_run_is_no_update()
    {
        _game.StartFirstLevel(new StartConditions { AsShipped = true, Stored = store => store.SetText(VersionKey, "1.26.0") });
        _game.Play(1);
        Lines.ShouldNotBeEmpty();
        Lines.ShouldAllBe(line => !line.StartsWith('@'));
        World.FindAll<Label>().ShouldContain(label => label.Text == $"V {AppInfo.Version}");
        // The start has written the running version over 1.26.0, which is what makes the next run
        // count as no update.
        _game.Runtime.Preferences.GetText(VersionKey).ShouldBe(AppInfo.Version);

        _game.Tap("Let's build");
        _game.Play(1);
        Lines.ShouldBeEmpty();
        // Opened by hand, the popup shows whatever list it is given, although the stored version
        // is current by now. The key yes comes out as its text, Yes.
        World.Require<PopupManager>().Open<WhatsNewPopup, WhatsNewPopupArgs>(new WhatsNewPopupArgs("2.00.0", ["yes"]));
        _game.Play(1);
        Lines.ShouldBe(["Yes"]);
    }

    [Theory]
    [InlineData("", Authored)]
    [InlineData("this", Authored)]
    [InlineData("1.26.0", "\"game_whats_new_enabled\": 0")]
    [InlineData("1.26.0", "\"game_whats_new_lists\": \"[{'VersionName': '1.27', 'NewsLocalizationKeys': ['yes']}]\"")]
    public void No_news_on_a_first_start_a_second_run_when_switched_off_or_for_another_version(string lastRun, string settings)
    {
        // The row with "this" gets the running version put in here, so it goes on meaning a second
        // run when the version changes.
        Start(lastRun == "this" ? AppInfo.Version : lastRun, settings);
        World.Find<WhatsNewPopup>().ShouldBeNull();
    }

    [Fact]
    public void An_unreadable_remote_list_leaves_the_authored_news()
    {
        // The list breaks off after its first brace, so parsing it fails; the error is logged and
        // the news still has lines.
        Start("1.26.0", "\"game_whats_new_lists\": \"[{\"");
        _game.ExpectErrors("game_whats_new_lists");
        Lines.ShouldNotBeEmpty();
    }

    [Fact]
    public void The_build_info_names_release_segment_and_build()
    {
        _game.LoadGameScene();
        string release = $"{AppInfo.Version}.{QuendleExt.GetRuntimeSegment()}";
        // The full name is needed because System has a Version too. Doubled braces give single
        // ones in the pattern, so the brackets must hold exactly eight lowercase hex digits.
        Oskavel.Game.Core.Version.GetInfoString(full: false).ShouldMatch($@"^{release} \[[0-9a-f]{{8}}\]$");
        Oskavel.Game.Core.Version.GetInfoString(full: true).ShouldMatch($@"^{release}\(\w+\) \S+ \[\w+\] \d{{4}}-\d\d-\d\d \d\d:\d\d:\d\d$");
    }

    public void Dispose() => _game.Dispose();

    private void Start(string lastRun, string settings)
    {
        _game.StartFirstLevel(new StartConditions { Settings = settings, Stored = store => store.SetText(VersionKey, lastRun) });
        _game.Play(1);
    }
}
