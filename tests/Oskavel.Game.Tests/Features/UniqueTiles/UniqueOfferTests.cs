/*
 * Tests how a player comes to own a landmark: the free first one, offers for an advertisement or
 * gems, unlocks by level, gifts, and the strategies that pick an offer. Tests of a single offer
 * call Offer, which opens the popup for the mill and hands back its pending task; they then tap a
 * button, play some time, and read the unlock state and the stored counters. The strategy tests
 * open no popup: they store counters first and ask the strategy directly.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Features.UniqueTiles.Landmarks;
using Oskavel.Game.Features.UniqueTiles.Offers;
using Oskavel.Game.Features.UniqueTiles.Views;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Tests.Features.UniqueTiles;

public sealed class UniqueOfferTests : UniqueTilesFixture
{
    private static int Gems => GameModel.GetGameResourceParam(GameResourceTypes.HardCurrency, 0).Value;

    /// <summary>
    /// A score of 25 brings up the popup. Taking the tile puts it at the head of the hand and adds
    /// one to the tile count, but leaves the counter of offers taken for a reward at 0, since this
    /// one is free.
    /// </summary>
    [Fact]
    public void The_third_level_gives_the_first_landmark_free_and_teaches_it()
    {
        Start("\"game_ui_set_type\": 1");
        var tutorial = World.Require<TutorialController>();
        Player.Manager.AddScore(25);
        Game.StepUntil(() => World.Find<UniqueTilesUnlockPopup>() != null, seconds: 0.1f);
        Game.Play(0.5f);
        int tiles = Player.Session.GetResourceCount(SessionResourceTypes.Tiles);

        Game.Tap("Take it");
        Game.Play(0.5f);

        HexCoverData tile = Player.Hand.GetCurrentTile()!;
        GameModel.GetUnlock(tile.GetCoverUnlockKey()).Value.ShouldBe(UnlockState.Unlocked);
        Player.Session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(tiles + 1);
        (Stored(GameKeys.Unique.UnlockedTilesCounter), Stored(GameKeys.Unique.BoughtUniqueOffersForReward)).ShouldBe((1, 0));
        Uniques.NewContentIsAvailable.Value.ShouldBeTrue();

        // The tutorial is switched on only now, so that no lesson can come between the popup and
        // the checks above. Placing the landmark is what completes the lesson.
        tutorial.SetEnable(true, devLockState: false);
        var lesson = World.Require<UniqueTileTutorialStep>();
        lesson.TryToStartStep();
        lesson.Started.ShouldBeTrue();
        Player.PutBest();
        lesson.Completed.ShouldBeTrue();
    }

    [Fact]
    public void An_offer_that_was_open_when_the_game_was_killed_comes_again()
    {
        DirectoryInfo left;
        using (var first = new KillableGame(static store => store.SetInt(GameKeys.Progress, 2)))
        {
            first.World.Require<UniqueTilesManager>().SetEnable(true, devLockState: true);
            new Player(first.Game).StartLevel(LevelTypes.Main, 2, seconds: 0.25f);
            // The loop places tiles until the run has 25 stars, the same score that opens the
            // popup in the test of the free landmark.
            while (first.Session.GetResourceCount(SessionResourceTypes.Stars) < 25)
                first.Place();
            first.Game.StepUntil(() => first.World.Find<UniqueTilesUnlockPopup>() != null, seconds: 0.1f);
            first.Game.Runtime.Events.Pause(true);
            left = first.LeaveBehind();
        }

        using KillableGame second = KillableGame.After(left);
        // Nothing is placed in the second game, so the popup can only come back from the saved
        // state.
        second.Game.StepUntil(() => second.World.Find<UniqueTilesUnlockPopup>() != null, seconds: 0.1f);
    }

    /// <summary>
    /// Either answer moves exactly one of the two counters. A declined tile stays AvailableForAds,
    /// so it is not lost to the player.
    /// </summary>
    [Theory]
    [InlineData("Decline", false)]
    [InlineData("Watch", true)]
    public void An_offer_for_an_advertisement_moves_its_counters(string button, bool isTaken)
    {
        Task<string> offer = Offer(new() { IsReward = true, CurrencyType = RewardSourceTypes.Ads });

        Game.Tap(button);
        Game.StepUntil(() => offer.IsCompleted, seconds: 0.1f);

        GameModel.GetUnlock(Mill).Value.ShouldBe(isTaken ? UnlockState.Unlocked : UnlockState.AvailableForAds);
        (Stored(GameKeys.Unique.BoughtUniqueOffersForReward), Stored(GameKeys.Unique.DeclinedUniqueOffersForReward)).ShouldBe(isTaken ? (1, 0) : (0, 1));
    }

    [Fact]
    public void An_offer_that_is_closed_during_its_advertisement_gives_nothing()
    {
        Task<string> offer = Offer(new() { IsReward = true, CurrencyType = RewardSourceTypes.Ads });
        var popup = World.Require<UniqueTilesUnlockPopup>();
        Game.Tap("Watch");
        Game.Play(1);

        popup.CloseWithResult(false);
        // Sixty steps of 0.1 give the advertisement six more seconds, so that a reward arriving
        // after the popup has closed would show up in the check below.
        Game.Step(60, 0.1f);

        offer.IsCompleted.ShouldBeTrue();
        GameModel.GetUnlock(Mill).Value.ShouldBe(UnlockState.AvailableForAds);
    }

    /// <summary>
    /// After a win the popup must still be open. After leaving for the menu it must be gone, and
    /// its closing must not count as a decline, so the counter stays 0 in both cases.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_offer_can_still_be_answered_after_a_win_and_is_not_declined_by_leaving_the_level(bool isWon)
    {
        Offer(new() { IsReward = true, CurrencyType = RewardSourceTypes.Ads });
        if (isWon)
            Player.Session.SetComplete(isWin: true);
        else
            Player.Manager.ExitToMainMenu("");
        Game.Play(5);

        (World.Find<UniqueTilesUnlockPopup>() != null, Stored(GameKeys.Unique.DeclinedUniqueOffersForReward)).ShouldBe((isWon, 0));
    }

    [Fact]
    public void Gems_and_tile_change_hands_once_and_in_the_same_frame()
    {
        Offer(new() { IsHardEnable = true, HardPrice = 10, CurrencyType = RewardSourceTypes.HardCurrency });
        GameModel.SetGameResourceParam(GameResourceTypes.HardCurrency, 25);

        // No time is played between the tap and the check, so payment and unlock have to happen
        // together: 25 - 10 = 15. If the second tap paid as well, 5 gems would remain and the
        // counter would be 2.
        Game.Tap("Buy");
        (Gems, GameModel.GetUnlock(Mill).Value).ShouldBe((15, UnlockState.Unlocked));
        Game.Tap("Buy");

        (Gems, Stored(GameKeys.Unique.BoughtUniqueOffersForHard)).ShouldBe((15, 1));
    }

    [Fact]
    public void A_level_unlocks_its_tile_once_even_that_of_another_biome()
    {
        // The last landmark in the table serves as the one from another biome. Its unlock is tied
        // to level 2, the level that Start plays.
        string key = LandmarkTable.All.Last().Key;
        Start($$""" "unique_tiles_unlocks": "[{'UnlockKey': '{{key}}', 'UnlockType': 1, 'UnlockByLevelLevelType': {{(int)LevelTypes.Main}}, 'UnlockByLevelLevel': 2}]" """);

        for (int win = 0; win < 2; win++)
        {
            Player.Session.SetState(Session.States.Win);
            (GameModel.GetUnlock(key).Value, Stored(GameKeys.Unique.UnlockedTilesCounter)).ShouldBe((UnlockState.Unlocked, 1));
            // Going back to Game makes the next Win a new change of state, so the level is won
            // twice while the counter must stay at 1.
            Player.Session.SetState(Session.States.Game);
        }
    }

    [Fact]
    public void The_gift_of_a_landmark_brings_a_new_one_as_long_as_it_is_offered()
    {
        Start(""" "game_feature_bonuses_enabled": 1, "bonus_balance": "[{'BonusType': 'UnlockUnique', 'MaxCount': -1}]" """);
        Player.StartLevel(LevelTypes.Main, 17, seconds: 0.25f);
        Player.Session.GenerationRule.TypesWeights.ShouldContain(weighted => weighted.CoverType == CoverTypes.Water);
        var bonuses = World.Require<BonusManager>();
        Bonus gift = bonuses.Config.GetBonusByType(BonusTypes.UnlockUnique)!;
        // HashSet.Add returns false for a key it already holds, so a repeated gift fails at once
        // instead of keeping the loop going. The loop ends when the bonus can no longer be
        // selected, even though MaxCount is -1.
        HashSet<string?> given = [];
        while (bonuses.CanBeSelected(gift))
        {
            bonuses.Use(gift, withUse: true);
            given.Add(Player.Hand.GetCurrentTile()!.GetCoverUnlockKey()).ShouldBeTrue();
        }

        given.ShouldContain(Mill);
        given.ShouldNotContain(Lighthouse); // It is won in a level.
    }

    [Fact]
    public void The_gallery_lists_the_tiles_and_presents_a_claimed_one()
    {
        Start();
        // The claim stays pending while the popup is open, so it is kept as a task and not
        // awaited; the test itself has to play the frames that let it finish.
        Task claim = Uniques.ShowClaimUniqueTilePopup(Uniques.GetAllUniqueTilesData().Single(tile => tile.UnlockKey == Mill));
        Game.Play(0.5f);
        World.Require<UnlockUniqueTileRenderRoom>().HexCoverData!.GetCoverUnlockKey().ShouldBe(Mill);

        Game.Tap("Take it");

        Game.StepUntil(() => claim.IsCompleted);
    }

    /// <summary>
    /// Strategy 0 asks for what was declined less, and for an advertisement on a tie: 2 against 1
    /// gives gems, 1 against 1 gives Ads. Strategy 1 asks a payer for gems once advertisements
    /// reach their limit of 3, but returns to Ads when prices have reached their limit of 2 as
    /// well. A player who has not paid is asked for Ads even after three declines.
    /// </summary>
    [Theory]
    [InlineData(0, false, 0, 0, RewardSourceTypes.Ads)]
    [InlineData(0, false, 2, 1, RewardSourceTypes.HardCurrency)]
    [InlineData(0, false, 1, 1, RewardSourceTypes.Ads)]
    [InlineData(1, false, 3, 0, RewardSourceTypes.Ads)]
    [InlineData(1, true, 3, 0, RewardSourceTypes.HardCurrency)]
    [InlineData(1, true, 3, 2, RewardSourceTypes.Ads)]
    public void A_strategy_asks_for_what_the_player_has_declined_less(int strategy, bool isPayer, int declinedAds, int declinedPrices, RewardSourceTypes asked)
    {
        Start($"""
            "game_score_manager_unique_choosing_strategy": {strategy}, "game_score_manager_min_level_hard": 0,
            "game_score_manager_max_declines_rewarded": 3, "game_score_manager_max_declines_hard": 2
            """);
        GameModel.SetIntParam(GameKeys.Shop.BoughtTotalCount, isPayer ? 1 : 0);
        GameModel.SetIntParam(GameKeys.Unique.DeclinedUniqueOffersForReward, declinedAds);
        GameModel.SetIntParam(GameKeys.Unique.DeclinedUniqueOffersForHard, declinedPrices);
        IUniqueChoosingStrategy chooser = World.Require<ScoreManager>().GetUniqueTileStrategy();

        UniqueTilesUnlockPopupArgs args = chooser.ChooseUniqueTilePopupArgs(chooser.ChooseUniqueTile(RarityType.Common)!)!;

        (args.CurrencyType, args.HardPrice, args.HardPriceBeforeDiscount).ShouldBe((asked, 10, 15));
    }

    /// <summary>
    /// The dearer rarity costs 20 gems. A player with 50 is offered it, one with 19 or none gets
    /// Common, and one who has bought a tile for gems before is offered it even with 0. In the
    /// first case the minimum level of 4 lies above the level played, so 50 gems do not help.
    /// </summary>
    [Theory]
    [InlineData(4, false, 0, 50, RarityType.Common)]
    [InlineData(0, false, 0, 50, RarityType.Special)]
    [InlineData(0, false, 0, 0, RarityType.Common)]
    [InlineData(0, true, 0, 50, RarityType.Special)]
    [InlineData(0, true, 0, 19, RarityType.Common)]
    [InlineData(0, true, 1, 0, RarityType.Special)]
    public void The_strategy_for_payers_offers_the_dearer_rarity_to_who_can_or_did_pay(int fromProgress, bool isPayer, int tilesBought, int gems, RarityType offered)
    {
        const string Rarities = "[{'Rarity': 0, 'HardPrice': 10, 'CanShowForRewardForPayers': true}, {'Rarity': 1, 'HardPrice': 20, 'CanShowForRewardForNonPayers': true}]";
        Start($"""
            "game_score_manager_unique_choosing_strategy": 1, "game_score_manager_min_level_hard": {fromProgress},
            "game_score_manager_uniques_rarity_rewards": "{Rarities}"
            """);
        GameModel.SetIntParam(GameKeys.Shop.BoughtTotalCount, isPayer ? 1 : 0);
        GameModel.SetIntParam(GameKeys.Unique.BoughtUniqueOffersForHard, tilesBought);
        GameModel.SetGameResourceParam(GameResourceTypes.HardCurrency, gems);

        UniqueTile tile = World.Require<ScoreManager>().GetUniqueTileStrategy().ChooseUniqueTile(RarityType.Epic)!;

        ConfigAssets.Get<RarityManagerConfig>().GetUniqueTileRarity(tile.UnlockKey).ShouldBe(offered);
    }

    /// <summary>Opens an offer of the mill to a player who has had the free tile, and waits until it can be declined.</summary>
    private Task<string> Offer(UniqueTilesUnlockPopupArgs terms)
    {
        Start();
        // The counter has to be set before the offer opens, because a count of 0 belongs to a
        // player who has yet to receive the free tile.
        GameModel.SetIntParam(GameKeys.Unique.UnlockedTilesCounter, 1);
        Task<string> offer = Uniques.TryUnlockUniqueTileWithPopup(Uniques.GetUniqueTile(Mill), terms, isRewarded: true);
        // Plays 2.5 seconds. The task is returned unfinished and completes only after an answer or
        // a close, so callers must step the game rather than block on it.
        Game.Step(25, 0.1f);
        return offer;
    }
}
