/*
 * Leaves the first level for the main menu and works from there: the medals that float over the
 * levels of the map, the popup that starts a level, the endless lands and the settings. Show opens
 * the start popup with arguments of the test's choice, so that each combination can be tried
 * without playing up to it, while MedalOf finds the medal of a main level by its id. Popups,
 * tooltips and map movements are animated, so time has to pass between an action and its check.
 * The starting point is shared by all tests: level 0 has been begun and left.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Levels.LevelMap;
using Oskavel.Game.Levels.Rules;
using Oskavel.Game.Tests.Levels.LevelMap;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Lands;
using Oskavel.Game.Ui.Screens.Settings;
using Oskavel.Game.Ui.Screens.StartLevel;

namespace Oskavel.Game.Tests.Ui.Screens;

/// <summary>The map's medals, and the popups that open over them.</summary>
public sealed class ContemporaryMenuTests : FirstLevelFixture
{
    /// <summary>
    /// The fixture opens the first level, and leaving it is what gives level 0 its progress. Four
    /// seconds bring the map into place.
    /// </summary>
    public ContemporaryMenuTests()
        : base(StartConditions.InSkin(UISetTypes.Contemporary))
    {
        Manager.ExitToMainMenu("");
        Game.Play(4);
    }

    private Map Map => World.Require<Map>();

    private LevelsManager Levels => World.Require<LevelsManager>();

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void Medals_stay_over_their_levels_and_only_those_in_view_exist(int width, int height)
    {
        // The safe area is off centre on purpose, so a medal placed without regard to it would
        // miss its level by more than the one unit allowed.
        Game.Runtime.Screen.Set(width, height, safeArea: new Rect(40, 30, width - 40, height - 90));
        Game.Play(1);
        MedalOf(9).ShouldBeNull();
        Vector2.Distance(TestGame.PointOn((UiNode)MedalOf(0)!.Object), Game.PointOfLevel(0)).ShouldBeLessThan(1);

        // Moves the map to the tenth level. Medal 9 must come into being and medal 0 must go, so
        // the two checks above are repeated the other way round.
        Map.SetFocusPosition(Map.GetLevelItem(LevelTypes.Main, 9)!.OriginWorldPos.Z);
        Game.Play(3);
        MedalOf(0).ShouldBeNull();
        MedalOf(9)!.LevelNumText!.Text.ShouldBe("10");
        Vector2.Distance(TestGame.PointOn((UiNode)MedalOf(9)!.Object), Game.PointOfLevel(9)).ShouldBeLessThan(1);
    }

    [Fact]
    public void A_locked_medal_shakes_and_a_drag_or_the_wheel_on_a_medal_scrolls()
    {
        Game.TapLevel(1);
        MedalOf(1)!.LockedAnim.IsPlaying.ShouldBeTrue();

        float before = Manager.MapFocusPosition.Value;
        // The drag begins on the medal itself, which must hand it on to the map and not take it
        // for a click; hence no popup may be open afterwards.
        Game.Drag((UiNode)MedalOf(0)!.Object, new Vector2(0, -40));
        Game.Play(1);
        Manager.MapFocusPosition.Value.ShouldBeGreaterThan(before);
        Open.ShouldBeEmpty();

        before = Manager.MapFocusPosition.Value;
        Game.Scroll((UiNode)MedalOf(1)!.Object, 1);
        Game.Step();
        // One notch of the wheel moves the focus by 5, in a single frame.
        Manager.MapFocusPosition.Value.ShouldBe(before + 5, 0.01f);
    }

    [Fact]
    public void A_level_that_was_left_shows_its_progress_and_goes_on()
    {
        (MedalOf(0)!.ProgressRoot!.IsActive, MedalOf(0)!.ProgressText!.Text).ShouldBe((true, "0<size=16>%"));
        Game.TapLevel(0);
        Game.Play(Moment);
        IsSeen("In progress").ShouldBeTrue();
        // Continue has to load the save and not begin anew, which a non-null Saved proves.
        Game.Tap("Continue");
        Game.StepUntil(() => Manager.GameState.Value == GameStates.Game);
        Session.Saved.ShouldNotBeNull();
    }

    /// <summary>
    /// A save brings Restart, and Continue or, in a completed level, Keep building. The restriction
    /// takes both away only when the level is also complete. Without a save a main level can be
    /// played at any time, but a completed bonus level offers nothing. With one, a bonus level
    /// offers Continue and no Restart.
    /// </summary>
    [Theory]
    [InlineData(LevelTypes.Main, false, false, 0, "Play")]
    [InlineData(LevelTypes.Main, true, false, 1, "Restart,Continue")]
    [InlineData(LevelTypes.Main, true, true, 0, "Restart,Keep building")]
    [InlineData(LevelTypes.Main, false, true, 0, "Play")]
    [InlineData(LevelTypes.Main, true, true, 1, "")]
    [InlineData(LevelTypes.Bonus, false, false, 0, "Play")]
    [InlineData(LevelTypes.Bonus, false, true, 0, "")]
    [InlineData(LevelTypes.Bonus, true, false, 0, "Continue")]
    [InlineData(LevelTypes.Bonus, true, true, 0, "Continue")]
    public void The_start_popup_offers_what_the_level_allows(LevelTypes type, bool hasSave, bool isComplete, int restricted, string buttons)
    {
        QuendleExt.GetQuendleGameConfig().game_start_level_popup_is_restart_or_continue_restricted = restricted;
        Show(new StartLevelPopupArgs { Level = Levels.GetOrCreateLevel(LevelTypes.Main, 0), LeveType = type, CanContinue = hasSave, IsComplete = isComplete });

        // Close and Cover belong to every popup and are left out, so the rest can be compared as a
        // list in its order.
        string.Join(',', StartPopup.GetAllInChildren<Button>().Select(button => button.Object.Name).Where(name => name is not ("Close" or "Cover"))).ShouldBe(buttons);
    }

    [Fact]
    public void A_level_that_has_paid_promises_no_reward_when_its_save_is_gone()
    {
        // The reward is marked as received while no save exists, so the popup has to ask the level
        // itself and not the save.
        Levels.SetRewardReceived(LevelTypes.Main, 1);
        Show(StartLevelPopupArgs.Of(Levels.GetOrCreateLevel(LevelTypes.Main, 1)!, World.Require<SaveManager>()));

        (IsSeen("Goal"), IsSeen("Reward")).ShouldBe((true, false));
    }

    [Fact]
    public void An_endless_land_asks_once_for_its_country_and_difficulty_and_starts_with_them()
    {
        LocationsManager lands = World.Require<LocationsManager>();
        GameModel.SetUnlock("EndlessMode", UnlockState.Unlocked, "");
        World.Require<MainMenuManager>().SetState(MainMenuStates.Endless);
        Game.Play(Moment);
        // Kept from before the switch, to prove below that the new land does not simply have the
        // biome it started with.
        BiomeTypes first = lands.Biome.Value;
        foreach (Button next in new[] { World.Require<BiomeSwitcher>().NextButton, World.Require<DifficultySwitcher>().NextButton })
        {
            Game.Tap(next.Node);
            Game.Play(Moment);
        }

        Game.Tap("New land");
        Game.Play(5);
        Session.Biome.Value.ShouldBe(lands.Biome.Value);
        Session.Biome.Value.ShouldNotBe(first);
        // One press leads from the first difficulty to Medium. The number of covers is compared
        // with the rule for Medium, which shows that the choice reached the generator as well.
        Session.Difficulty.ShouldBe(DifficultyTypes.Medium);
        Session.GenerationRule.GetCoversList().Count.ShouldBe(lands.Config.GetRandomGenRule(DifficultyTypes.Medium)!.GetCoversList().Count);
    }

    [Fact]
    public void Rules_and_new_covers_are_shown_and_an_endless_land_has_neither()
    {
        UnlocksManager unlocks = World.Require<UnlocksManager>();
        // Looks for a level whose predecessor unlocks covers, since those are the ones marked as
        // new. With no such level among the first ten, First throws.
        int id = Enumerable.Range(1, 10).First(level => unlocks.GetLevelCoverTypeUnlocks(LevelTypes.Main, level - 1).Count > 0);
        Level level = Levels.GetOrCreateLevel(LevelTypes.Main, id)!;
        ((List<LevelRulesData>)level.Data.LevelRulesData).Add(new RotationBlockRule { UsedCount = 30 });
        Show(StartLevelPopupArgs.Of(level, World.Require<SaveManager>()));

        TextOn("Goal").ShouldBe("Goals and rules");
        TextOn("Rule").ShouldBe("30<size=16>%</size>");
        StartPopup.GetAllInChildren<StartLevelCoverTypeItem>().Count(cover => cover.NewIndicator.IsActive)
            .ShouldBe(unlocks.GetLevelCoverTypeUnlocks(LevelTypes.Main, id - 1).Count);
        Game.Tap("Rule");
        Game.Play(Moment);
        World.Require<Tooltip>().Object.RequireInChildren<Label>().Text.ShouldStartWith("30% of the tiles come frozen");
        // Closes the tooltip, which would otherwise take the next input.
        PressEscape();
        Game.Play(Moment);

        // A rule is shown through its bonus, so one whose bonus has no interface disappears from
        // the popup although the level still has it.
        ConfigAssets.Get<BonusManagerConfig>().GetBonusByType(BonusTypes.RotationBlockBooster)!.HasUi = false;
        Show(StartLevelPopupArgs.Of(level, World.Require<SaveManager>()));
        IsSeen("Rule").ShouldBeFalse();
        PressEscape();
        Game.Play(Moment);

        // The arguments carry no Level, just a rule and a biome. The popup has to cope with that
        // and still be able to start the game.
        Show(new StartLevelPopupArgs { LeveType = LevelTypes.Endless, GenRule = level.Data.GenRule, Biome = BiomeTypes.WildWest });
        (IsSeen("Rule"), IsSeen("Goal"), IsSeen("Reward"), IsSeen("New")).ShouldBe((false, false, false, false));
        Game.Tap("Play");
        Game.StepUntil(() => Manager.GameState.Value == GameStates.Game);
        Session.LevelType.ShouldBe(LevelTypes.Endless);
    }

    /// <summary>
    /// The first main level has nothing special, and its empty string means that no sign is there
    /// at all.
    /// </summary>
    [Theory]
    [InlineData(LevelTypes.Main, 0, "")]
    [InlineData(LevelTypes.Main, 7, "A land with a past")]
    [InlineData(LevelTypes.Main, 13, "Many landscapes")]
    [InlineData(LevelTypes.Extra, 0, "A challenge")]
    public void The_start_popup_says_what_is_special_about_a_level_and_names_its_covers(LevelTypes type, int id, string sign)
    {
        Show(StartLevelPopupArgs.Of(Levels.GetOrCreateLevel(type, id)!, World.Require<SaveManager>()));
        string.Join(',', ((UiNode)Game.Find("Signs")).GetAllInChildren<Label>().Select(label => label.Text)).ShouldBe(sign);

        SceneObject cover = StartPopup.RequireInChildren<StartLevelCoverTypeItem>().Object;
        Game.Tap((UiNode)cover);
        Game.Play(Moment);
        string name = World.Require<Tooltip>().Object.RequireInChildren<Label>().Text;
        // Which cover comes first depends on the level, so any of the four names will do.
        name.ShouldBeOneOf("Fields", "Woods", "Meadows", "Dunes");
    }

    [Fact]
    public void The_settings_switch_by_a_tap_on_their_row_and_hide_what_does_not_apply()
    {
        Game.Tap("gear");
        Game.Play(Moment);
        (IsSeen("Support"), IsSeen("Credits"), IsSeen("Revoke consent"), IsSeen("Restore purchases")).ShouldBe((true, true, false, false));

        // Taps the row and not the switch in it. Both the stored parameter and the picture of the
        // switch have to follow.
        Game.Tap("music");
        GameModel.GetBoolParam(GameKeys.MusicDisabledKey, false).Value.ShouldBeTrue();
        World.Require<SettingsPopupContemporary>().Object.RequireInChildren<SettingsPanel>().MusicButton.OffRoot!.IsActive.ShouldBeTrue();
    }

    private SceneObject StartPopup => World.Require<StartLevelPopupContemporary>().Object;

    /// <summary>
    /// Null while the level is out of view, as the medal is then removed. The level item itself
    /// must exist on the map, whether it is in view or not.
    /// </summary>
    private LevelItemUIContemporary? MedalOf(int id) => ((LevelItemContemporary)Map.GetLevelItem(LevelTypes.Main, id)!).CurrentUi;

    /// <summary>
    /// Waits until the popup has opened, so that the checks and taps after it find the buttons in
    /// place.
    /// </summary>
    private void Show(StartLevelPopupArgs args)
    {
        Popups.Open<StartLevelPopupBase, StartLevelPopupArgs>(args);
        Game.Play(Moment);
    }
}
