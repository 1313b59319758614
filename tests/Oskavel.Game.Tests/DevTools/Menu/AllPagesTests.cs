/*
 * Uses the developer menu's controls one after another and collects whatever errors they cause,
 * then checks the special offers page by itself. The pages come from a walk through the menu's
 * tree, and Use picks the action that fits a row. Controls that would end the level or the program
 * are left out by name, so a renamed one must be renamed in Drastic too.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Monetization.SpecialOffers.Popups;
using Oskavel.Game.Rewards.Collections;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.DevTools.Menu;

public sealed class AllPagesTests() : DevMenuFixture(new StartConditions { AsShipped = true, Settings = "\"game_feature_tutorial_enabled\": 0" })
{
    /// <summary>These end the level or the program, or play on by themselves.</summary>
    private static readonly string[] Drastic =
    [
        "Reset Progress", "Start Level", "Win Level", "Lose Level", "Restart Level", "Start test Level", "Start New", "Continue Last",
        "Start Predefined Decor", "Start Editor", "Enable Bot",
    ];

    /// <summary>Each page is gone through twice, so that its controls are used with its switches on and off.</summary>
    [Theory]
    [InlineData(GameStates.Game)]
    [InlineData(GameStates.MainMenu)]
    public void Every_control_of_every_page_can_be_used(GameStates state)
    {
        // Both cases start from a running level, so the main menu is reached by leaving one.
        AwaitLevel(() => Enter("Game", "Start Level", "46"));
        if (state == GameStates.MainMenu)
        {
            Manager.ExitToMainMenu("");
            Game.StepUntilInRealTime(() => Manager.GameState.Value == state);
        }

        List<string> faults = [];
        foreach (DevMenuNode page in PagesFrom(Menu.GetNode("")))
        {
            // The rows are copied first, because using a control may change the page's children.
            // IsDestroyed is asked just before each use, so a row that an earlier control removed
            // is skipped.
            List<SceneObject> rows = [.. page.Content!.ScrollRect.Children.Where(row => !Drastic.Contains(row.Name))];
            foreach (SceneObject row in rows.Concat(rows).Where(row => !row.IsDestroyed))
            {
                // The control before may have closed the menu or moved to another page.
                Menu.SetContentIsVisible(true);
                Menu.SelectNode(page);
                Use(row);
                Game.Step();
                // Faults are gathered under the page and row just used, so that one run names all
                // the controls that fail.
                faults.AddRange(Game.TakeErrors().Concat(Game.TakeExceptions()).Select(error => $"{page} > {row.Name}: {error}"));
            }
        }

        Assert.True(faults.Count == 0, string.Join(Environment.NewLine, faults));
    }

    [Fact]
    public void The_purchases_page_lists_offers_whose_kit_opens_later()
    {
        // In the first level the click must be answered with a message; in level 53 it must open a
        // popup.
        Click("Purchases", "Show Offer");
        Message.ShouldNotBeEmpty();

        AwaitLevel(() => Enter("Game", "Start Level", "53"));
        Game.Play(1);
        TestGame.RepeatUntil(() => World.Find<CollectionPopup>() == null, () =>
        {
            // The levels before have completed some collections. The menu lies over what they say.
            World.Require<CollectionPopup>().Object.GetAllInChildren<Button>().Single(static button => button.Object.Name == "Continue").Click();
            Game.Play(1);
        }, limit: 10);
        Choose("Purchases", "Offers", "StarterBundle");
        Click("Purchases", "Show Offer");
        Game.StepUntil(() => World.Find<SpecialOffersPopupBase>() != null);
    }

    // Depth first, with each node before its children.
    private static IEnumerable<DevMenuNode> PagesFrom(DevMenuNode node) => node.Childs.Values.SelectMany(PagesFrom).Prepend(node);

    private static void Use(SceneObject row)
    {
        if (row.GetInChildren<Dropdown>() is { } dropdown)
        {
            // An empty dropdown is left alone, as the remainder by zero would throw. Otherwise the
            // choice moves on and wraps around: with 3 options, 2 is followed by 0.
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
