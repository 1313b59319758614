/*
 * Walks the pages below the Features node of the developer menu while a level runs, and works the
 * control in each row. PagesBelow lists the pages and Use operates one row. Faults are gathered
 * with their page and row and asserted once at the end, so one run reports them together.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.DevTools.Menu;

public sealed class FeaturePagesTests() : DevMenuFixture(new StartConditions { AsShipped = true, Settings = "\"game_feature_tutorial_enabled\": 0" })
{
    private static readonly string[] LeaveTheLevel = ["Endless", "Predefined Tiles"];

    /// <summary>Each page is gone through twice, so that its controls are used with its switches on and off.</summary>
    [Fact]
    public void Every_control_of_every_feature_can_be_used_in_a_running_level()
    {
        AwaitLevel(() => Enter("Game", "Start Level", "46"));
        List<string> faults = [];
        foreach (DevMenuNode page in PagesBelow(Menu.GetNode("Features")).Where(page => !LeaveTheLevel.Contains(page.Name)))
        {
            // The rows are copied before use, so both passes visit the same objects. Rows A and B
            // are used as A, B, A, B.
            List<SceneObject> rows = [.. page.Content!.ScrollRect.Children];
            foreach (SceneObject row in rows.Concat(rows))
            {
                // Repeated for each row, because the control used before may have hidden the menu
                // or left the page.
                Menu.SetContentIsVisible(true);
                Menu.SelectNode(page);
                Use(row);
                Game.Step();
                faults.AddRange(Game.TakeErrors().Concat(Game.TakeExceptions()).Select(error => $"{page} > {row.Name}: {error}"));
            }
        }

        Assert.True(faults.Count == 0, string.Join(Environment.NewLine, faults));
    }

    // Depth first, each page before its own children; the starting node is not included.
    private static IEnumerable<DevMenuNode> PagesBelow(DevMenuNode node) => node.Childs.Values.SelectMany(child => PagesBelow(child).Prepend(child));

    private static void Use(SceneObject row)
    {
        if (row.GetInChildren<Dropdown>() is { } dropdown)
        {
            // The choice wraps: with three options, 2 goes to 0. An empty list is skipped, as the
            // remainder by zero would throw.
            if (dropdown.Options.Count > 0)
                dropdown.Value = (dropdown.Value + 1) % dropdown.Options.Count;
        }
        else if (row.GetInChildren<Slider>() is { } slider)
        {
            slider.Value += 1;
        }
        else
        {
            row.GetInChildren<Button>()?.Click();
        }
    }
}
