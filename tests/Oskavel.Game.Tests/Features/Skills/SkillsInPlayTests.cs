/*
 * Uses the skills in the middle of play and checks when a charge is paid, where the tile is and
 * how many tiles the session counts. Many tests act while a tile is still flying: they press
 * without letting time pass, look at the state, then play on until the tile has landed. Others cut
 * a skill short by leaving, pausing, ending the level or switching the feature off. A skill starts
 * a level with one charge here, so the expected numbers are that one, plus what a test adds, minus
 * what was used.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Chameleons;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.Skills.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Tests.Features.Skills;

public sealed class SkillsInPlayTests : SkillsFixture
{
    [Theory]
    [InlineData(UISetTypes.Classic, true)]
    [InlineData(UISetTypes.Contemporary, false)]
    public void The_hint_puts_the_tile_on_the_best_slot_and_an_advertisement_recharges_it(UISetTypes skin, bool confirms)
    {
        Start(skin: skin);
        Place(4);
        GameModel.SetBoolParam(GameKeys.TileConfirmationEnabled, confirms);
        // Asked of the board before the press, as the answer to compare with where the hint puts
        // the tile.
        Board.GetBestBoundHexPositionForTile(Hand.GetCurrentTile(), out HexCoord best, out int score, out int rotation);
        score.ShouldBeGreaterThan(0);
        var hint = (HintSkill)Skills.GetSkill(SkillTypes.Hint)!;

        Press(SkillTypes.Hint);
        (Board.GetGameHex(best)!.SextantRotation.Value, hint.IsHintShown.Value, Charges(SkillTypes.Hint)).ShouldBe((rotation, confirms, 0));
        // With confirmation the tile is still pending and the hint still shown; without it the
        // tile is already placed. The charge is gone in both cases.
        if (confirms)
            Player.Confirm();
        // No charge is left, so this must do nothing: four placed tiles and the one from the hint
        // make 5.
        hint.Activate();
        (hint.IsHintShown.Value, Board.GameHexes.Count).ShouldBe((false, 5));

        Press(SkillTypes.Hint);
        // Time for the advertisement to run. It gives one charge but does not use it, so the board
        // keeps its 5 tiles, and the stored booster stays at 0.
        Play(5);
        (Charges(SkillTypes.Hint), Stored(GameResourceTypes.HintBooster), Board.GameHexes.Count).ShouldBe((1, 0, 5));
    }

    [Fact]
    public void A_hint_takes_a_pending_tile_back_and_is_paid_once_for_a_tile()
    {
        Start();
        Place(2);
        Skills.AddCharges(GameResourceTypes.HintBooster, 2, source: 5);
        // Leaves the tile pending and not turned, so the hint has to take it back before it can
        // place it properly.
        Player.PutBest(isTurned: false);
        Skills.GetSkill(SkillTypes.Hint)!.Activate();
        HexCoord best = Player.Pending!.GridPos;
        Player.Cancel();
        // The second hint for the same tile is free: 1 + 2 charges minus one payment leaves 2.
        Press(SkillTypes.Hint);
        (Player.Pending?.GridPos, Charges(SkillTypes.Hint)).ShouldBe((best, 2));
    }

    [Theory]
    [InlineData(SkillTypes.Chameleon)]
    [InlineData(SkillTypes.Stash)]
    public void A_hint_waits_for_the_tile_that_flies_to_the_front_of_the_hand(SkillTypes source)
    {
        Start();
        Place(2);
        // The stash can send a tile only if it holds one, so it is filled and left to settle
        // first.
        if (source == SkillTypes.Stash)
        {
            Press(SkillTypes.Stash);
            Play(2);
        }

        HexCoverData next = Hand.GetCurrentTile()!;
        Press(source);
        // Pressed while the tile flies: nothing is placed or paid yet. The hint remembers the
        // press and acts by itself after landing, on the new tile and not on the one seen before.
        Press(SkillTypes.Hint);
        (Player.Pending, Charges(SkillTypes.Hint)).ShouldBe((null, 1));

        Play(2);
        Hand.GetCurrentTile().ShouldNotBe(next);
        (Player.Pending != null, ((HintSkill)Skills.GetSkill(SkillTypes.Hint)!).IsHintShown.Value, Charges(SkillTypes.Hint)).ShouldBe((true, true, 0));
    }

    [Theory]
    [InlineData(SkillTypes.Hint, SkillTypes.Eraser, false)]
    [InlineData(SkillTypes.Eraser, SkillTypes.Hint, true)]
    public void While_a_tile_flies_the_hint_or_the_eraser_is_used_whichever_was_pressed_last(SkillTypes first, SkillTypes last, bool isHintUsed)
    {
        Start();
        Place(2);
        Press(SkillTypes.Chameleon);
        Press(first);
        Press(last);
        // Holds for both orders: a hint pressed last has to wait for the flying tile, and the
        // eraser stays chosen until then.
        Manager.CreateMode.Value.ShouldBe(CreateModes.Removing);
        Play(2);
        (Player.Pending != null, Charges(SkillTypes.Hint)).ShouldBe((isHintUsed, isHintUsed ? 0 : 1));
    }

    [Fact]
    public void The_hint_does_not_turn_a_frozen_tile()
    {
        Start();
        Place(4);
        // With the first charge this makes 6, one for each round of the loop.
        Skills.AddCharges(GameResourceTypes.HintBooster, 5, source: 5);
        for (int i = 0; i < 6; i++)
        {
            HexCoverData tile = Hand.GetCurrentTile()!;
            // The hint may choose the slot but has to keep the rotation that the tile had in the
            // hand.
            tile.HexState = HexStates.RotationDisable;
            int rotation = tile.SextantRotation;
            Press(SkillTypes.Hint);
            Board.CurrentGameHex.Value!.SextantRotation.Value.ShouldBe(rotation);
            Manager.ApplyGameHexManipulation();
            Play(1);
        }
    }

    [Fact]
    public void No_skill_is_spent_while_the_level_ends()
    {
        Start();
        Place(3);
        Player.Session.SetComplete(isWin: true);
        // The level has left the Game state, so activating a skill must no longer have an effect.
        Game.StepUntil(() => Manager.GameState.Value != GameStates.Game, seconds: 0.1f);
        foreach (SkillTypes type in Enum.GetValues<SkillTypes>())
        {
            Skills.GetSkill(type)!.Activate();
            // Time for a delayed effect to show, should there be one.
            Play(0.5f);
            Charges(type).ShouldBe(1, $"{type}");
        }

        (Board.GameHexes.Count, Board.CurrentGameHex.Value).ShouldBe((3, null));
    }

    [Fact]
    public void The_eraser_is_paid_only_when_a_tile_is_gone()
    {
        Start();
        Place(3);
        HexCoord place = Board.StartGridPosition;
        ChooseToErase(place);
        (World.Require<EraseIndicator>().IsShown, World.Require<OnScreenTextDisplayManager>().VisualRoot.IsActive).ShouldBe((true, true));
        // Leaving in the middle of the choice erases nothing, and the charge is still there on
        // return.
        LeaveAndContinue();
        (Board.GameHexes.Count, Charges(SkillTypes.Eraser)).ShouldBe((3, 1));

        ChooseToErase(place);
        Player.Cancel();
        (Board.GameHexes.Count, Charges(SkillTypes.Eraser)).ShouldBe((3, 1));

        Press(SkillTypes.Eraser);
        Press(SkillTypes.Eraser);
        (Manager.CreateMode.Value, Board.Mode.Value).ShouldBe((CreateModes.None, GridModes.Creating), "Another press ends the choice");

        ChooseToErase(place);
        Player.Confirm();
        (Board.IsGameHexExists(place), Charges(SkillTypes.Eraser)).ShouldBe((false, 0));
        // Play goes on after the erasing, and both the indicator and the text must be gone by
        // then.
        Place();
        (World.Require<EraseIndicator>().IsShown, World.Require<OnScreenTextDisplayManager>().VisualRoot.IsActive).ShouldBe((false, false));
    }

    [Fact]
    public void The_stash_holds_one_tile_and_is_paid_when_it_gives_it_back()
    {
        Start();
        (HexCoverData tile, int tiles) = (Hand.GetCurrentTile()!, Tiles);
        // Takes away the charge, so the two presses have to cope with an empty stash. They must
        // not store a second tile or send the first one back.
        Stash.SpendSkill();
        Press(SkillTypes.Stash);
        Press(SkillTypes.Stash);
        Play(1);
        (Stash.StashHex.Value, Tiles, Charges(SkillTypes.Stash)).ShouldBe((tile, tiles - 1, 1));

        Press(SkillTypes.Stash);
        Press(SkillTypes.Stash);
        // Added while the tile is flying back. The return costs one and this gives one, so 1
        // remains; the second press must not be charged.
        Skills.AddCharges(GameResourceTypes.StashBooster, 1, source: 5);
        Play(1);
        (Hand.GetCurrentTile(), Tiles, Charges(SkillTypes.Stash), Stash.State.Value).ShouldBe((tile, tiles, 1, StashStates.Ready));
    }

    [Fact]
    public void A_stashed_tile_saves_the_level_from_being_lost_and_the_last_tile_stays_in_the_hand()
    {
        Start();
        HexCoverData tile = Hand.GetCurrentTile()!;
        Press(SkillTypes.Stash);
        // The stash keeps the one tile while the session is left with a single other one.
        Player.Session.SetResource(SessionResourceTypes.Tiles, 1);
        // Placing the last tile would lose the level, but the stashed one returns by itself and
        // the count is 1 again.
        Place();
        (Manager.IsReviveInProcess, Hand.GetCurrentTile(), Tiles).ShouldBe((false, tile, 1));

        Stash.FullSkillRecharge();
        Play(1);
        // The hand's last tile may not be stashed, as nothing would be left to place. The charge
        // stays too.
        Press(SkillTypes.Stash);
        (Stash.HasTile, Charges(SkillTypes.Stash)).ShouldBe((false, 1));
    }

    /// <summary>
    /// The numbers are the change in tiles and the charges left. A stashed tile is not counted and
    /// not yet paid. A returning one is counted and paid as if it had landed, and so is a
    /// Chameleon, which adds a tile.
    /// </summary>
    [Theory]
    [InlineData("stashed", -1, 1)]
    [InlineData("returning", 0, 0)]
    [InlineData("chameleon", 1, 0)]
    public void A_level_that_is_killed_in_the_middle_of_a_skill_has_its_tile_once(string moment, int moreTiles, int charges)
    {
        SkillTypes type = moment == "chameleon" ? SkillTypes.Chameleon : SkillTypes.Stash;
        Start();
        Place();
        int tiles = Tiles;
        Press(type);
        if (moment == "returning")
        {
            Play(1);
            // Starts the return, which the pause below then interrupts in flight.
            Press(type);
        }

        // The save is read back during the pause, at the moment when a killed game would have left
        // it.
        Game.Runtime.Events.Pause(true);
        SessionData saved = World.Require<SaveManager>().LoadLastGame(out _)!;
        Game.Runtime.Events.Pause(false);
        saved.Tiles.ShouldBe(tiles + moreTiles);
        (saved.SkillsData!.Skills!.OfType<StashSaveData>().Single().CoverData != null).ShouldBe(moment == "stashed");

        LeaveAndContinue();
        (Tiles, Charges(type), Stash.HasTile).ShouldBe((tiles + moreTiles, charges, moment == "stashed"));
        // The tile was already counted in the save, so a flight left over would bring it a second
        // time.
        Manager.TilesFlyingToHead.ShouldBeEmpty();
    }

    [Fact]
    public void The_chameleon_pressed_twice_brings_one_tile()
    {
        Start();
        // Two charges, so the second press could be paid for. It still has to be ignored while the
        // first tile flies, which leaves 1.
        Skills.AddCharges(GameResourceTypes.ChameleonBooster, 1, source: 5);
        int tiles = Tiles;
        Press(SkillTypes.Chameleon);
        Press(SkillTypes.Chameleon);
        Play(3);
        (ChameleonManager.HasChameleon(Hand.GetCurrentTile()), Tiles, Charges(SkillTypes.Chameleon)).ShouldBe((true, tiles + 1, 1));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(1)]
    public void A_chameleon_that_flies_while_the_last_tiles_are_placed_is_the_last_in_the_hand(int tiles)
    {
        Start();
        // The two extra tiles are placed at once, which leaves the number under test.
        Player.Session.SetResource(SessionResourceTypes.Tiles, tiles + 2);
        Place(2);
        Press(SkillTypes.Chameleon);
        // The Chameleon adds one and this placing takes one, so the count stays the same. With 1
        // tile the hand is empty while the Chameleon flies, and the level must not count as lost.
        Player.PutBest();
        Player.Confirm();
        Play(3);
        (Hand.Tiles.Count, Tiles, ChameleonManager.HasChameleon(Hand.GetCurrentTile())).ShouldBe((tiles, tiles, true));

        // Now nothing is on its way, so running out of tiles does lead to the revive.
        Place(tiles);
        (Hand.Tiles.Count, Manager.IsReviveInProcess).ShouldBe((0, true));
    }

    [Fact]
    public void Switching_off_returns_the_stashed_tile_and_ends_erasing()
    {
        Start();
        (HexCoverData tile, int tiles) = (Hand.GetCurrentTile()!, Tiles);
        Press(SkillTypes.Stash);
        Press(SkillTypes.Eraser);
        // Comes while the tile is on its way to the stash and the eraser is waiting for a choice.
        // The tile returns to the hand uncharged for, and switching on again does not bring the
        // skills back into the running level.
        Skills.SetEnable(false, devLockState: false);
        Skills.SetEnable(true, devLockState: false);
        Play(1);
        (Hand.GetCurrentTile(), Tiles, Manager.CreateMode.Value, Skills.Skills.Count).ShouldBe((tile, tiles, CreateModes.None, 0));
    }
}
