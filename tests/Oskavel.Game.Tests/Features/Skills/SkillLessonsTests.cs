/*
 * Plays the lessons that introduce the skills, from the moment that sets one off until the
 * controls are free again. A test keeps or adds the lesson it is about, then lays chosen tiles so
 * that the lesson's condition comes true at a known placing. From there it either reads on or
 * presses the lit button, and checks the text, the board and the charges. A skill tried out within
 * its lesson is expected to leave the count at 1. The private helpers at the end build these
 * boards and depend on a level started by StartWithOnly.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Chameleons;
using Oskavel.Game.Features.CoverWaves;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.Skills.Lessons;
using Oskavel.Game.Features.Skills.Views;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Tests.Board;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Tutorial;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Tutorial.Steps;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Tests.Features.Skills;

public sealed class SkillLessonsTests : SkillsFixture
{
    private TutorialController Lessons => World.Require<TutorialController>();

    /// <summary>
    /// Null while no lesson runs, which is how the tests see that one has not begun or has ended.
    /// </summary>
    private TutorialStep? Lesson => Lessons.CurrentStep.Value;

    /// <summary>
    /// Fails the test when no lesson runs, so it also asserts that one is still there.
    /// </summary>
    private string Words => Lesson.ShouldNotBeNull().CurrentTextBox!.MainText.Text;

    /// <summary>
    /// The number is how many messages the lesson has. Too few would leave it uncompleted after the
    /// loop, and too many would find no lesson at the start of a round.
    /// </summary>
    [Theory]
    [InlineData(typeof(HintTutorialStep), SkillTypes.Hint, 3)]
    [InlineData(typeof(EraserAlterTutorialStep), SkillTypes.Eraser, 3)]
    [InlineData(typeof(ChameleonBoosterIntroduceTutorialStep), SkillTypes.Chameleon, 1)]
    public void A_skill_is_introduced_while_its_button_is_lit(Type lesson, SkillTypes skill, int messages)
    {
        StartIntroduction(lesson);
        for (int i = 0; i < messages; i++)
        {
            Lesson.ShouldBeOfType(lesson);
            SkinnedTutorialBlackout dark = Lesson!.GetBlackout();
            dark.Veil.TakesHits.ShouldBeTrue("what is spoken of is lit");
            new Newcomer(Game).Read();
            // The double click may go on by one message only. If it skipped two, a lesson of three
            // would be over before the third round and the type check there would fail.
            dark.SkipButton.Click();
            dark.SkipButton.Click();
            Play(1);
        }

        (Lessons.IsStepCompleted(lesson.Name), Charges(skill)).ShouldBe((true, 1));
        // A tile can be placed again, so the lesson has released the controls.
        Player.PlaceWell();
    }

    /// <summary>
    /// The lesson has three messages, so 0, 1 and 2 read messages try the press during each of
    /// them.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void A_press_on_the_lit_hint_answers_at_once_and_is_free(int messagesRead)
    {
        StartIntroduction(typeof(HintTutorialStep));
        for (int i = 0; i < messagesRead; i++)
            Continue();

        Press(SkillTypes.Hint);
        Play(1);
        // Whatever message was open, the press puts the tile on the board and jumps to the text
        // about the best slot.
        Player.Pending.ShouldNotBeNull();
        Words.ShouldContain("fits best");
        Player.Confirm();
        Play(1);
        (Words.Contains("free"), Charges(SkillTypes.Hint)).ShouldBe((true, 1));

        new Newcomer(Game).Read();
        // The point is taken while the button is lit, then hit twice without a step in between. If
        // the second hit reached the hint itself, a tile would be pending and the charge would be
        // gone.
        Vector2 lamp = TestGame.PointOn(Game.FindNode("Hint skill"));
        Game.Tap(lamp);
        Game.Press(lamp);
        Game.Release(lamp);
        Game.Step();
        (Lesson, Charges(SkillTypes.Hint), Player.Pending).ShouldBe((null, 1, null), "the lit button only goes on, also by a double click");
        Play(1);
        // The same button outside the lesson is an ordinary hint again: it costs the charge and
        // places a tile.
        Press(SkillTypes.Hint);
        (Charges(SkillTypes.Hint), Player.Pending != null).ShouldBe((0, true));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_press_on_the_lit_eraser_lets_a_tile_be_chosen(bool erases)
    {
        StartIntroduction(typeof(EraserAlterTutorialStep));
        // The Field tile that StartIntroduction has put beside two Forest tiles.
        HexCoord misfit = Board.StartGridPosition.Neighbor(1);
        ChooseToErase(misfit);
        Play(1);
        Words.ShouldContain("choose the tile");
        // Erasing leads to the text that it was free and removes the tile. Cancelling leads to the
        // text that the lesson counts as used and keeps the tile. The charge stays at 1 either
        // way.
        if (erases)
            Player.Confirm();
        else
            Manager.CancelGameHexManipulation();
        Play(1);

        (Words.Contains("free"), Words.Contains("counts as used"), Board.IsGameHexExists(misfit)).ShouldBe((erases, !erases, !erases));
        Continue();
        (Lesson, Charges(SkillTypes.Eraser)).ShouldBe((null, 1));
        Player.PlaceWell();
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void No_text_covers_a_tile_that_the_eraser_could_take(int width, int height)
    {
        // The size is set before the level starts, so that camera and text are laid out for it
        // from the beginning.
        Game.Runtime.Screen.Set(width, height);
        StartWithOnly(nameof(EraserAlterTutorialStep));
        HexCoord place = Board.StartGridPosition;
        // Lays seven Forest tiles in a zigzag. The counter is raised before the next place is
        // computed, so the directions run 1, 0, 1, 0 and so on. The Field tile after the loop is
        // the eighth and stands out as the one to erase.
        for (int i = 0; i < 7; i++, place = place.Neighbor(i % 2))
            PlaceAt(place, CoverTypes.Forest);
        PlaceAt(place, CoverTypes.Field);
        Press(SkillTypes.Eraser);
        // Gives the camera and the text box time to come to rest before they are measured.
        Play(4);
        Words.ShouldContain("choose the tile");

        (Rect panel, Rect portrait) = Lesson!.CurrentTextBox!.Covers;
        var view = World.Require<LandInView>();
        // A tile may not overlap the text panel or the portrait, nor stick out above or below the
        // screen, whose height runs from 0 to 1. The left and right edges are not compared.
        Board.GameHexes.Keys.Select(hex => view.FindTile(hex.WorldPosition(), 0.85f))
            .ShouldNotContain(tile => tile.Overlaps(panel) || tile.Overlaps(portrait) || tile.Y < 0 || tile.YMax > 1);
    }

    [Fact]
    public void A_press_on_the_lit_chameleon_brings_its_tile()
    {
        StartIntroduction(typeof(ChameleonBoosterIntroduceTutorialStep));
        Press(SkillTypes.Chameleon);
        // The press alone ends the lesson, and the tile needs this time to reach the hand. The
        // charge is still 1 although the Chameleon has come.
        Play(2);
        (Lesson, Charges(SkillTypes.Chameleon), ChameleonManager.HasChameleon(Hand.GetCurrentTile())).ShouldBe((null, 1, true));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_stash_is_introduced_with_a_tile_that_fits_nowhere_and_trying_it_out_is_free(bool clicksOnStash)
    {
        StartWithOnly(nameof(StashAlterTutorialStep));
        // The Forest tile is given first and each Field tile goes in front of it. Once the fields
        // are placed, the Forest tile is at the front again with nothing but fields around.
        GiveTile(CoverTypes.Forest);
        SurroundWithFields();

        Lesson.ShouldBeOfType<StashAlterTutorialStep>();
        Continue();
        Press(SkillTypes.Stash);
        Play(1);
        (Stash.HasTile, ShownCharges()).ShouldBe((true, "1"), "this one is free");
        new Newcomer(Game).Read();
        // Pressing the lit stash button has to do the same as reading on: the tile stays stashed.
        if (clicksOnStash)
            Press(SkillTypes.Stash);
        else
            Continue();
        Play(1);
        (Lesson, Stash.HasTile, ShownCharges()).ShouldBe((null, true, "1"), "the lit button only goes on");

        // The lesson is over, yet taking back the tile that was stashed during it is free as well,
        // so the button still shows 1.
        Press(SkillTypes.Stash);
        Play(1);
        (Lessons.IsStepCompleted(nameof(StashAlterTutorialStep)), Stash.HasTile, ShownCharges()).ShouldBe((true, false, "1"));

        // Reads the label on the button instead of the skill's count, because the promise of a
        // free try is about what the player sees.
        string ShownCharges() => World.Require<StashSkillButton>().Object.GetInChildren<Label>()!.Text;
    }

    [Theory]
    [InlineData("nothing")]
    [InlineData("a workshop")]
    [InlineData("a goal")]
    [InlineData("a blueprint")]
    [InlineData("a wave")]
    [InlineData("another lesson")]
    public void Only_a_tile_that_nothing_else_is_about_is_called_one_for_later(string subject)
    {
        // Single quotes are used because this list sits inside a setting's double-quoted string.
        string goals = subject == "a goal" ? "[{'Level': 0, 'GoalsData': [{'GoalType': 'MatchCoverType', 'Param1': 12, 'Param2': 'Forest'}]}]" : "";
        // Progress 4 is the fixture's own level, which is thus not won yet and can have goals.
        StartWithOnly(nameof(StashAlterTutorialStep), $""" "game_feature_goals_enabled": 1, "game_feature_goals_level_goals": "{goals}", """
            + """ "game_feature_prod_simple_enabled": 1, "game_feature_coverwave_enabled": 1, """, progress: 4);
        GiveTile(CoverTypes.Forest);
        // Six cells from the start, well outside the ring that the fields will fill.
        HexCoord aside = Board.StartGridPosition + new HexCoord(6, 0);
        // Each branch gives the Forest tile another meaning before the fields are laid, while the
        // row without a subject shows that the lesson comes otherwise. The blueprint lies two
        // cells from the start, so the ring leaves its place free. The other lesson asks for 7
        // tiles, the number that SurroundWithFields lays.
        if (subject == "a workshop")
        {
            var workshops = World.Require<ProductionSimpleManager>();
            Board.PlaceHex(aside, workshops.GenerateForcedByCoverType(CoverTypes.Forest), 0, HexStates.Active);
            workshops.TryToCreateBuilding(Board.GetGameHex(aside)!);
        }
        else if (subject == "a blueprint")
            Board.RegisterGridUser(Board.StartGridPosition + new HexCoord(2, 0), new Wish(CoverTypes.Forest));
        else if (subject == "a wave")
            World.Require<CoverWaveManager>().GenerateWave(force: true, Hand.GetCurrentTile()).ShouldNotBeNull();
        else if (subject == "another lesson")
            Lessons.AddStep(StepTemplate.Of(static () => new ShowOnScreenTextTutorialStep { Progress = 4, HexCount = 7 }));

        SurroundWithFields();
        Play(2);

        (Lesson is StashAlterTutorialStep).ShouldBe(subject == "nothing");
    }

    [Fact]
    public void A_reward_that_comes_before_the_explained_tile_ends_the_lesson_until_that_tile_is_back()
    {
        StartWithOnly(nameof(StashAlterTutorialStep));
        GiveTile(CoverTypes.Forest);
        SurroundWithFields();
        Lesson.ShouldNotBeNull();

        // The reward pushes the Forest tile back from the front, and the lesson about it has to
        // end at once, without a step.
        GiveTile(CoverTypes.Field);
        Lesson.ShouldBeNull();
        // Placing the reward brings the Forest tile to the front again, and with it the lesson.
        Place();
        Lesson.ShouldBeOfType<StashAlterTutorialStep>();
    }

    [Fact]
    public void A_lesson_that_is_cut_off_frees_the_controls()
    {
        StartIntroduction(typeof(ChameleonBoosterIntroduceTutorialStep));
        Lesson.ShouldNotBeNull();
        // Switching the skills off takes the lesson with it. No time passes before the check, so
        // dragging and the bonus view must be given back within this call.
        Skills.SetEnable(false, devLockState: false);
        (Lesson, World.Require<InputManager>().DragEnabled.Value, World.Require<UIManager>().BonusViewIsVisible.Value).ShouldBe((null, true, true));
        Player.PlaceWell();
    }

    [Fact]
    public void The_stashed_tile_is_taken_back_when_it_has_a_good_slot()
    {
        StartWithOnly(nameof(UseStashTutorialStep));
        GiveTile(CoverTypes.Forest);
        Press(SkillTypes.Stash);
        Play(1);
        PlaceTwo(CoverTypes.Forest);
        Lesson.ShouldBeNull("it was put away only just now, and earns no more than then");
        // Together with the pair this leaves a slot at Neighbor(1) that touches three Forest
        // tiles, better than what the board offered when the tile was put away.
        PlaceAt(Board.StartGridPosition.Neighbor(2), CoverTypes.Forest);
        Lesson.ShouldBeOfType<UseStashTutorialStep>();
        Continue();
        Press(SkillTypes.Stash);
        Play(1);
        (Lessons.IsStepCompleted(nameof(UseStashTutorialStep)), Stash.HasTile).ShouldBe((true, false));
        Player.PlaceWell();
    }

    [Fact]
    public void A_lesson_about_the_hands_tile_waits_until_the_stashed_tile_has_come_and_gone()
    {
        StartWithOnly(nameof(UseStashTutorialStep));
        GiveTile(CoverTypes.Forest);
        Press(SkillTypes.Stash);
        Play(1);
        PlaceTwo(CoverTypes.Forest);
        PlaceAt(Board.StartGridPosition.Neighbor(2), CoverTypes.Forest);
        // Frozen only now, when the lesson about the stash already runs, so that the lesson about
        // frozen tiles has to queue behind it.
        HexCoverData frozen = Hand.GetCurrentTile()!;
        frozen.HexState = HexStates.RotationDisable;
        Lessons.AddStep(StepTemplate.Of<RotationDisableTileFocusTutorialStep>());
        // Notes which tile is in front whenever a lesson begins. The stash lesson has begun before
        // this, so it is not in the list.
        List<HexCoverData?> explained = [];
        using IDisposable starts = Lessons.OnStepEnterAsObservable().Subscribe(_ => explained.Add(Hand.GetCurrentTile()));

        Continue();
        // The stashed tile comes in front of the frozen one. A lesson starting now would explain
        // the wrong tile, so none may run until it is placed.
        Press(SkillTypes.Stash);
        Play(2);
        (Lesson, Hand.GetCurrentTile() == frozen).ShouldBe((null, false));
        Place();

        Lesson.ShouldBeOfType<RotationDisableTileFocusTutorialStep>();
        explained.ShouldBe([frozen]);
    }

    [Fact]
    public void A_slot_that_a_blueprint_wants_for_another_cover_is_no_reason_to_take_the_stashed_tile_back()
    {
        StartWithOnly(nameof(UseStashTutorialStep));
        GiveTile(CoverTypes.Forest);
        Press(SkillTypes.Stash);
        Play(1);
        PlaceTwo(CoverTypes.Forest);
        // The same board as in the tests above, except that the best slot is wanted for Water.
        // Without this wish the third Forest tile would start the lesson.
        Board.RegisterGridUser(Board.StartGridPosition.Neighbor(1), new Wish(CoverTypes.Water));

        PlaceAt(Board.StartGridPosition.Neighbor(2), CoverTypes.Forest);

        Lesson.ShouldBeNull();
    }

    [Fact]
    public void A_tile_that_fits_nowhere_reveals_the_stash()
    {
        StartWithOnly("");
        // A threshold of 1 lets the first tile that scores nowhere set the lesson off.
        Lessons.AddStep(StepTemplate.Of(static () => new ShowStashTutorialStep { TurnToDetectNoScoreTile = 1 }));
        // The button is hidden as long as this lesson is still to come, even though the stash is
        // stored as unlocked.
        World.Require<UIManager>().GetSkillVisibleState(SkillTypes.Stash).ShouldBeFalse();
        // Given in reverse order: the Forest tile is in front and gets placed, which leaves the
        // Field tile to face a board of Forest.
        GiveTile(CoverTypes.Field);
        GiveTile(CoverTypes.Forest);
        Place();
        Lesson.ShouldBeOfType<ShowStashTutorialStep>();
        Continue();
        Press(SkillTypes.Stash);
        (Lessons.IsStepCompleted(nameof(ShowStashTutorialStep)), Stash.HasTile).ShouldBe((true, true));
    }

    [Fact]
    public void The_first_mistake_reveals_the_eraser_and_is_erased_for_free()
    {
        StartWithOnly("");
        Lessons.AddStep(StepTemplate.Of<ShowEraserTutorialStep>());
        PlaceTwo(CoverTypes.Forest);
        Lesson.ShouldBeNull();
        HexCoord mistake = Board.StartGridPosition.Neighbor(1);
        PlaceAt(mistake, CoverTypes.Field);
        Lesson.ShouldBeOfType<ShowEraserTutorialStep>();
        Continue();
        TutorialFinger finger = Lesson!.CurrentFinger!;
        // Remembered so that the finger can be seen to stay here right after the press and to have
        // left half a second later.
        Vector3 button = finger.Object.Position;
        Press(SkillTypes.Eraser);
        (finger.VisualRoot.IsActive, finger.Object.Position).ShouldBe((true, button), "it fades out there, and then points at the tile");
        Play(0.5f);
        (finger.VisualRoot.IsActive, finger.Object.Position == button).ShouldBe((true, false));
        // This press ends the choice and ChooseToErase starts it anew, so the lesson has to
        // survive being interrupted.
        Press(SkillTypes.Eraser);
        ChooseToErase(mistake);
        Player.Confirm();
        Play(1);
        Continue();
        (Lesson, Board.IsGameHexExists(mistake), Charges(SkillTypes.Eraser)).ShouldBe((null, false, 1));
        Player.PlaceWell();
    }

    /// <summary>
    /// Lays seven Field tiles, the start first because the others attach to it, then its six
    /// neighbours. No lesson may run before any of these placings, so the one under test can come
    /// only after the last.
    /// </summary>
    private void SurroundWithFields()
    {
        foreach (HexCoord place in HexCoord.SingleRing(Board.StartGridPosition, 1).Prepend(Board.StartGridPosition))
        {
            Lesson.ShouldBeNull("on a small board every tile earns little");
            PlaceAt(place, CoverTypes.Field);
        }
    }

    /// <summary>
    /// Two Forest tiles give no reason for a lesson; the Field tile that touches both of them does.
    /// </summary>
    private void StartIntroduction(Type lesson)
    {
        StartWithOnly(lesson.Name);
        PlaceTwo(CoverTypes.Forest);
        Lesson.ShouldBeNull("no tool is of use yet");
        PlaceAt(Board.StartGridPosition.Neighbor(1), CoverTypes.Field);
    }

    /// <param name="progress">A level that was won before has no goals.</param>
    private void StartWithOnly(string lesson, string settings = "", int progress = 26)
    {
        // Stored before the start, so that the stash counts as unlocked from the first moment.
        Start(settings, progress, prepare: static store => store.SetInt("SkillStash", (int)UnlockState.Unlocked));
        Lessons.SetEnable(true, devLockState: false);
        // Copied to an array first, because removing a step changes the collection that is being
        // walked.
        foreach (TutorialStep step in Lessons.Steps.Where(step => step.StepName != lesson).ToArray())
            Lessons.RemoveStep(step.StepName);
        Play(1);
    }

    /// <summary>
    /// Goes on by one message and gives the next one, or the end of the lesson, a second to arrive.
    /// </summary>
    private void Continue()
    {
        new Newcomer(Game).ReadOn();
        Play(1);
    }

    /// <summary>
    /// Puts a solid tile of one cover at the front of the hand, so it is the next to be placed and
    /// the former front tile waits behind it.
    /// </summary>
    private void GiveTile(CoverTypes cover)
    {
        ITemplate<Cover> solid = World.Require<CoversManager>().GetCoverByPattern(
            BiomeTypes.Standard, cover, CoverRarityTypes.Common, HexExt.FullPattern, 0, 0, CoverShapeTypes.Solid, isBaseShape: true)!;
        Hand.AddTileToHead(HexCoverData.OfSolid(solid.Prototype!, BiomeTypes.Standard, CoverRarityTypes.Common));
    }

    private void PlaceTwo(CoverTypes cover)
    {
        PlaceAt(Board.StartGridPosition, cover);
        PlaceAt(Board.StartGridPosition.Neighbor(0), cover);
    }

    /// <summary>
    /// Places at a chosen spot, unlike Place in the fixture, which takes the best one. The spot
    /// must be open to a tile, or the check on CreateHex fails the test. The tile given here is
    /// used up, so the hand ends as it began.
    /// </summary>
    private void PlaceAt(HexCoord place, CoverTypes cover)
    {
        GiveTile(cover);
        Manager.CreateHex(place.WorldPosition(), Hand.GetCurrentTile()!, 0, isMoving: false).ShouldBeTrue();
        Manager.ApplyGameHexManipulation();
        Play(1);
    }
}
