/*
 * Each test opens a developer menu with its own pages or widgets, works it by taps and keys, and
 * compares what the callbacks heard. Open adds a loader with the given pages, lets it build and
 * shows the menu; widgets can then be created on the menu directly. A Page holds a build action
 * and its order, and SamplePage passes both on to the loader. Preferences that a menu or widget
 * should start from must be set before it is created.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Input;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Menu.Widgets;

namespace Oskavel.Game.Tests.DevTools.Menu;

/// <summary>The tree and the widgets, on a menu with pages of the test's own.</summary>
public sealed class DevMenuTests : IDisposable
{
    private readonly TestGame _game = new(new LaunchOptions { IsDeveloperMode = true });
    private readonly List<string> _heard = [];

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Pages_are_built_in_their_order_share_nodes_and_survive_one_that_fails()
    {
        DevMenu menu = Open(
            new Page(menu => menu.CreateButton("last", () => { }, "A/B/C"), Order: 100),
            new Page(menu => menu.CreateButton("second", () => { }, "A/B/C/C")),
            new Page(_ => Runtime.Current.World.Require<SampleManager>()),
            new Page(menu => menu.CreateButton("third", () => { }, "A/B/C")),
            new Page(menu => menu.CreateButton("first", () => { }, "A/B/C"), Order: -50));

        // The path "A/B/C/C" leads to the same node as "A/B/C", so "second" stands among the rows
        // of C. Pages are sorted by their order, -50 before 0 before 100, and those of equal order
        // stay as they were given.
        RowsOf(menu, "A/B/C").ShouldBe(["first", "second", "third", "last"]);
        RowsOf(menu, "A").ShouldBe(["B"]);
        RowsOf(menu, "").Take(3).ShouldBe(["A", "Creatives", "Reset Progress"]);
        // The third page asks for a manager that the world does not have. Its exception is
        // reported once, and the pages after it are still built.
        _game.TakeExceptions().ShouldHaveSingleItem().ShouldContain(nameof(SampleManager));
        _game.Find("Message").RequireInChildren<Label>().Text.ShouldContain("could not be built");
    }

    [Theory]
    [InlineData("A/B", "B")]
    [InlineData("A/Gone", "Root")]
    [InlineData("Root", "Root")]
    public void The_remembered_node_is_shown_again_if_it_exists(string stored, string shown)
    {
        _game.Runtime.Preferences.SetText("SelectedNode", stored);
        DevMenu menu = Open(new Page(menu => menu.CreateLabel("", "A/B")));
        menu.SelectedNode.Value.Name.ShouldBe(shown);
        // Looking for the lost "A/Gone" must not create it, so A still has only its one child.
        RowsOf(menu, "A").ShouldBe(["B"]);
    }

    [Fact]
    public void A_toggle_cycles_through_its_states_and_only_reads_its_key()
    {
        _game.Runtime.Preferences.SetInt("Mode", 1);
        DevMenuToggleButton toggle = Open().CreateToggleButton([new("a"), new("b"), new("c")], "Mode", Hear, "");
        _game.Step();
        _game.Tap(toggle.Node);
        _game.Tap(toggle.Node);
        toggle.SetState(2);

        // The toggle starts at the stored 1, so two taps give 2 and then wrap around to 0.
        // SetState changes the label without calling back, and the stored value stays 1
        // throughout.
        _heard.ShouldBe(["2", "0"]);
        toggle.Node.RequireInChildren<Label>().Text.ShouldBe("c");
        _game.Runtime.Preferences.GetInt("Mode").ShouldBe(1);
    }

    [Fact]
    public void A_managers_toggle_triggers_while_the_manager_is_on_and_stores_the_state()
    {
        var manager = _game.Runtime.World.Scene.Add("Manager").Add(new SampleManager { Config = new SampleConfig { IsEnabled = true } });
        Open().CreateToggleButtonForManager<SampleManager>("Sample", "", isOn => Hear((isOn, manager.IsEnabled())));
        _game.Step();

        // The default of -1 tells a stored 0 from a missing key.
        _game.Tap("Sample");
        (manager.IsEnabled(), _game.Runtime.Preferences.GetInt(manager.GetEnableKey(), -1)).ShouldBe((false, 0));
        _game.Tap("Sample");
        // The callback runs before the manager is switched off but after it is switched on, so
        // both times it finds the manager working.
        _heard.ShouldBe(["(False, True)", "(True, True)"]);
        _game.Runtime.Preferences.GetInt(manager.GetEnableKey()).ShouldBe(1);
    }

    [Fact]
    public void An_int_slider_rounds_halves_to_even()
    {
        DevMenuSliderInt slider = Open().CreateIntSlider("Count", 7, 0, 10, Hear, invokeOnCreate: true, "");
        slider.Slider.Value = 2.5f;
        slider.Slider.Value = 3.5f;
        slider.ChangeValueWithoutNotify(9);
        _game.Step();
        _game.Tap(TestGame.PointOn(slider.Slider.Node, x: 0.01f));

        // 7 is heard on creation, then 2.5 becomes 2 and 3.5 becomes 4. The silent change to 9 is
        // missing, and the tap at one hundredth of the width gives 0.1, rounded to 0.
        _heard.ShouldBe(["7", "2", "4", "0"]);
        slider.Object.GetAllInChildren<Label>().Select(label => label.Text).ShouldBe(["Count", "0"]);
    }

    [Fact]
    public void A_list_selector_filters_anywhere_in_any_case_and_reports_the_options_own_index()
    {
        List<string> options = [.. Enumerable.Range(0, 101).Select(index => $"Tile {index}")];
        DevMenuListSelector selector = Open().CreateListSelector("Tiles", () => options, 0, Hear, "");
        _game.Step();
        Shown().ShouldBe(["Too many options, filter more..."]);
        // The hint stands where options would, but tapping it must select nothing.
        _game.Tap(Shown()[0]);

        _game.Tap(selector.FilterInput.Node);
        _game.Type("LE 10");
        Shown().ShouldBe(["Tile 10", "Tile 100"]);
        _game.Tap("Tile 100");
        _game.Tap("Tile 100");
        // 100 is the place in the whole list; in the filtered one it would be 1. Choosing the same
        // option again is reported again.
        _heard.ShouldBe(["100", "100"]);

        options.RemoveAt(0);
        selector.FilterInput.Text = "";
        // The options are asked for anew when the filter changes. 100 of them are still shown,
        // while 101 were too many.
        Shown().Length.ShouldBe(100);

        string[] Shown() => [.. selector.Object.Child("Options")!.GetAllInChildren<Label>().Select(label => label.Text)];
    }

    [Fact]
    public void A_dragged_handle_clicks_nothing_and_comes_back_at_its_place_within_the_window()
    {
        DevMenu menu = Open();
        menu.SetContentIsVisible(false);
        _game.Drag(_game.FindNode("DEV"), new Vector2(1100, 200), frames: 50);
        Vector2 place = TestGame.PointOn(_game.FindNode("DEV"));
        place.X.ShouldBeGreaterThan(1100);
        menu.ContentIsVisible.Value.ShouldBeFalse();
        _game.Runtime.Preferences.GetText("DevMenuHandle").ShouldStartWith("""{"IsVisible":true,"X":""");

        // Destroying the loader ends the first menu, so the second can know the handle's place
        // only from the preferences.
        _game.Find("Loader").DestroyNow();
        Open().SetContentIsVisible(false);
        _game.Step();
        Vector2.Distance(TestGame.PointOn(_game.FindNode("DEV")), place).ShouldBeLessThan(1);

        // The stored place lies beyond 1100, outside a window 720 wide, so the handle must be
        // moved back in.
        _game.Runtime.Screen.Set(720, 1280);
        _game.Step();
        TestGame.PointOn(_game.FindNode("DEV")).X.ShouldBeInRange(0, 720);
    }

    private DevMenu Open(params Page[] pages)
    {
        _game.Runtime.World.Scene.Add("Loader").Add(new DevToolsLoader([.. pages.Select(page => new SamplePage(page))]));
        // The loader needs this step to build the menu before the key can open it.
        _game.Step();
        _game.Strike(Key.F1);
        return _game.Runtime.World.Require<DevMenu>();
    }

    private static string[] RowsOf(DevMenu menu, string tabName) => [.. menu.GetNode(tabName).Content!.ScrollRect.Children.Select(row => row.Name)];

    /// <summary>
    /// Values are kept as text, so a pair is heard as "(False, True)".
    /// </summary>
    private void Hear<T>(T value) => _heard.Add($"{value}");

    private sealed record Page(Action<DevMenu> Build, int Order = 0);

    private sealed class SamplePage(Page page) : DevMenuContent
    {
        public override int SortingOrder => page.Order;

        public override void AddContent() => page.Build(_devMenu);
    }

    private sealed class SampleConfig : ToggleManagerConfigBase;

    /// <summary>
    /// Absent from the world unless a test adds it, which the failing page relies on.
    /// </summary>
    private sealed class SampleManager : ToggleManagerBase<SampleConfig>;
}
