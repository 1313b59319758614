/*
 * Tests the autoplay bot in whole levels, stepping the game in frames of fixed length. Tests
 * create a bot with settings, before or during a level, and let time pass until a turn, a state or
 * the bot's stop is reached. A bot without a range plays a single level, while one with a range
 * starts its levels itself and leaves a report. Several tests end by starting another level and
 * checking that its turn stays 0, which shows that no loop of the bot is left running.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features.Regions;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Offers;
using R3;

namespace Oskavel.Game.Tests.DevTools.Tools.Autoplay;

public sealed class AutoPlayTests : BotFixture
{
    private PopupManager Popups => World.Require<PopupManager>();
    private TilesHand Hand => World.Require<TilesHand>();

    [Fact]
    public void A_bot_from_the_main_menu_plays_the_next_level_once_at_a_time_and_then_stops()
    {
        AutoPlay bot = CreateBot();
        StartNextLevel();
        Play(1);
        StartNextLevel(); // The level that is left must not leave its loop behind.

        // These are 29 frames. A loop surviving from the first level would place tiles here too
        // and push the turn beyond 6.
        Play(2.9f);
        Session.Turn.Value.ShouldBe(6);
        (Manager.SilentResourcesCollect, Game.Runtime.Screen.StaysAwake).ShouldBe((true, true));

        Game.StepUntil(() => bot.IsStopped, Frame);
        Session.IsComplete.Value.ShouldBeTrue();
        (Manager.SilentResourcesCollect, Game.Runtime.Screen.StaysAwake).ShouldBe((false, false));
        StartNextLevel();
        Play(2);
        // The stopped bot leaves the new level alone, and without a range it opens no report.
        Session.Turn.Value.ShouldBe(0);
        ShownReport.ShouldBeNull();
    }

    [Fact]
    public void A_range_pays_its_levels_and_reports_their_tiles_and_errors()
    {
        AutoPlay bot = CreateBot(Range(2, 3));
        // A tile must be down before the error is logged, so that it falls within level 2 and
        // lands in the first report.
        Game.StepUntil(() => Manager.GetSessionTurnCount() > 0, Frame);
        Log.Warning("Only a warning");
        Log.Error("A fault in a level");
        Game.ExpectErrors("A fault in a level");
        Game.StepUntil(() => Session.IsComplete.Value, Frame);
        // Read before the next level starts, since Session then refers to another session.
        int turns = Session.Turn.Value;
        Game.StepUntil(() => bot.IsStopped, Frame);

        IReadOnlyList<LevelReport> reports = bot.Require<AutoPlayReporter>().Reports;
        reports.Select(report => report.LevelId).ShouldBe([2, 3]);
        (reports[0].TilesPlaced, reports[0].PlacedSectors.Values.Sum()).ShouldBe((turns, 6 * turns));
        reports[0].ErrorLog.ShouldHaveSingleItem().ShouldStartWith("\nError : A fault in a level\n");
        reports[1].ErrorLog.ShouldBeEmpty();
        // Frames last 0.1 seconds, hence 10 per second.
        reports[1].FpsAverage.ShouldBe(10, tolerance: 0.01);
        World.Require<LevelsManager>().GetRewardReceived(LevelTypes.Main, 2).ShouldBeTrue();
        ShownReport!.ShouldContain("Level#\n2\n3");

        Game.Step(2);
        ScrollView tables = World.Require<AutoPlayReportWindow>().Object.RequireInChildren<ScrollView>();
        Game.Tap(TestGame.PointOn(Game.FindNode("Horizontal bar"), x: 0.99f));
        tables.NormalizedPosition.X.ShouldBe(1, tolerance: 0.001);
        Game.Tap("Copy link to clipboard");
        // The clipboard holds a file address, which is turned into a local path to read the saved
        // report.
        File.ReadAllText(new Uri(Clipboard.Current.Text).LocalPath).ShouldContain("Levels:\t2:3");
        // The warning is kept in the bot's log although it is absent from the error list of the
        // report.
        Game.Runtime.PlayerData.ReadText("bot-log.txt")!.ShouldContain("  Warning\nOnly a warning\n");
        Game.Tap("Close");
        ShownReport.ShouldBeNull();
    }

    [Fact]
    public void A_range_can_be_stopped_at_any_moment_and_the_game_goes_on()
    {
        // Points of a bot's run at which it is stopped, from before its first step to the end of a
        // level. Each one gets a new bot.
        Func<bool>[] moments =
        [
            () => true,
            () => Manager.SilentResourcesCollect,
            () => Manager.GameState.Value == GameStates.LevelStart,
            () => Manager.GetSessionTurnCount() == 2,
            () => Manager.GameState.Value == GameStates.LevelEnd,
        ];
        foreach (Func<bool> moment in moments)
        {
            AutoPlay bot = CreateBot(Range(2, 0));
            Game.StepUntil(moment, Frame);
            // The bot must be gone when this call returns, as no frame runs before the checks.
            bot.StartSafeDestroy();

            bot.Alive().ShouldBeFalse();
            Manager.SilentResourcesCollect.ShouldBeFalse();
            (ShownReport ?? "").ShouldNotContain("NaN");
            StartNextLevel();
            Play(1);
            Session.Turn.Value.ShouldBe(0);
        }

        ShownReport.ShouldNotBeNull();
    }

    [Fact]
    public void An_exception_in_a_range_stops_the_bot_and_it_can_be_destroyed()
    {
        // Throws at the first change of a level's state. Take(1) ends the subscription there, so
        // exactly one exception is expected below.
        World.Require<LevelsManager>().OnLevelStateChangedAsObservable().Take(1).Subscribe(_ => throw new InvalidOperationException("Broken"));
        AutoPlay bot = CreateBot(Range(4, 0));
        Game.StepUntil(() => bot.IsStopped, Frame);

        Game.TakeExceptions().ShouldHaveSingleItem().ShouldContain("Broken");
        Manager.SilentResourcesCollect.ShouldBeFalse();
        // Destroying a bot that has already failed must work as it does for a running one.
        bot.StartSafeDestroy();
        bot.Alive().ShouldBeFalse();
    }

    [Fact]
    public void Revives_never_run_out_and_an_offer_can_be_left_to_a_person()
    {
        StartNextLevel();
        var settings = new AutoPlaySettings { Intelligence = 0 };
        AutoPlay bot = CreateBot(settings);
        for (int revives = 0; revives < 4; revives++)
        {
            RunOutOfTiles();
            Game.StepUntil(() => Session.GetResourceCount(SessionResourceTypes.Tiles) > 0 && !Manager.IsReviveInProcess, Frame);
            Play(0.2f);
            // The revives given to the bot are not counted as continues, so they cannot use up a
            // limit.
            Session.ContinuesCount.ShouldBe(0);
        }

        // The bot reads the settings object while it runs, so the change takes effect without a
        // new bot.
        settings.AutoGetReviveTiles = false;
        RunOutOfTiles();
        // Seven seconds give the bot ample time to answer. The offer must still be open
        // afterwards, and refusing it loses the level.
        Play(7);
        Popups.GetTopContext()!.GetView().ShouldBeOfType<LevelEndAdsPopup>().CloseWithResult(false);
        Game.StepUntil(() => bot.IsStopped, Frame);
        Session.State.Value.ShouldBe(Session.States.Lose);

        // Takes away exactly what is left, which makes the count zero. The check then has to be
        // called, so that the shortage is acted on without a move.
        void RunOutOfTiles()
        {
            Session.ChangeResource(SessionResourceTypes.Tiles, -Session.GetResourceCount(SessionResourceTypes.Tiles));
            Manager.CheckIsItEnoughResourcesToPlay();
        }
    }

    [Fact]
    public void Popups_are_answered_by_the_settings_and_unknown_questions_with_yes()
    {
        StartNextLevel();
        var settings = new AutoPlaySettings { AutoConfirm = false, AutoGetKeys = false };
        CreateBot(settings);

        Ask<ConfirmPopup>().ShouldBeNull();
        Ask<RegionUnlockForAdsPopup>().ShouldBeNull();
        Ask<LevelCompletePopup>().ShouldBeNull();
        // Answered with yes while both settings are off, so neither of them governs this popup.
        Ask<KeysForAdsPopup>().ShouldBe(true);
        settings.AutoConfirm = true;
        settings.AutoGetKeys = true;
        settings.AutoGetLevelReward = 1;
        Ask<ConfirmPopup>().ShouldBe(true);
        Ask<RegionUnlockForAdsPopup>().ShouldBe(true);
        Ask<LevelCompletePopup>().ShouldBe(false);

        // Returns null if the bot leaves it open.
        bool? Ask<TPopup>()
            where TPopup : PopupWithResult<bool>
        {
            Task<bool> answer = Popups.OpenWithResult<TPopup, bool>()!.WaitForResult();
            Play(4.5f);
            // Taken before the popup is closed, because closing completes the task and would hide
            // that the bot left it open.
            bool? result = answer.IsCompleted ? answer.Result : null;
            Popups.CloseLast();
            Game.StepUntil(() => answer.IsCompleted, Frame);
            // Stars are emptied so that a gain from one answer does not carry over to the next
            // question.
            Session.ChangeResource(SessionResourceTypes.Stars, -Session.GetResourceCount(SessionResourceTypes.Stars));
            return result;
        }
    }

    [Fact]
    public void The_best_move_is_any_of_the_highest_score_and_there_is_none_without_an_open_slot()
    {
        StartNextLevel();
        AutoPlay bot = CreateBot();
        Game.StepUntil(() => Session.Turn.Value == 4, Frame);
        HexCoverData tile = Hand.GetCurrentTile()!;
        HexCoord[] slots = [.. Board.BoundHexes.Keys];
        int highest = slots.Max(Score);

        // At full accuracy the choice falls among the slots that share the highest score; at 0 it
        // may be any slot.
        Choices(accuracy: 1).ShouldBe(slots.Where(slot => Score(slot) == highest), ignoreOrder: true);
        Choices(accuracy: 0).ShouldBe(slots, ignoreOrder: true);

        HexCoord asking = slots.MinBy(Score);
        // The worst slot is marked, and the mark must outweigh the score even at full accuracy.
        Board.GetBoundHex(asking)!.SetBoundOverrideState(BoundHex.States.ActivePlus);
        bot.GetBestBoundHexPositionForTile(tile, 1).ShouldBe(new AutoPlay.BotHexPosition(asking, 0));

        // With each slot disabled there is no move, and the bot answers null at either accuracy.
        foreach (HexCoord slot in slots)
            Board.GetBoundHex(slot)!.SetBoundOverrideState(BoundHex.States.Disabled);
        bot.GetBestBoundHexPositionForTile(tile, 1).ShouldBeNull();
        bot.GetBestBoundHexPositionForTile(tile, 0).ShouldBeNull();

        // A slot the tile does not fit gets -1, which ranks it below a score of zero.
        int Score(HexCoord slot) => Board.TryOn(tile, slot, null, out _, out int score) ? score : -1;

        // Repeated draws reveal the whole set of choices. With 20 equally likely slots, 300 draws
        // miss a given one with a chance of 0.95^300, about 2 in ten million.
        IEnumerable<HexCoord> Choices(float accuracy) =>
            Enumerable.Range(0, 300).Select(_ => bot.GetBestBoundHexPositionForTile(tile, accuracy)!.Value.HexCoord).Distinct();
    }

    [Fact]
    public void A_super_part_tile_that_fits_nowhere_on_a_small_board_is_taken_back_and_tried_again()
    {
        StartNextLevel();
        HexCoverData common = Hand.GetCurrentTile()!;
        var tile = new HexCoverData(common.Biome, CoverRarityTypes.SuperPart, common.Shape, common.Elements);
        tile.CreateSuperTile([]);
        // Placed at the head, so it is the tile the bot has to play first.
        Hand.AddTileToHead(tile);
        int takenBack = 0;
        Manager.OnCellPlacementCanceledAsObservable().Subscribe(_ => takenBack++);

        CreateBot();
        // The second cancellation shows that the bot tried again after the first. The turn stays
        // 0, as a tile taken back is no move.
        Game.StepUntil(() => takenBack == 2, Frame);

        Session.Turn.Value.ShouldBe(0);
    }

    [Fact]
    public void The_bot_erases_a_tile_when_asked_to_and_plays_on()
    {
        StartNextLevel();
        CreateBot();
        Game.StepUntil(() => Session.Turn.Value == 3, Frame);

        Manager.SetCreateMode(CreateModes.Removing);
        // The tile is gone before another frame runs. The next placement brings the count to 3
        // while the turn reaches 4, so erasing does not lower the turn.
        Board.GetPlacedTilesCount().ShouldBe(2);

        Game.StepUntil(() => Session.Turn.Value == 4, Frame);
        (Board.GetPlacedTilesCount(), Board.Mode.Value).ShouldBe((3, GridModes.Creating));
    }

    /// <summary>
    /// Both ends are played: Range(2, 3) reports levels 2 and 3. With 0 as the last level the bot
    /// still starts and plays.
    /// </summary>
    private static AutoPlaySettings Range(int first, int last) => new() { StartFromMap = true, StartLevel = first, EndLevel = last };
}
