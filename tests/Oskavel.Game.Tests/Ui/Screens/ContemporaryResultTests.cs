/*
 * Plays levels to their end in a running game and checks what the contemporary result screen then
 * shows and pays. Most tests go through `WinAndCollect`, which sets the progress, starts the
 * level, marks it won and takes the reward. After that the screen may stand in the `Unlocks`
 * state, where cards wait for "Continue", and `PassCards` taps them away until the state changes.
 * The checks read label texts below named nodes, the screen state and the saved coins, so the
 * waits between the steps matter as much as the taps.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.UniqueTiles.Views;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals.Views;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Screens.Results;
using static Oskavel.Game.Ui.Screens.Results.LevelResultScreenBase;

namespace Oskavel.Game.Tests.Ui.Screens;

/// <summary>The result screen with the shipped settings, without lessons.</summary>
public sealed class ContemporaryResultTests() : FirstLevelFixture(new StartConditions
{
    AsShipped = true,
    Settings = """ "game_feature_tutorial_enabled": 0 """,
})
{
    // Levels count from zero, while the screen counts from one: after a win at 4 the preview says
    // "Level 6".
    private const int LevelWithTwoNewCovers = 6, LastLevelOfFirstBiome = 4;

    private LevelResultScreenContemporary Screen => World.Require<LevelResultScreenContemporary>();

    private UnlockUniqueTileRenderRoom Room => World.Require<UnlockUniqueTileRenderRoom>();

    // The names on the unlock images of the result screen, in tree order. The tests compare them
    // only once the cards are passed.
    private string[] Opened => [.. Screen.Object.GetAllInChildren<UnlockImage>().Select(item => item.NameText.Text)];

    [Fact]
    public void New_covers_share_a_card_that_cannot_be_skipped_by_a_hasty_tap()
    {
        WinAndCollect(LevelWithTwoNewCovers);
        // `Collect` has already played 0.8 seconds since the reward was taken, and the card still
        // offers no way on.
        IsSeen("Continue").ShouldBeFalse();
        Game.StepUntil(() => IsSeen("Continue"), seconds: 0.1f);
        Game.Step();
        (Room.HexCoverData!.Biome, Room.HexCoverData.CoverCount(CoverTypes.Town), Room.HexCoverData.CoverCount(CoverTypes.Sand))
            .ShouldBe((BiomeTypes.WildWest, 3, 3));
        Room.Camera.Enabled.ShouldBeTrue();
        TextsOn("Unlocks").ShouldContain("New landscape");
        // Ten frames with three taps in each make 30 taps. They must end the single card and do no
        // harm beyond it, so the screen has to rest in `Win`.
        Hammer("Continue", frames: 10);

        Screen.State.ShouldBe(States.Win);
        Room.Camera.Enabled.ShouldBeFalse();
        // Two covers came on one card, yet the preview marks them one by one.
        TextsOn("NextLevelPreview").Count(text => text == "New").ShouldBe(2);
    }

    [Fact]
    public void The_first_card_is_there_in_the_frame_that_takes_the_reward()
    {
        // `WinAndCollect` would play 0.8 seconds after the tap and hide a late card, so the steps
        // are written out and the texts are read straight after the tap.
        Session.SetComplete(isWin: true);
        AwaitResults();
        Game.Tap("Take it");
        TextsOn("Unlocks").ShouldContain("New landscape");
    }

    [Fact]
    public void Leaving_during_the_cards_ends_them()
    {
        WinAndCollect(LevelWithTwoNewCovers);
        // The card is still open here, because nothing has tapped "Continue". Five seconds later
        // the room's camera must be off.
        Manager.ExitToMainMenu("");
        Game.Play(5);
        Room.Camera.Enabled.ShouldBeFalse();

        // A sequence that had outlived the exit would show here, as the next level has to reach
        // `Win` without any card being passed.
        WinAndCollect(LevelWithTwoNewCovers + 1);
        Screen.State.ShouldBe(States.Win);
    }

    [Fact]
    public void A_new_sequence_cancels_the_old_one()
    {
        WinAndCollect(0);
        var unlocks = World.Require<LevelResultUnlocksUI>();
        // The sequence is started by hand and its task is kept, not awaited, since it goes on only
        // while the game is stepped.
        Task biome = unlocks.StartUnlockSequence([new BiomeUnlock(BiomeTypes.WildWest)]);
        Game.Play(0.9f);
        // At 0.9 seconds the exact list has no "Continue" yet.
        TextsOn("Unlocks").ShouldBe(["New country", "Wild West"]);

        // Starting again while the first card is open must cancel the first task, while the new
        // one stays unfinished until its card is passed.
        Task perk = unlocks.StartUnlockSequence([new PerkUnlock(default)]);
        Game.Play(1);
        TextsOn("Unlocks").ShouldContain("Full pockets");
        (biome.IsCanceled, perk.IsCompleted, Screen.State).ShouldBe((true, false, States.Unlocks));
        // With nothing to show the task is complete on return, without a single frame being
        // played.
        unlocks.StartUnlockSequence([]).IsCompletedSuccessfully.ShouldBeTrue();
    }

    // The last arguments are the expected images in order, none for level 1. For level 3 the
    // preview must read "Up next: Level 5" and "Green Country", with "Hard level" as the only
    // image.
    [Theory]
    [InlineData(1, "Green Country")]
    [InlineData(3, "Green Country", "Hard level")]
    [InlineData(LastLevelOfFirstBiome, "Wild West", "Wild West")]
    public void A_win_shows_what_it_has_opened_and_the_next_level(int level, string nextCountry, params string[] opened)
    {
        // The lists are compared exactly, so the local unlocks are emptied before the win, or they
        // could add names of their own.
        World.Require<UnlocksManager>().Config.LocalUnlocks.Clear();
        WinAndCollect(level);
        PassCards();
        Opened.ShouldBe(opened);
        TextsOn("NextLevelPreview").Take(2).ShouldBe([$"Up next: Level {level + 2}", nextCountry]);
    }

    [Fact]
    public void A_level_that_was_won_before_pays_and_opens_nothing()
    {
        // Winning the level at index p - 1 brings the progress to p, the value at which the
        // endless mode opens.
        int level = World.Require<UnlocksManager>().GetProgressToUnlock("EndlessMode") - 1;
        WinAndCollect(level);
        PassCards();
        Opened.ShouldContain("Endless lands");
        // Lets the payout settle before the coins are noted, since the last check wants exactly
        // the same number.
        Game.Play(3);
        int coins = GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value;

        // `Start` is used without setting the progress back, so the level counts as one already
        // won. It is then ended by placing a tile and tapping "End level", and `Win` must come
        // without a reward to take.
        Start(LevelTypes.Main, level);
        new Player(Game).PlaceWell();
        Game.Play(3);
        Game.Tap("End level");
        AwaitResults();
        Screen.State.ShouldBe(States.Win);
        Opened.ShouldBeEmpty();
        GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value.ShouldBe(coins);
    }

    [Fact]
    public void The_results_count_the_stars_that_were_still_flying_when_the_level_was_won()
    {
        WinAndCollect(0);
        PassCards();
        Start(LevelTypes.Main, 1);
        int enough = Session.ScoreToWin;
        // These three stars are sent from a place in the world, and the next line wins the level
        // in the same frame, before they can arrive. If 30 are needed, both the session and the
        // label must say 33.
        Manager.AddScoreInWorldPos(Vector3.Zero, 3);
        Manager.AddScore(enough);
        Collect();
        PassCards();

        Session.GetResourceCount(SessionResourceTypes.Stars).ShouldBe(enough + 3);
        TextsOn("Stars").ShouldBe([$"{enough + 3}"]);
    }

    [Fact]
    public void What_the_settings_switch_off_is_not_announced()
    {
        // Has to be set before the win, which decides what is announced. The same level otherwise
        // opens "Endless lands" as well.
        QuendleExt.GetQuendleGameConfig().game_endless_mode = 0;
        WinAndCollect(World.Require<UnlocksManager>().GetProgressToUnlock("EndlessMode") - 1);
        PassCards();
        Opened.ShouldBe(["Keep building"]);
    }

    [Fact]
    public void A_new_biome_is_presented_on_the_map_also_after_building_on()
    {
        // Makes building on after the win available, whatever the progress is.
        GameModel.SetUnlock("LevelEndEndless", UnlockState.Unlocked, "test");
        QuendleExt.GetQuendleGameConfig().game_levels_continue_from_progress = 0;
        WinAndCollect(LastLevelOfFirstBiome);
        // `Single` throws unless exactly one button of the screen has this name, and the tap goes
        // to that button's node.
        Game.Tap(Screen.Object.GetAllInChildren<Button>().Single(button => button.Object.Name == "Keep building").Node);
        Game.Play(3);
        Game.Tap("End level");
        AwaitResults();
        Game.Tap("To the map");
        // The popup comes some time after the return to the map, so the game is stepped until it
        // is in the list of open popups.
        Game.StepUntil(() => Open.Contains(nameof(BiomeUnlockPopup)), seconds: 0.1f);
        TextsOn(nameof(BiomeUnlockPopup)).ShouldBe(["A new country!", "Wild West", "Meadows", "Fields", "Towns", "Dunes", "Mountains", "Lakes", "OK"], ignoreOrder: true);
    }

    [Fact]
    public void A_new_landscape_is_shown_with_its_country_and_a_creature_with_its_home()
    {
        WinAndCollect(0);
        var unlocks = World.Require<LevelResultUnlocksUI>();
        // The covers are named in the order given, so Mountain and Sand become "Mountains and
        // Dunes". At 1.1 seconds "Continue" is there too.
        unlocks.StartUnlockSequence([new CoverTypeUnlock([CoverTypes.Mountain, CoverTypes.Sand], BiomeTypes.WildWest)]);
        Game.Play(1.1f);
        TextsOn("Unlocks").ShouldBe(["New landscape", "Wild West", "Mountains and Dunes", "Continue"], ignoreOrder: true);

        LifeConfig koi = CreatureTable.Of(BiomeTypes.Japan).Single(row => row.Key == "creature_koi").ToLifeConfig();
        // Takes the place of the landscape card, which was never passed.
        unlocks.StartUnlockSequence([new LifeUnlock(BiomeTypes.Japan, koi)]);
        Game.Play(1);
        TextsOn("Unlocks").ShouldContain(text => text.StartsWith("At home in Lakes."));
    }

    // Only running out of moves is explained to the player; the default reason leaves the text
    // out.
    [Theory]
    [InlineData(Session.LoseReason.Default, false)]
    [InlineData(Session.LoseReason.NotEnoughMoves, true)]
    public void A_loss_shows_the_goals_in_place_of_the_score_and_says_when_room_ran_out(Session.LoseReason reason, bool saysWhy)
    {
        Manager.TryLoseGame(Session, reason);
        AwaitResults();
        Screen.Object.GetAllInChildren<GoalTargetItem>().ShouldHaveSingleItem();
        TextsOn("Lose").ShouldNotContain("<sprite index=0> 0/30");
        TextsOn("Lose").Contains(Localization.LocalizeCode("level_failed_no_space")).ShouldBe(saysWhy);
    }

    [Fact]
    public void The_stars_of_a_lost_level_count_for_the_best_score()
    {
        // Sets the stars directly, short of a win. The fallback of 0 in the last line makes the
        // test fail if no best score was stored.
        Session.SetResource(SessionResourceTypes.Stars, 13);
        Manager.TryLoseGame(Session, Session.LoseReason.Default);
        AwaitResults();
        GameModel.GetIntParam(GameKeys.BestScore, 0).Value.ShouldBe(13);
    }

    [Fact]
    public void A_bonus_level_pays_the_coins_that_were_collected_in_it()
    {
        // Puts a bonus node into the first chunk before the level is started, so the test does not
        // depend on the levels that come with the configuration.
        World.Require<LevelsManager>().Config.ChunkQueue[0].LevelNodes.Add(new() { NodeId = "Bonus", ParentNodeId = "0", LevelType = LevelTypes.Bonus });
        Start(LevelTypes.Bonus, 0);
        Session.SetResource(SessionResourceTypes.Soft, 77);
        Session.SetComplete(isWin: true);
        AwaitResults();
        TextsOn("Reward").Take(2).ShouldBe(["Coins collected", "+77"]);
        Game.Tap("Take it");
        Game.Play(4);
        Screen.State.ShouldBe(States.Win);
        // The wallet holds exactly the 77 collected coins, so they are paid once and nothing is
        // added to them.
        GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value.ShouldBe(77);
    }

    private string[] TextsOn(string name) => [.. Game.Find(name).GetAllInChildren<Label>().Select(label => label.Text)];

    private void Start(LevelTypes type, int level) => new Player(Game).StartLevel(type, level, seconds: 0.1f);

    // Setting the progress to the level first makes this its first win, which is what brings a
    // reward and unlocks. To replay a won level, call `Start` instead. The level is marked
    // complete without being played.
    private void WinAndCollect(int level)
    {
        GameModel.SetIntParam(GameKeys.Progress, level);
        Start(LevelTypes.Main, level);
        Session.SetComplete(isWin: true);
        Collect();
    }

    // Needs a reward to take: a replayed level has none, and there only `AwaitResults` is called.
    private void Collect()
    {
        AwaitResults();
        Game.Tap("Take it");
        Game.Play(2 * Moment);
    }

    // The screen becomes active before it has finished appearing, so another 0.8 seconds are
    // played before anything is read or tapped.
    private void AwaitResults()
    {
        Game.StepUntil(() => Screen.IsActive, seconds: 0.1f);
        Game.Play(2 * Moment);
    }

    // Three seconds are enough for "Continue" to appear on a card. The limit of ten rounds keeps a
    // card that never closes from hanging the test.
    private void PassCards() => TestGame.RepeatUntil(() => Screen.State != States.Unlocks, () =>
    {
        Game.Play(3);
        Game.Tap("Continue");
    }, limit: 10);
}
