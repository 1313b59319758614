/*
 * Checks the developer tools that report on a running game: the console, the shared log file and
 * the frame rate overlays. The tests work them by keys, taps and menu rows in the fixture's first
 * level, and choose the frame times themselves so that the expected rates can be calculated.
 * FrameProfiler is also fed directly, without a game's frames.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Input;
using Oskavel.Engine.Ui;
using Oskavel.Game.DevTools.Menu.Debugging;
using Oskavel.Game.DevTools.Menu.Overlays;

namespace Oskavel.Game.Tests.DevTools.Menu;

public sealed class DebugConsoleTests : DevMenuFixture
{
    [Fact]
    public void The_console_counts_errors_shows_them_and_closes_before_the_menu()
    {
        // The text looks like markup, and the copied entry must still hold it letter for letter,
        // followed by the stack trace.
        Log.Error("A fault with <sprite name=nowhere> in it");
        Game.Strike(Key.F1);
        Game.Find("LOG").RequireInChildren<Label>().Text.ShouldBe("LOG 1");
        Game.Tap("LOG");
        Game.Tap(DebugConsole.Instance.Object.RequireInChildren<Dropdown>().Node);
        Game.Tap("Errors");
        Game.Tap("Entry");
        Clipboard.Current.Text.ShouldStartWith("A fault with <sprite name=nowhere> in it\n   at ");

        // One Escape closes only the console and leaves the menu beneath it open.
        Game.Strike(Key.Escape);
        (DebugConsole.Instance.IsOpen, Menu.ContentIsVisible.Value).ShouldBe((false, true));
        Game.ExpectErrors("A fault");
    }

    [Fact]
    public void The_shared_log_begins_before_the_game_scene_and_holds_no_ids()
    {
        Game.Strike(Key.F1);
        Game.Strike(Key.F2);
        Game.Tap("Share Logs");

        Path.GetFileName(Clipboard.Current.Text).ShouldMatch(@"^Oskavel_[\d.]+_\d{17}_logs\.txt$");
        string shared = File.ReadAllText(Clipboard.Current.Text);
        shared.ShouldContain("Log: Scene GameScene loading is done.\n\n\n");
        shared.ShouldContain("Warning: Runtime info: {");
        shared.ShouldNotContain("idf");
    }

    [Fact]
    public void Frames_without_time_count_for_the_average_but_not_for_the_quantiles()
    {
        var profiler = new FrameProfiler();
        // A frame of zero length has no rate, so there is an average but no quantile line yet.
        profiler.Record(0);
        Lines().ShouldBe(["Oska Vel FPS Stats", "Avg: 0.00"]);

        for (int milliseconds = 101; milliseconds > 0; milliseconds--)
            profiler.Record(milliseconds / 1000f);
        // The frames of 1 to 101 ms last 5.151 s. The average counts the empty frame too: 102 /
        // 5.151 = 19.80. The quantiles leave it out and take the frames of 2, 51 and 96 ms, so q50
        // is 1000 / 51 = 19.61.
        Lines().Where(line => line.Split(':')[0] is "Avg" or "q1" or "q50" or "q95").ShouldBe(["Avg: 19.80", "q1: 500.00", "q50: 19.61", "q95: 10.42"]);

        string[] Lines() => DebugConsoleExt.DescribeFrameRate(profiler).TrimEnd().ReplaceLineEndings("\n").Split('\n');
    }

    [Fact]
    public void The_basic_overlay_counts_frames_without_time_as_zero()
    {
        World.Find<FPSCount>().ShouldBeNull();
        Click("Debug", "FPS Counter ON/OFF");
        // 59 frames at 32 and one at 0 make 1888 / 60 = 31.47, shown as 31.
        Game.Step(59, 1f / 32);
        Game.Step(1, 0);
        var count = World.Require<FPSCount>();
        (count.AverageFPS, count.HighestFPS, count.LowestFPS).ShouldBe((31, 32, 0));
    }

    [Fact]
    public void The_advanced_overlay_keeps_a_levels_bands_for_a_while_and_lets_go_of_the_cameras()
    {
        Click("Debug", "FPS Advanced Counter ON/OFF");
        var label = World.Require<AdvancedFpsCount>().Require<Label>();
        Game.Play(1.1f);
        label.Text.ShouldBe("0 0 0 0 0 100 60.0");
        World.Require<AdvancedPerformanceTimers>().Require<Label>().Text.ShouldMatch(@"^update: [\d.]+ render: 0\.00 other: [\d.]+$");

        Click("Game", "Win Level");
        Game.Step(10, 1f / 8);
        label.Text.ShouldMatch(@"^100 0 0 0 0 0 8\.\d\n0 0 0 0 0 100 $");
        // More than 31 seconds pass here, after which the won level's line must be gone.
        Game.Step(125, 1f / 4);
        label.Text.ShouldNotContain("\n");

        Click("Debug", "FPS Advanced Counter ON/OFF");
        // Switching off has to take the overlay's callback out of the draw list, or drawing would
        // go on calling it.
        DrawList.Current.BeforeCamera.ShouldBeNull();
    }
}
