/*
 * Checks the lesson that introduces the first chameleon: when it starts, which slot it leaves
 * open, and what it pays. The constructor plays level 24 up to the turn on which the chameleon
 * becomes the current tile, so each test begins with the lesson's step already showing. Newcomer
 * then acts as the player being taught, while the fixture's Player and Board make moves and
 * inspect slots directly.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Chameleons;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Board;
using Oskavel.Game.Tests.Tutorial;

namespace Oskavel.Game.Tests.Features.Chameleons;

public sealed class ChameleonLessonTests : IDisposable
{
    private readonly ChameleonFixture _level = new(
        $"\"game_feature_skills_enabled\": 1, {Newcomer.LessonsOn}", store => Newcomer.KnowsAllBut(store));
    private readonly Newcomer _newcomer;

    public ChameleonLessonTests()
    {
        _newcomer = new Newcomer(_level.Game);
        _level.Start(LevelTypes.Main, 24);
        // Five ordinary tiles come first and the sixth is the chameleon. Were that turn to change,
        // the checks in and after this loop would fail before any test body ran.
        for (int turn = 0; turn < 5; turn++)
        {
            _newcomer.Step.ShouldBeNull("the chameleon is not the current tile yet");
            _level.PlaceCurrent();
        }

        _newcomer.Step.ShouldBeOfType<ChameleonFirstTutorialStep>();
    }

    private static int Charges => GameModel.GetGameResourceParam(GameResourceTypes.ChameleonBooster, 0).Value;

    public void Dispose() => _level.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_first_chameleon_goes_where_it_touches_most_and_brings_one_charge(bool dismissesLastMessage)
    {
        GameModel.SetGameResourceParam(GameResourceTypes.ChameleonBooster, 2);
        // Has to be read before the tap, which changes the free slots. MaxBy returns the first of
        // equal maxima, so on a tie the lesson must pick the slot that comes first in BoundHexes.
        HexCoord best = _level.Board.BoundHexes.Keys.MaxBy(_level.Board.GetGameNeighborsCount);
        _level.Board.BoundHexes.Values.Where(slot => slot.State != BoundHex.States.Disabled).ShouldHaveSingleItem().GridPos.ShouldBe(best);

        _level.Player.Tap(best); // "Put it here" needs no tap before.
        _level.Player.Pending.ShouldNotBeNull().GridPos.ShouldBe(best);
        _newcomer.Tutorial.CancelButtonDisabled.Value.ShouldBeTrue();
        _level.Player.Confirm();
        _newcomer.Wait(2);
        _newcomer.Words.ShouldNotBeNull().ShouldStartWith("A perfect fit");
        // Covers both ways out of the last message: reading it to the end, or ignoring it and
        // placing the next tile. Either way the charge comes once, from 2 to 3.
        if (dismissesLastMessage)
            _newcomer.ActUntil(_newcomer.Knows<ChameleonFirstTutorialStep>);
        _level.PlaceCurrent();

        Charges.ShouldBe(3);
        _newcomer.ShouldBeFree();

        // The tool itself opens two levels later.
        var skills = _level.World.Require<SkillsManager>();
        skills.GetSkill(SkillTypes.Chameleon).ShouldBeNull();
        // The skill is null until its key is unlocked; the new level is started after that and
        // before it is looked up again.
        GameModel.SetUnlock(skills.Config.GetSkillUnlockKey(SkillTypes.Chameleon), UnlockState.Unlocked, "test");
        _level.Start(LevelTypes.Main, 26);
        skills.GetSkill(SkillTypes.Chameleon)!.ChargesCount.Value.ShouldBe(1 + 1);
    }

    [Fact]
    public void It_makes_way_for_a_tile_that_comes_before_the_chameleon_and_begins_again()
    {
        _newcomer.ActUntil(() => _level.Player.Pending != null);

        // The added tile pushes the chameleon back to second place, so the step has to go. Once
        // the field tile is placed, the chameleon is current again and the step returns.
        _level.Player.Hand.AddTileToHead(EmptyBoardFixture.Tile((CoverTypes.Field, 6)));
        _newcomer.Step.ShouldBeNull();
        _newcomer.ShouldBeFree();
        _level.PlaceCurrent();

        _newcomer.Step.ShouldBeOfType<ChameleonFirstTutorialStep>();
    }

    [Fact]
    public void It_never_opens_a_slot_that_a_blueprint_has_claimed()
    {
        _level.Player.Hand.AddTileToHead(EmptyBoardFixture.Tile((CoverTypes.Field, 6)));
        _level.Player.PutBest();
        HexCoord pending = _level.Player.Pending!.GridPos;
        // Picks the free slot with the most neighbours apart from the pending one, so that it is a
        // likely choice for the lesson. It is claimed before the confirm, and so before the lesson
        // begins again.
        HexCoord claimed = _level.Board.BoundHexes.Keys.Where(slot => slot != pending).MaxBy(_level.Board.GetGameNeighborsCount);
        _level.Board.RegisterGridUser(claimed, new Wish(CoverTypes.Crystal));
        _level.Player.Confirm();

        _newcomer.Step.ShouldBeOfType<ChameleonFirstTutorialStep>();
        _level.Board.GetBoundHex(claimed)!.State.ShouldBe(BoundHex.States.Disabled);
        _newcomer.ActUntil(() => _level.Player.Pending != null);
        _level.Player.Confirm();
        _newcomer.Wait(2);

        _newcomer.Words.ShouldNotBeNull().ShouldStartWith("A perfect fit");
        // Checked a second time because finishing the lesson must not release the claimed slot
        // either.
        _level.Board.GetBoundHex(claimed)!.State.ShouldBe(BoundHex.States.Disabled);
    }

    [Fact]
    public void Leaving_the_level_ends_it_without_a_charge()
    {
        _newcomer.ActUntil(() => _level.Player.Pending != null);

        _level.Manager.ExitToMainMenu("");
        _newcomer.Await(GameStates.MainMenu);

        // No charge is paid and the step is not marked as known, although its tile was already
        // pending.
        _newcomer.ShouldBeFree();
        (Charges, _newcomer.Knows<ChameleonFirstTutorialStep>()).ShouldBe((0, false));
    }
}
