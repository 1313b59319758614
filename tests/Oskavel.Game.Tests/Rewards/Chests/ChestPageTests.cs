/*
 * Drives the chest page of the developer menu by clicks and choices, then reads the outcome from
 * ChestManager's debug text and from GameModel. The menu fixture supplies the running world and
 * the helpers that find rows by page and label.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Tests.DevTools.Menu;

namespace Oskavel.Game.Tests.Rewards.Chests;

public sealed class ChestPageTests : DevMenuFixture
{
    private const string Page = "Features/Chest";

    private string LastOpening => World.Require<ChestManager>().DebugInfo.Value;

    [Fact]
    public void The_first_chest_opens_without_a_choice_and_the_debug_panel_is_switched()
    {
        Click(Page, "DebugUI");
        GameModel.GetBoolParam("ChestDebugUI", false).Value.ShouldBeTrue();

        // Nothing is chosen beforehand, so the page must start out with the 'common' chest.
        Click(Page, "Open Chest");
        LastOpening.ShouldContain("Chest 'common'");
        Game.StepUntil(() => World.Find<ChestPopup>() != null);
    }

    [Fact]
    public void A_chosen_chest_lists_its_presets_and_the_chosen_one_is_granted()
    {
        Dropdown chests = Row(Page, "ChestID").RequireInChildren<Dropdown>();
        // The value is a position in the list, so the chest is looked up by name and not tied to
        // its place.
        chests.Value = chests.Options.ToList().IndexOf("gallery_Standard");
        Choose(Page, "Placement", "Gallery (6)");
        Choose(Page, "Preset In Chest", "gallery_Standard_creature");
        Click(Page, "Open Preset");

        LastOpening.ShouldContain("Preset: gallery_Standard_creature");
        // The preset gives one creature out of two, and either may be drawn, so the count is
        // checked and not the name.
        new[] { "creature_cow", "creature_deer" }.Count(key => GameModel.GetUnlock(key).Value == UnlockState.Unlocked).ShouldBe(1);
    }
}
