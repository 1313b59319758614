/*
 * Works the tutorial through the buttons of the developer menu, starting the game as shipped. Both
 * tests first wait for a lesson to be current, because the buttons act on the running step. One
 * then leaves the tutorial by switching it off, the other by jumping to a later level.
 */
using Oskavel.Game.Core;
using Oskavel.Game.Tests.DevTools.Menu;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Tests.Tutorial;

public sealed class TutorialDevPageTests() : DevMenuFixture(new StartConditions { AsShipped = true })
{
    private const string Page = "Features/Tutorial";

    private TutorialController Tutorial => World.Require<TutorialController>();

    [Fact]
    public void A_lesson_is_skipped_and_switching_off_in_the_next_leaves_the_player_free()
    {
        Game.StepUntil(() => Tutorial.CurrentStep.Value != null);
        // Kept by name, because the current step is replaced when the lesson is over and the wait
        // below looks for a step with another name.
        string first = Tutorial.CurrentStep.Value!.StepName;
        Click(Page, "Complete Current Step");
        Tutorial.IsStepCompleted(first).ShouldBeTrue();

        Click("Game", "Place Tile on Best Place");
        Game.StepUntil(() => Tutorial.CurrentStep.Value is { } step && step.StepName != first);
        Click(Page, "Enable Tutorial");
        Game.Play(2); // Its last words stay until they could be read.
        Tutorial.CurrentStep.Value.ShouldBeNull();
        new Newcomer(Game).ShouldBeFree();

        Click(Page, "Complete Current Step");
        Message.ShouldBe("TutorialController is switched off.");
    }

    [Fact]
    public void A_newcomer_can_jump_out_of_the_first_lesson_to_a_later_level_and_win_it()
    {
        Game.StepUntil(() => Tutorial.CurrentStep.Value != null);
        AwaitLevel(() => Enter("Game", "Start Level", "20"));
        Click("Game", "Place Tile on Best Place");
        Click("Game", "Win Level");
        // The progress equals the number entered above, so the win has counted for the level
        // jumped to.
        Game.StepUntil(() => GameModel.Progress == 20);
    }
}
