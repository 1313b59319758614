/*
 * Checks how the goals of a level appear in the contemporary start popup: as bare targets, as
 * progress after a break, and as reached after a win. The fixture gives level 0 three goals with
 * targets 40, 12 and 3. Both tests change the running session, leave for the main menu and tap the
 * level on the map, so what the popup shows has outlived the exit. Counters are read from the goal
 * items in the order of the settings.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Levels.Goals.Views;
using Oskavel.Game.Levels.Rules;
using Oskavel.Game.Tests.Levels.LevelMap;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens.Hud;
using Oskavel.Game.Ui.Screens.StartLevel;

namespace Oskavel.Game.Tests.Ui.Screens;

public sealed class StartPopupGoalsTests() : FirstLevelFixture(StartConditions.InSkin(UISetTypes.Contemporary, Goals))
{
    private const string Goals = """
        "game_levels_continue_from_progress": 0,
        "game_feature_goals_enabled": 1,
        "game_feature_goals_level_goals": "[{'Level': 0, 'GoalsData': [{'GoalType': 'CollectStars', 'Param1': 40}, {'GoalType': 'MatchCoverType', 'Param1': 12, 'Param2': 'Forest'}, {'GoalType': 'MultiStarsCollect', 'Param1': 3, 'Param2': '2'}]}]"
        """;

    private IEnumerable<GoalTargetItem> Items => World.Require<StartLevelPopupContemporary>().Object.GetAllInChildren<GoalTargetItem>();

    [Fact]
    public void Three_goals_show_their_targets_and_after_a_break_their_progress()
    {
        World.FindAll<ScoreRewardProgressContemporary>().Where(bar => bar.VisualRoot.IsActive).ShouldHaveSingleItem().IsEnableWithGoals.ShouldBeTrue();
        IsSeen("Level progress").ShouldBeFalse();
        // Has to come before the exit, since the popup later shows these 7 stars for the level
        // that was left.
        Session.SetResource(SessionResourceTypes.Stars, 7);
        Manager.ExitToMainMenu("");
        Game.Play(4);
        TextOn("Progress").ShouldBe("Started");

        Game.TapLevel(0);
        Game.Play(Moment);
        TextOn("Caption").ShouldBe("Goals so far");
        Items.Select(CounterOf).ShouldBe([GoalTexts.Counter(7, 40), GoalTexts.Counter(0, 12), GoalTexts.Counter(0, 3)]);
        PressEscape();
        Game.Play(Moment);

        // The rules are added to the level's own data, and the popup is opened directly with that
        // level. Its counters then show only the targets, without the 7 stars.
        Level level = World.Require<LevelsManager>().GetOrCreateLevel(LevelTypes.Main, 0)!;
        ((List<LevelRulesData>)level.Data.LevelRulesData).AddRange([new RotationBlockRule(), new UselessTileRule()]);
        Popups.Open<StartLevelPopupBase, StartLevelPopupArgs>(new StartLevelPopupArgs { Level = level });
        Game.Play(Moment);
        Items.Select(CounterOf).ShouldBe(["40", "12", "3"]);

        // With two rules beside the three goals the card is at its fullest. Both corners of each
        // graphic must lie within it, and a failure names the part that sticks out.
        UiNode card = (UiNode)World.Require<StartLevelPopupContemporary>().Object.Child("Card")!;
        foreach (Graphic part in Game.Find("Goals and rules").GetAllInChildren<Graphic>())
            (card.Rect.Contains(card.RectOf(part.Node).Min) && card.Rect.Contains(card.RectOf(part.Node).Max)).ShouldBeTrue(part.Object.Name);
    }

    [Fact]
    public void The_goals_of_a_won_level_stay_reached_when_it_is_built_on_or_started_again()
    {
        GameModel.SetUnlock("LevelEndEndless", UnlockState.Unlocked, "test");
        // One more than the target of 40, so that a kept count can be told from one that is merely
        // set to its target.
        Session.SetResource(SessionResourceTypes.Stars, 41);
        World.Require<GoalsManager>().DebugCompleteAllGoals();
        Game.StepUntil(() => Manager.GameState.Value == GameStates.LevelResults);
        // The stars are those that the popup shows before the button is tapped. The 41 of the win
        // are seen once; after the level has been entered again, by either way, the goal stands at
        // 40 of 40.
        foreach ((string way, int stars) in new[] { ("Keep building", 41), ("Restart", 40), ("Keep building", 40) })
        {
            Manager.ExitToMainMenu("");
            Game.Play(4);
            Game.TapLevel(0);
            Game.Play(Moment);
            TextOn("Caption").ShouldBe("Goals reached");
            Items.Select(CounterOf).ShouldBe([GoalTexts.Counter(stars, 40), GoalTexts.Counter(12, 12), GoalTexts.Counter(3, 3)]);
            Game.Tap(way);
            // The next round leaves from a running level, so the game has to be in it first.
            Game.StepUntil(() => Manager.GameState.Value == GameStates.Game);
        }
    }

    /// <summary>
    /// Relies on the counter being the last label in the item.
    /// </summary>
    private static string CounterOf(GoalTargetItem item) => item.Object.GetAllInChildren<Label>().Last().Text;
}
