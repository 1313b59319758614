/*
 * Plays a simulated newcomer through the tutorial lessons and disturbs the play, to check that the
 * lessons come back or get finished. Three theories run once for each kind of interruption: they
 * hand Learn a condition, and Learn interrupts when it meets a new Moment and otherwise lets the
 * newcomer act. Two facts instead kill the game during one lesson and look at that lesson after
 * the resume. The game under test sits in _run and a kill replaces it, so helpers must reach it
 * through that field and not keep an older game, world or newcomer.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles.Pickups;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Updates;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals.Lessons;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Steps;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens;

namespace Oskavel.Game.Tests.Tutorial;

/// <summary>A player goes through the first lessons, and is interrupted once at each of their moments.</summary>
public sealed class InterruptedLessonsTests : IDisposable
{
    private KillableGame _run = null!;

    public enum Interruption
    {
        Pause,
        Exit,
        Restart,
        Loss,
        Resize,
        Kill,
        HastyClicks,
    }

    public static TheoryData<Interruption> Interruptions => new(Enum.GetValues<Interruption>());

    private Newcomer Newcomer => new(_run.Game);

    /// <summary>Changes with each message, page and appearance of the finger. Null between lessons.</summary>
    private string? Moment => Newcomer.Book is { } book ? $"page {book.CurrentPage.Value}"
        : Newcomer.Step is { } step ? $"{step.StepName} {Newcomer.Words?[..12]} {step.CurrentFinger?.VisualRoot.IsActive == true}"
        : null;

    /// <summary>
    /// Asks the tutorial's record of completed steps, so a lesson counts here even if it was
    /// completed without being shown.
    /// </summary>
    private bool KnowsAll =>
        Newcomer.Knows<ClickOnWorldPosTutorialStep>() && Newcomer.Knows<ConfirmTilePlacementTutorialStep>()
        && Newcomer.Knows<RotateHexTutorialStep>() && Newcomer.Knows<ShowTilesTutorialStep>()
        && Newcomer.Knows<GetFirstRewardTutorialStep>() && Newcomer.Knows<SaveInfoTutorialStep>()
        && Newcomer.Knows<ZoomTutorialStep>() && Newcomer.Knows<StartNextLevelTutorialStep>();

    public void Dispose() => _run.Dispose();

    [Theory]
    [MemberData(nameof(Interruptions))]
    public void Every_lesson_comes_again_or_is_done_and_nothing_stays_switched_off(Interruption interruption)
    {
        _run = new KillableGame(static _ => SwitchOn());

        Learn(interruption, until: () => KnowsAll).Count.ShouldBeGreaterThan(5);
    }

    /// <summary>The release before had no lessons. This player has an endless land, and the next level has a goal of matches.</summary>
    [Theory]
    [MemberData(nameof(Interruptions))]
    public void Who_updates_after_twenty_levels_can_finish_every_lesson_that_comes(Interruption interruption)
    {
        _run = KillableGame.InEndlessLand();
        _run.Play(_run.Place);
        _run.Manager.ExitToMainMenu("");
        Newcomer.Await(GameStates.MainMenu);
        _run.World.Require<LevelsManager>().UnlockLevelsUpTo(20);
        GameModel.SetIntParam(GameKeys.Progress, 20);
        SwitchOn(""" "game_ui_set_type": 1, "game_feature_goals_enabled": 1 """);
        // The older stored version makes the next start count as an update, which the wait for
        // WhatsNewPopup below relies on.
        _run.Store.SetText("CurrentVersion", "1.26.0");

        // It comes near the end of a long level, which each interruption would make this player begin again.
        _run.Store.SetInt(TutorialController.GetStepKeyName(nameof(CollectPickUpTutorialStep)), 1);
        _run.Game.Step();
        Interrupt(Interruption.Kill);
        _run.Game.StepUntil(() => _run.World.Find<WhatsNewPopup>() != null);

        HashSet<string> moments = Learn(
            interruption, until: () => KnowsAll && Newcomer.Knows<LocationsButtonTutorialStep>() && Newcomer.Knows<MatchingCoverTypeGoalTutorialStep>());

        moments.ShouldContain(moment => moment.StartsWith(nameof(LocationsButtonTutorialStep)));
        // KnowsAll includes ClickOnWorldPosTutorialStep, so that lesson has to end up completed
        // without a moment of its own, while the one about locations must really be seen.
        moments.ShouldNotContain(moment => moment.StartsWith(nameof(ClickOnWorldPosTutorialStep)));
    }

    [Theory]
    [MemberData(nameof(Interruptions))]
    public void The_way_on_from_a_won_level_in_which_the_player_stays_is_shown_until_it_is_learnt(Interruption interruption)
    {
        _run = new KillableGame(static store =>
        {
            Newcomer.KnowsAllBut(store, nameof(NextLevelTutorialStep));
            SwitchOn(""" "game_stay_on_level_mode_enabled_from_level": 1 """);
        });

        Learn(interruption, until: () => Newcomer.Knows<NextLevelTutorialStep>()).ShouldNotBeEmpty();
    }

    [Fact]
    public void A_frozen_tile_that_is_in_front_when_a_level_resumes_is_explained()
    {
        _run = new KillableGame(static store =>
        {
            Newcomer.KnowsAllBut(store);
            SwitchOn();
        });
        Newcomer.Await(GameStates.Game);
        // Marks a tile that is not in front yet. Placing the current one brings it forward, and
        // that starts the lesson.
        _run.Hand.GetTile(1)!.HexState = HexStates.RotationDisable;
        _run.Play(_run.Place);
        Newcomer.Step.ShouldBeOfType<RotationDisableTileFocusTutorialStep>();

        // No resume follows: the game is killed while it is paused, and the last check runs on the
        // game that takes its place.
        _run.Game.Runtime.Events.Pause(true);
        Interrupt(Interruption.Kill);
        Newcomer.Await(GameStates.Game);

        Newcomer.Step.ShouldBeOfType<RotationDisableTileFocusTutorialStep>();
    }

    [Fact]
    public void The_goal_that_a_lesson_lights_is_lit_again_when_its_level_resumes()
    {
        _run = new KillableGame(static store =>
        {
            Newcomer.KnowsAllBut(store, nameof(GetFirstRewardTutorialStep));
            SwitchOn(""" "game_feature_goals_enabled": 1 """);
        });
        Newcomer.ActUntil(() => Newcomer.Words != null);
        Vector2 lit = Newcomer.Step!.GetBlackout().Light!.Value.Center;

        _run.Game.Runtime.Events.Pause(true);
        Interrupt(Interruption.Kill);
        Newcomer.Await(GameStates.Game);

        // Looks for the old centre within the new light instead of comparing rectangles, so a
        // small shift passes but a light elsewhere fails.
        Newcomer.Step.ShouldBeOfType<GetFirstRewardTutorialStep>().GetBlackout().Light.ShouldNotBeNull().Contains(lit).ShouldBeTrue();
    }

    /// <summary>Writes the player's remote settings for the next start: the lessons, and whatever else is named.</summary>
    private static void SwitchOn(string settings = "") => File.WriteAllText(
        Runtime.Current.PlayerData.PathOf(GameStart.SettingsFile), $$"""{ "game_settings": { {{Newcomer.LessonsOn}}, {{settings}} } }""");

    /// <returns>The moments that came.</returns>
    private HashSet<string> Learn(Interruption interruption, Func<bool> until)
    {
        HashSet<string> moments = [];
        // The player is passed as a function, because a kill on the way swaps the game and a
        // failure must report on the present one.
        Newcomer.Repeat(() => Newcomer, () =>
        {
            // Add returns false for a moment seen before. If "page 0" comes again after an
            // interruption, the newcomer acts on it, so the play gets on instead of being
            // interrupted there forever.
            if (Moment is { } moment && moments.Add(moment))
                Interrupt(interruption);
            else
                Newcomer.Act();
            // Checked after interruptions as well as after acts: while no lesson runs, nothing may
            // still be switched off.
            if (Newcomer.Step == null)
                Newcomer.ShouldBeFree();
        }, until);
        return moments;
    }

    /// <summary>
    /// An interruption whose condition does not hold does nothing, yet Learn has noted the moment
    /// by then and will not try it again.
    /// </summary>
    private void Interrupt(Interruption interruption)
    {
        TestGame game = _run.Game;
        PopupManager popups = _run.World.Require<PopupManager>();
        switch (interruption)
        {
            case Interruption.Pause when !popups.IsBusy:
                game.Runtime.Events.Pause(true);
                game.Runtime.Events.Pause(false);
                popups.Open<PausePopup>();
                Newcomer.Wait(0.5f);
                game.Tap("Close");
                game.StepUntil(() => !popups.IsBusy);
                break;
            case Interruption.Exit when _run.Manager.GameState.Value != GameStates.MainMenu:
                _run.Manager.ExitToMainMenu("");
                Newcomer.Await(GameStates.MainMenu);
                break;
            case Interruption.Restart:
                Newcomer.Restart();
                break;
            case Interruption.Loss when _run.Manager.GameState.Value == GameStates.Game:
                _run.Manager.TryLoseGame(_run.Session, Session.LoseReason.Default);
                break;
            case Interruption.Resize:
                // Swaps the sides, so 720×1280 would become 1280×720, and the next resize turns it
                // back.
                game.Runtime.Screen.Set(game.Runtime.Screen.Height, game.Runtime.Screen.Width);
                game.Step(2);
                break;
            case Interruption.Kill:
                // The order matters: the directory is taken over while the old game still exists,
                // then that game is disposed of, and the new one starts from what was left.
                DirectoryInfo left = _run.LeaveBehind();
                _run.Dispose();
                _run = KillableGame.After(left);
                if (_run.Manager.Session.Value is { WasComplete: true })
                    _run.Manager.GoToResults(); // The newcomer would build on a resumed win forever.
                break;
            case Interruption.HastyClicks:
                ClickAllOver(game);
                break;
        }
    }

    /// <summary>Down the middle of the screen, where the boxes, the tile and the confirm bar are; several times in each frame.</summary>
    private static void ClickAllOver(TestGame game)
    {
        var size = new Vector2(game.Runtime.Screen.Width, game.Runtime.Screen.Height);
        // Makes 16 rows of three clicks. The remainder gives x as 0.45, 0.5 or 0.55, and the row
        // modulo 8 gives y from 0.1 to 0.8, so the column is covered twice. Click 25 is in row 8,
        // which wraps to 0, and lands at (0.5, 0.1).
        for (int click = 0; click < 48; click++)
        {
            Vector2 point = size * new Vector2(0.45f + 0.05f * (click % 3), 0.1f + 0.1f * (click / 3 % 8));
            game.Press(point);
            game.Release(point);
            // Only each third click is followed by a frame, so three presses and releases reach
            // the game together.
            if (click % 3 == 2)
                game.Step();
        }
    }
}
