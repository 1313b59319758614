using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.Skills.Lessons;
using Oskavel.Game.Features.Skills.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Tests.Board;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Tests.Features.Skills;

public sealed class SkillLessonsTests : SkillsFixture
{
    private TutorialController Lessons => World.Require<TutorialController>();

    private TutorialStep? Lesson => Lessons.CurrentStep.Value;

    [Theory]
    [InlineData(typeof(HintTutorialStep), SkillTypes.Hint, 3)]
    [InlineData(typeof(EraserAlterTutorialStep), SkillTypes.Eraser, 3)]
    [InlineData(typeof(ChameleonBoosterIntroduceTutorialStep), SkillTypes.Chameleon, 1)]
    public void A_skill_is_introduced_and_a_press_during_the_lesson_spends_nothing(Type lesson, SkillTypes skill, int messages)
    {
        StartWithOnly(lesson.Name);
        if (skill == SkillTypes.Eraser)
        {
            PlaceTwo(CoverTypes.Forest);
            Lesson.ShouldBeNull("there is nothing to erase yet");
            PlaceAt(Board.StartGridPosition.Neighbor(1), CoverTypes.Field);
        }

        for (int i = 0; i < messages; i++)
        {
            Lesson.ShouldBeOfType(lesson);
            Game.Find($"{skill} skill").Require<Button>().Click();
            Continue();
        }

        (Lessons.IsStepCompleted(lesson.Name), Charges(skill), Stash.HasTile, Manager.CreateMode.Value).ShouldBe((true, 1, false, CreateModes.None));
        Player.PlaceWell();
    }

    [Fact]
    public void The_stash_is_introduced_with_a_tile_that_fits_nowhere_and_trying_it_out_is_free()
    {
        StartWithOnly(nameof(StashAlterTutorialStep));
        GiveTile(CoverTypes.Forest);
        foreach (HexCoord place in HexCoord.SingleRing(Board.StartGridPosition, 1).Prepend(Board.StartGridPosition))
        {
            Lesson.ShouldBeNull("on a small board every tile earns little");
            PlaceAt(place, CoverTypes.Field);
        }

        Lesson.ShouldBeOfType<StashAlterTutorialStep>();
        Continue();
        Press(SkillTypes.Stash);
        Play(1);
        (Stash.HasTile, ShownCharges()).ShouldBe((true, "0"));
        Press(SkillTypes.Stash);
        Stash.HasTile.ShouldBeTrue("the lesson is still speaking");
        Continue();
        (Lessons.IsStepCompleted(nameof(StashAlterTutorialStep)), ShownCharges()).ShouldBe((true, "1"));

        Press(SkillTypes.Stash);
        Play(1);
        (Stash.HasTile, ShownCharges()).ShouldBe((false, "1"));

        string ShownCharges() => World.Require<StashSkillButton>().Object.GetInChildren<Label>()!.Text;
    }

    [Fact]
    public void A_lesson_that_is_cut_off_frees_the_controls()
    {
        StartWithOnly(nameof(ChameleonBoosterIntroduceTutorialStep));
        Lesson.ShouldNotBeNull();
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
        Lesson.ShouldBeOfType<UseStashTutorialStep>();
        Continue();
        Press(SkillTypes.Stash);
        Play(1);
        (Lessons.IsStepCompleted(nameof(UseStashTutorialStep)), Stash.HasTile).ShouldBe((true, false));
        Player.PlaceWell();
    }

    [Fact]
    public void A_slot_that_a_blueprint_wants_for_another_cover_is_no_reason_to_take_the_stashed_tile_back()
    {
        StartWithOnly(nameof(UseStashTutorialStep));
        GiveTile(CoverTypes.Forest);
        Press(SkillTypes.Stash);
        Play(1);
        PlaceAt(Board.StartGridPosition, CoverTypes.Forest);
        Board.RegisterGridUser(Board.StartGridPosition.Neighbor(1), new Wish(CoverTypes.Water));
        Board.RegisterGridUser(Board.StartGridPosition.Neighbor(5), new Wish(CoverTypes.Water));

        PlaceAt(Board.StartGridPosition.Neighbor(0), CoverTypes.Forest);

        Lesson.ShouldBeNull();
    }

    [Fact]
    public void A_tile_that_fits_nowhere_reveals_the_stash()
    {
        StartWithOnly("");
        Lessons.AddStep(StepTemplate.Of(static () => new ShowStashTutorialStep { TurnToDetectNoScoreTile = 1 }));
        World.Require<UIManager>().GetSkillVisibleState(SkillTypes.Stash).ShouldBeFalse();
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
        ChooseToErase(mistake);
        Player.Confirm();
        Play(1);
        Continue();
        (Lesson, Board.IsGameHexExists(mistake), Charges(SkillTypes.Eraser)).ShouldBe((null, false, 1));
        Player.PlaceWell();
    }

    private void StartWithOnly(string lesson)
    {
        Start();
        Lessons.SetEnable(true, devLockState: false);
        foreach (TutorialStep step in Lessons.Steps.Where(step => step.StepName != lesson).ToArray())
            Lessons.RemoveStep(step.StepName);
        Play(1);
    }

    private void Continue()
    {
        Lesson!.CurrentTextBox!.Continue();
        Play(1);
    }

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

    private void PlaceAt(HexCoord place, CoverTypes cover)
    {
        GiveTile(cover);
        Manager.CreateHex(place.WorldPosition(), Hand.GetCurrentTile()!, 0, isMoving: false).ShouldBeTrue();
        Manager.ApplyGameHexManipulation();
        Play(1);
    }
}
