/*
 * Plays the bonus offer from its trigger to its end: the choice of gifts, taps and payments,
 * closing, lessons, the bot, and what survives a kill or a return to the menu. Most tests call
 * Start with a balance of their own, open an offer and compare Used, the resources and the offer's
 * task. Tests of the score bar let the offer come by itself at 30 points. Those that end the
 * program use KillableGame, where each run continues from the directory left by the one before.
 * Gifts are tapped by position, so their order in the balance matters.
 */
using System.Numerics;
using Oskavel.Engine.Input;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.Bonuses.BoosterKinds;
using Oskavel.Game.Features.Bonuses.Kinds;
using Oskavel.Game.Features.Bonuses.Lessons;
using Oskavel.Game.Features.Bonuses.Views;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Rules;
using Oskavel.Game.Scenes;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tests.Tutorial;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Tests.Features.Bonuses;

public sealed class BonusOfferTests : BonusFixture
{
    /// <summary>
    /// The numbers follow ThreeGifts: the first card gives 3 tiles, the second 4 stars, the third 2
    /// tiles.
    /// </summary>
    [Theory]
    [InlineData(UISetTypes.Contemporary, "Gift 1", 3, 0)]
    [InlineData(UISetTypes.Contemporary, "Gift 2", 0, 4)]
    [InlineData(UISetTypes.Classic, "Gift 2", 0, 4)]
    [InlineData(UISetTypes.Classic, "Gift 3", 2, 0)]
    public void A_gift_that_is_tapped_again_and_again_is_had_once(UISetTypes skin, string card, int tiles, int stars)
    {
        Start(skin: skin);
        int before = Tiles;
        Task offer = OpenOffer();
        // Taken before the taps, to see that the card returns to its size after all four of them.
        Vector2 size = Game.FindNode("Card").Size;
        for (int tap = 0; tap < 4; tap++)
            Game.Tap(card);
        Wait(1);
        Game.FindNode("Card").Size.ShouldBe(size);
        Game.Tap("No, thanks");
        Game.StepUntil(() => offer.IsCompleted);

        (Tiles - before, Stars).ShouldBe((tiles, stars));
        // Gifts may still arrive after the offer has ended, so the sums are compared again 3 s
        // later.
        Wait(3);
        (Tiles - before, Stars).ShouldBe((tiles, stars));
        Used.ShouldHaveSingleItem().Count.ShouldBe(1);
    }

    [Theory]
    [InlineData(UISetTypes.Contemporary)]
    [InlineData(UISetTypes.Classic)]
    public void A_second_gift_costs_a_ticket_and_ends_the_offer(UISetTypes skin)
    {
        Start(skin: skin);
        Own(GameResourceTypes.SkipTicket, 2);
        GameModel.SetGameResourceState(GameResourceTypes.SkipTicket, true);
        Task offer = OpenOffer();
        // The first gift is free. Only after it do the other cards show a ticket as their price.
        Game.Tap("Gift 3");
        Wait(1.5f);
        Game.Find("Gift 2").GetAllInChildren<Image>().ShouldContain(image => image.Sprite == Sprites.Get("ticket"));
        Game.Tap("Gift 2");
        Game.StepUntil(() => offer.IsCompleted, 0.1f);
        Wait(3);

        // The ids stand in the order of taking: 112 for the forest tiles and then 3 for the stars.
        Used.ShouldBe([(112, 1), (3, 1)]);
        Owned(GameResourceTypes.SkipTicket).ShouldBe(1);
        // The gift of 2 forest tiles lies at the front of the hand.
        World.Require<TilesHand>().Tiles.Take(2).ShouldAllBe(tile => tile.Elements.All(piece => piece.CoverType == CoverTypes.Forest));

        // The stars have reached their limit, and the popup has forgotten the last offer.
        offer = OpenOffer();
        Popup!.GetCurrentBonuses().Select(bonus => bonus.Id).ShouldBe([2, 112]);
        // With the stars gone, the second card is now the forest gift, so its count rises to 2.
        Game.Tap("Gift 2");
        Wait(1);
        // Leaving with Escape after the free gift costs nothing, so the remaining ticket is still
        // there.
        Game.Strike(Key.Escape);
        Game.StepUntil(() => offer.IsCompleted, 0.1f);
        Used.ShouldBe([(112, 2), (3, 1)]);
        Owned(GameResourceTypes.SkipTicket).ShouldBe(1);
    }

    [Theory]
    [InlineData(UISetTypes.Contemporary)]
    [InlineData(UISetTypes.Classic)]
    public void Of_two_gifts_that_are_touched_at_once_the_second_costs_nothing(UISetTypes skin)
    {
        Start(skin: skin);
        Own(GameResourceTypes.SkipTicket, 2);
        GameModel.SetGameResourceState(GameResourceTypes.SkipTicket, true);
        OpenOffer();
        // Both points are fixed while the cards are at rest, before the first pick changes them.
        Vector2 first = TestGame.PointOn(Game.FindNode("Gift 1")), second = TestGame.PointOn(Game.FindNode("Gift 2"));
        // Both cards are pressed while they are still free, and then released one after the other.
        // The first release makes the second card cost a ticket, which the player had not agreed
        // to.
        Game.Press(first);
        Game.Press(second, pointer: 2);
        Game.Release(first);
        Game.Release(second, pointer: 2);
        Game.Step();
        Game.Find("Gift 2").GetAllInChildren<Image>().ShouldContain(image => image.Sprite == Sprites.Get("ticket"));
        Wait(0.3f);
        // A tap only 0.3 s after the change is ignored as well.
        Game.Press(second);
        Game.Release(second);
        Wait(1);

        // BonusIds holds positions in the offer and not ids: the first card is 0, although its
        // bonus has the id 2.
        Popup!.Result!.BonusIds.ShouldBe([0]);
        Owned(GameResourceTypes.SkipTicket).ShouldBe(2);
    }

    /// <summary>
    /// All gifts together cost 20 gems. With 45 the second tap must not take another 20, so 25 are
    /// left. With 19 nothing is sold and the offer stays open.
    /// </summary>
    [Theory]
    [InlineData(45, 25, 3)]
    [InlineData(19, 19, 0)]
    public void All_gifts_are_sold_once_to_who_has_the_gems(int gems, int left, int gifts)
    {
        Start(skin: UISetTypes.Classic, settings: """ "bonus_claim_all_enabled_level": -1 """);
        Own(GameResourceTypes.HardCurrency, gems);
        Task offer = OpenOffer();
        // The point is kept because the first tap may remove the button, and the second has to hit
        // the same place.
        Vector2 button = TestGame.PointOn(Game.FindNode("Claim all"));
        Game.Tap(button);
        Game.Tap(button);
        Wait(1);

        (Owned(GameResourceTypes.HardCurrency), Used.Length, offer.IsCompleted).ShouldBe((left, gifts, gifts > 0));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_offer_that_is_due_ends_with_its_level_or_its_feature(bool isSwitchedOff)
    {
        Start();
        // Called directly and not through OpenOffer, so the level or the feature ends before a
        // popup has come up.
        Task offer = Bonuses.BonusSelection();
        if (isSwitchedOff)
            Bonuses.SetEnable(false, devLockState: false);
        else
            new Player(Game).StartLevel(LevelTypes.Main, 1);
        Wait(1);

        // The task has to finish normally in both cases, or whoever awaits it would hang or get an
        // exception.
        offer.IsCompletedSuccessfully.ShouldBeTrue();
        Popup.ShouldBeNull();
    }

    [Theory]
    [InlineData(UISetTypes.Contemporary)]
    [InlineData(UISetTypes.Classic)]
    public void An_open_offer_closes_when_its_level_is_won(UISetTypes skin)
    {
        Start(skin: skin);
        Task offer = OpenOffer();
        Session session = Manager.Session.Value!;
        // Reaching ScoreToWin wins the level while the popup is open. Nobody taps, so the offer
        // has to close by itself.
        session.SetResource(SessionResourceTypes.Stars, session.ScoreToWin);
        Wait(1);

        Manager.GameState.Value.ShouldBe(GameStates.LevelEnd);
        offer.IsCompletedSuccessfully.ShouldBeTrue();
        Popup.ShouldBeNull();
    }

    [Fact]
    public void The_score_bar_offers_a_gift_only_after_the_tile_that_is_being_placed()
    {
        // The score bar pays gifts from progress 14 on.
        Start(stored: static store => store.SetInt(GameKeys.Progress, 14));
        new Player(Game).StartLevel(LevelTypes.Main, 14, 0.1f);
        // The tile is created but not applied. The 30 points then reach the target while it is
        // pending, and the offer has to wait even for 8 s.
        Manager.CreateHex(Vector3.Zero, World.Require<TilesHand>().GetCurrentTile()!, 0, isMoving: false).ShouldBeTrue();
        Manager.AddScore(30);
        Wait(8);
        Popup.ShouldBeNull();

        // Applying the tile is what releases the offer.
        Manager.ApplyGameHexManipulation();
        Game.StepUntil(() => Popup != null, 0.1f);
    }

    /// <summary>
    /// The player leaves 0.3 s or 1 s after the target is reached, both before the popup shows.
    /// </summary>
    [Theory]
    [InlineData(14, 0.3f)]
    [InlineData(14, 1f)]
    [InlineData(35, 1f)]
    public void Who_goes_to_the_menu_before_the_gifts_show_is_offered_them_on_coming_back(int level, float secondsAfterTarget)
    {
        Start(settings: """ "game_feature_bonus_tiles_enabled": 1 """, stored: store => store.SetInt(GameKeys.Progress, level));
        new Player(Game).StartLevel(LevelTypes.Main, level, 0.1f);
        Wait(2);
        var bar = World.Require<ScoreManager>();
        // The points come in two halves, so that the test can first see that the current reward is
        // a gift and then reach 30 with the second.
        Manager.AddScore(15);
        Game.StepUntil(() => bar.CurrentReward.Value is { Type: ScoreRewardTypes.Bonus or ScoreRewardTypes.BonusTile }, 0.1f);
        Manager.AddScore(15);
        Game.StepUntil(() => bar.Score.Value == 30, 0.1f);
        Wait(secondsAfterTarget);
        // Confirms that the gifts were not shown yet; otherwise the return would prove nothing.
        Popup.ShouldBeNull();
        Game.Tap("pause");
        Wait(1);
        Game.Tap("Menu");
        Game.StepUntil(() => Manager.GameState.Value == GameStates.MainMenu, 0.1f);
        Wait(3);
        Popup.ShouldBeNull();

        // Continues the saved level. The offer has to come from what was saved, as no further
        // points are added.
        Manager.StartLevel(LevelTypes.Main, level, "", isContinue: true);
        Game.StepUntil(() => Popup != null, 0.1f);
        Wait(0.5f);
        Game.Tap("Gift 1");
        Wait(1);
        Game.Tap("No, thanks");
        // A target above 30 shows that the reward was paid and the bar has moved on to the next
        // one.
        Game.StepUntil(() => bar.CurrentReward.Value is { TargetScore: > 30 }, 0.1f);
    }

    [Fact]
    public void The_score_bar_pays_gifts_from_their_level_on_while_the_feature_is_on()
    {
        Start();
        var score = World.Require<ScoreManager>();
        IsPaidAt(13).ShouldBeFalse();
        IsPaidAt(14).ShouldBeTrue();
        // Progress 15 would be enough, so the refusal below comes from the feature being off.
        Bonuses.SetEnable(false, devLockState: false);
        IsPaidAt(15).ShouldBeFalse();

        bool IsPaidAt(int progress)
        {
            GameModel.SetIntParam(GameKeys.Progress, progress);
            return score.IsRewardAvailable(ScoreRewardTypes.Bonus);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_booster_that_throws_effects_is_offered_only_with_board_effects(int isOn)
    {
        // The balance has a single record, so the size of the offer is 1 when the booster is
        // allowed and 0 when it is not, the same as isOn.
        Start(
            "[{ 'BonusType': 'SolidTilePlaceModificatorBooster', 'CoverType': 'Forest', 'Effects': [{ 'Index': 0 }] }]",
            settings: $""" "game_feature_boardeffects_enabled": {isOn} """);

        Bonuses.GetRandomBonuses(3).Count.ShouldBe(isOn);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_workshop_is_a_gift_only_with_quests_and_is_the_next_tile(int isOn)
    {
        Start("[{ 'BonusType': 'GiveFactory', 'CoverType': 'Forest' }]", settings: $""" "game_feature_prodbuildings_enabled": {isOn} """);
        int before = Tiles;

        List<Bonus> offer = Bonuses.GetRandomBonuses(3);
        // With quests off the list is empty and nothing is used, so no tile is gained and the next
        // tile has no workshop.
        offer.ForEach(gift => Bonuses.Use(gift, withUse: true));

        // The new tile must be the current one, not somewhere further back in the hand.
        HexCoverData next = World.Require<TilesHand>().GetCurrentTile()!;
        (offer.Count, Tiles - before, next.HexQuestData?.CoverType).ShouldBe((isOn, isOn, isOn == 1 ? CoverTypes.Forest : null));
    }

    /// <summary>The player of the tests has the buildings that need no unlocking, one landmark for towns, and super tiles since long.</summary>
    [Theory]
    [InlineData("Plain Town Sand", 60, "landmarks, buildings, finished buildings, sand workshops, workshops, waves")]
    [InlineData("Plain Town Sand", 5, "landmarks, buildings, finished buildings, sand workshops, workshops")]
    [InlineData("Field Water", 60, "workshops, waves")]
    public void A_land_is_offered_only_gifts_that_it_can_use(string covers, int tiles, string expected)
    {
        (BonusTypes Type, string Name)[] gifts =
        [
            (BonusTypes.UniqueTileRewardBooster, "landmarks"),
            (BonusTypes.SuperTileRewardBooster, "buildings"),
            (BonusTypes.SuperTilesCompleteTilesRewardBooster, "finished buildings"),
            (BonusTypes.ProductionSimpleRewardBooster, "sand workshops"),
            (BonusTypes.ProductionSimpleProgressBooster, "workshops"),
            (BonusTypes.CoverWaveRewardBooster, "waves"),
        ];
        // The balance holds all six kinds with the cover Sand, so a kind that is missing from the
        // result was held back by the state of the level and not by the balance.
        Start(
            $"[{string.Join(", ", gifts.Select(gift => $"{{ 'BonusType': '{gift.Type}', 'CoverType': 'Sand' }}"))}]",
            settings: """
                "game_unique_tiles_enabled": 1, "game_feature_supertiles_enabled": 1, "game_feature_prod_simple_enabled": 1, "game_feature_coverwave_enabled": 1
                """);
        GameModel.SetUnlock("landmark_rodeo", UnlockState.Unlocked, "test");
        GameModel.SetBoolParam(GameKeys.SuperTiles.SuperTilesConditionReached, true);
        // Only the covers of the row get a weight. Without town and sand, landmarks, buildings and
        // sand workshops drop out.
        List<CoverTypeWeighted> weights = [.. covers.Split(' ').Select(cover => new CoverTypeWeighted(Enum.Parse<CoverTypes>(cover), 1))];
        Manager.StartNewEndless(DifficultyTypes.Normal, new GenerationRule([.. Manager.Session.Value!.GenerationRule.SectorVariants], weights), BiomeTypes.WildWest);
        Wait(3);
        // Set on the session of the new level, once it has started. With 5 tiles the waves are
        // left out, and with 60 they are offered.
        Manager.Session.Value!.SetResource(SessionResourceTypes.Tiles, tiles);

        // Asks for as many gifts as there are kinds, so the draw returns each one that is allowed.
        // Its order is random and is ignored.
        Bonuses.GetRandomBonuses(gifts.Length).Select(bonus => gifts.Single(gift => gift.Type == bonus.BonusType).Name).ShouldBe(expected.Split(", "), ignoreOrder: true);
    }

    [Fact]
    public void Unreadable_balance_records_are_skipped_and_the_last_of_two_counts()
    {
        // The number 2 is read as GiveTiles, so two records describe the same bonus and the later
        // one wins with 7 tiles. A weight of 0, a limit of 0 and tiles of Crystal each keep their
        // record out of the offer.
        Start("""
            [{ 'BonusType': 'None' }, { 'BonusType': 'Luck' }, { 'BonusType': 'GiveTiles', 'Tiles': 1 }, { 'BonusType': 2, 'Tiles': 7 },
             { 'BonusType': 'GiveStars', 'Weight': 0 }, { 'BonusType': 'GiveSolidTiles', 'MaxCount': 0 },
             { 'BonusType': 'GiveTilesOfType', 'CoverType': 'Crystal' }]
            """);
        // Only the two unknown types are reported as errors; the other records drop out silently.
        Game.ExpectErrors("Unrecognised bonus None", "Unrecognised bonus Luck");

        Bonuses.GetRandomBonuses(3).ShouldHaveSingleItem().ShouldBeOfType<GiveTilesBonus>().Count.ShouldBe(7);
    }

    [Fact]
    public void An_offer_holds_three_different_gifts_and_keeps_the_limit_of_advertisement_bonuses()
    {
        Start(balance: "");
        // All but the score bonuses now count as advertisement bonuses. Without a limit an offer
        // could hold three of them; with the limit of two, the third has to be a score bonus.
        foreach (Bonus? bonus in Bonuses.Config.Bonuses)
            bonus!.IsAdsBonus = bonus is not GiveScoreBonus;

        // The draw is random, so one good offer would say little.
        for (int draw = 0; draw < 30; draw++)
        {
            List<Bonus> offer = Bonuses.GetRandomBonuses(3);
            (offer.Distinct().Count(), offer.Count(bonus => bonus.IsAds)).ShouldBe((3, 2));
        }
    }

    [Fact]
    public void An_offer_holds_at_most_one_roll_chance_however_likely_they_are()
    {
        Start(balance: "");
        // Pushes the draw towards roll chances, so that several in one offer would be likely
        // without the limit.
        Bonuses.SetDebugNBonusWeights(BonusTypes.CoverRollChanceBooster);
        // A maximum of exactly 1 says two things: a roll chance did turn up in the 30 draws, and
        // no draw held two.
        Enumerable.Range(0, 30).Max(_ => Bonuses.GetRandomBonuses(3).Count(bonus => bonus is RollChanceBooster)).ShouldBe(1);
    }

    [Fact]
    public void A_kill_neither_loses_a_gift_that_is_owed_nor_repeats_one_that_was_taken()
    {
        DirectoryInfo whileChoosing, afterChoosing;
        int tiles;
        // The first run is ended while the player is still choosing, so the gift is owed but not
        // taken.
        using (var first = new KillableGame(store =>
        {
            store.SetInt(GameKeys.Progress, 14);
            store.SetInt("BonusManager_Enabled", 1);
        }))
        {
            new Player(first.Game).StartLevel(LevelTypes.Main, 14, 0.1f);
            first.Place();
            first.Manager.AddScore(30);
            AwaitOffer(first);
            // Pausing comes before the kill, as it would when the program goes to the background.
            first.Game.Runtime.Events.Pause(true);
            whileChoosing = first.LeaveBehind();
        }

        using (KillableGame second = KillableGame.After(whileChoosing))
        {
            // Must come before the popup opens, so that the solid tiles are likely to be in the
            // renewed offer.
            second.World.Require<BonusManager>().SetDebugNBonusWeights(BonusTypes.GiveSolidTiles);
            BonusSelectionPopupBase popup = AwaitOffer(second);
            int index = popup.GetCurrentBonuses().ToList().FindIndex(bonus => bonus is GiveSolidTilesBonus);
            // The expected sum is worked out before the choice: the tiles in hand plus those of
            // the gift.
            tiles = second.Session.GetResourceCount(SessionResourceTypes.Tiles) + ((GiveSolidTilesBonus)popup.GetCurrentBonuses()[index]).Count;
            popup.AutoSelectBonus(index);
            // Stops while the tiles are still flying to the hand, when the gift is taken but has
            // not fully arrived.
            second.Game.StepUntil(() => second.Manager.TilesFlyingToHead.Count > 0);
            second.Game.Runtime.Events.Pause(true);
            afterChoosing = second.LeaveBehind();
        }

        using KillableGame third = KillableGame.After(afterChoosing);
        // Four seconds give an offer time to come back and tiles time to be added twice, neither
        // of which may happen.
        third.Game.Step(40, 0.1f);
        third.World.Find<BonusSelectionPopupBase>().ShouldBeNull();
        third.Session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(tiles);
        // One entry in the used list shows that the third run knows of the gift taken in the
        // second.
        third.World.Require<BonusManager>().UsedBonuses.ShouldHaveSingleItem().Id.ShouldBe((int)BonusTypes.GiveSolidTiles);
    }

    [Theory]
    [InlineData(UISetTypes.Contemporary, "Gift 2", 2)]
    [InlineData(UISetTypes.Classic, "Gift 2", 2)]
    [InlineData(UISetTypes.Classic, "Claim all", 3)]
    public void What_was_paid_for_more_gifts_pays_for_as_many_when_the_program_is_closed_before_they_are_had(UISetTypes skin, string paidFor, int gifts)
    {
        // The player owns one ticket and 20 gems, just enough for one extra gift or for all of
        // them, so a second payment could not go unnoticed.
        using var first = new KillableGame(
            store =>
            {
                store.SetInt(GameKeys.Progress, 14);
                store.SetInt(nameof(GameResourceTypes.SkipTicket), 1);
                store.SetInt("SkipTicketStateKey", 1);
                store.SetInt(nameof(GameResourceTypes.HardCurrency), 20);
            },
            settings: $""" "game_ui_set_type": {(int)skin}, "game_feature_bonuses_enabled": 1 """);
        new Player(first.Game).StartLevel(LevelTypes.Main, 14, 0.1f);
        first.Place();
        first.Manager.AddScore(30);
        AwaitOffer(first);
        // A ticket is asked only from the second gift on, so the free one is taken first. Claiming
        // all needs no such step.
        if (paidFor != "Claim all")
        {
            first.Game.Tap("Gift 1");
            first.Game.Play(2);
        }

        first.Game.Tap(paidFor);
        // A moment later the program quits: the price has been taken, but the gifts have not been
        // had.
        first.Game.Play(0.1f);
        first.Game.Runtime.Events.Quit();
        // What is left of both currencies after paying. Later the same sum shows that nothing more
        // was charged.
        int left = Owned(GameResourceTypes.SkipTicket) + Owned(GameResourceTypes.HardCurrency);

        using KillableGame next = KillableGame.After(first.LeaveBehind());
        AwaitOffer(next);
        next.World.FindAll<Button>().ShouldNotContain(button => button.Object.Name == "Claim all", "nobody pays twice");
        // As nothing was had before, all picks are made again: the free one and the paid one, or
        // all three.
        for (int gift = 1; gift <= gifts; gift++)
        {
            next.Game.Tap($"Gift {gift}");
            next.Game.Play(2);
        }

        // The popup closes by itself after the last paid pick, without a tap on "No, thanks".
        next.World.Find<BonusSelectionPopupBase>().ShouldBeNull();
        // The count covers both runs, so a gift had twice would exceed it. PaidPicks must be back
        // at 0, or a later offer would give away free picks.
        next.World.Require<BonusManager>().UsedBonuses.Sum(used => used.UsedCount).ShouldBe(gifts);
        (Owned(GameResourceTypes.SkipTicket) + Owned(GameResourceTypes.HardCurrency), BonusOffer.PaidPicks).ShouldBe((left, 0));
    }

    /// <summary>
    /// The three balances hold only instant gifts, a mix, and only gifts that work for a while. The
    /// lesson words differ for each.
    /// </summary>
    [Theory]
    [InlineData(ThreeGifts, "Each of these helps right away", false)]
    [InlineData("[{ 'BonusType': 'GiveStars', 'Count': 4 }, { 'BonusType': 'CoverStarRewardBooster', 'CoverType': 'Forest' }]", "others work until", true)]
    [InlineData("[{ 'BonusType': 'CoverStarRewardBooster', 'CoverType': 'Forest' }, { 'BonusType': 'CoverStarRewardBooster', 'CoverType': 'Field' }]", "Each of these works until", true)]
    public void The_lesson_explains_what_is_offered_and_a_gift_can_be_taken_at_any_time(string balance, string kinds, bool readsOn)
    {
        Start(balance, settings: Newcomer.LessonsOn, stored: store => Newcomer.KnowsAllBut(store));
        var player = new Newcomer(Game);
        var ui = World.Require<UIManager>();
        OpenOffer();
        player.Words.ShouldNotBeNull().ShouldContain(kinds);
        // Claiming all is hidden while the lesson runs and comes back after the pick, with the
        // other buttons.
        ui.BonusClaimAllIsVisible.Value.ShouldBeFalse();

        if (readsOn)
        {
            // Reading on leads to the last words. The tap beside the cards then neither ends the
            // lesson nor picks a gift.
            player.Read();
            Game.Tap(new Vector2(5)); // Beside the gifts.
            Wait(0.5f);
            (player.Words, Popup!.Result!.BonusIds.Count).ShouldBe(("Pick the one that suits your land best.", 0));
        }

        // In the first row this tap comes during the opening words, so a gift can be taken without
        // reading on.
        Game.Tap("Gift 1");
        Wait(0.5f);

        (player.Knows<BonusBoxTutorialStep>(), Popup!.Result!.BonusIds.Count).ShouldBe((true, 1));
        (ui.BonusClaimAllIsVisible.Value, ui.BonusViewIsVisible.Value, ui.GalleryButtonIsVisible.Value).ShouldBe((true, true, true));
    }

    [Theory]
    [InlineData(UISetTypes.Contemporary, true)]
    [InlineData(UISetTypes.Classic, false)]
    public void The_first_booster_is_pointed_at_until_its_list_is_opened_or_two_tiles_are_placed(UISetTypes skin, bool opensList)
    {
        Start("[{ 'BonusType': 'CoverStarRewardBooster', 'CoverType': 'Forest' }]", skin, Newcomer.LessonsOn, store =>
        {
            Newcomer.KnowsAllBut(store);
            // Marks the lesson about the offer as known, so that it does not come before the one
            // about the booster list.
            store.SetInt(TutorialController.GetStepKeyName(nameof(BonusBoxTutorialStep)), 1);
        });
        var player = new Newcomer(Game);
        OpenOffer();
        Game.Tap("Gift 1");
        Game.StepUntil(() => player.Step is BonusViewTutorialStep, 0.1f);
        Wait(0.5f);
        player.ReadOn();
        Wait(1);

        if (opensList)
        {
            // The first way to end the lesson is to open the list that it points at.
            Game.Tap(World.Require<UIManager>().GetUiTarget("BonusViewButton")!.GetRectTransform());
        }
        else
        {
            // The second way takes two tiles: after one of them the lesson must still be running.
            new Player(Game).PlaceWell();
            player.Step.ShouldBeOfType<BonusViewTutorialStep>();
            new Player(Game).PlaceWell();
        }

        Game.StepUntil(player.Knows<BonusViewTutorialStep>, 0.1f);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(0, 0)]
    public void The_bot_takes_a_gift_unless_its_switch_is_off(int autoGetBonus, int gifts)
    {
        Start();
        Task offer = OpenOffer();
        // The bot is made only when the offer is already open. In both rows it has to bring the
        // offer to an end, but with the switch off it leaves without a gift.
        AutoPlay.Create(new AutoPlaySettings { AutoGetBonus = autoGetBonus }, GameScene.CreateBotMoves());
        Game.StepUntil(() => offer.IsCompleted, 0.1f);

        Used.Length.ShouldBe(gifts);
    }

    /// <summary>
    /// Full intelligence picks the tile count booster, at index 1; with none, the first entry is
    /// taken whatever its merit.
    /// </summary>
    [Theory]
    [InlineData(1f, 1)]
    [InlineData(0f, 0)]
    public void The_bot_prefers_the_higher_merit_as_far_as_it_is_clever(float intelligence, int index) =>
        BonusesBotMoves.ChooseBestBonus([new RollChanceBooster(), new TileCountBooster(), new GiveTilesBonus()], intelligence).ShouldBe(index);

    [Fact]
    public void A_level_with_the_same_rule_twice_is_resumed_with_the_strength_that_it_had()
    {
        Start("[{ 'BonusType': 'RotationBlockBooster', 'Chance': 0.01 }]", stored: static store => store.SetInt(GameKeys.Progress, 4));
        Level level = World.Require<LevelsManager>().GetOrCreateLevel(LevelTypes.Main, 4)!;
        ((List<LevelRulesData>)level.Data.LevelRulesData).AddRange([new RotationBlockRule { UsedCount = 30 }, new RotationBlockRule { UsedCount = 20 }]);
        var player = new Player(Game);
        player.StartLevel(LevelTypes.Main, 4, seconds: 0.1f);
        Wait(1.5f);
        player.PlaceWell();
        Uses().ShouldBe(30);

        Manager.ExitToMainMenu("");
        Game.StepUntil(() => Manager.GameState.Value == GameStates.MainMenu, seconds: 0.1f);
        Wait(2);
        Manager.StartLevel(LevelTypes.Main, 4, "", isContinue: true);
        Game.StepUntil(() => Manager.GameState.Value == GameStates.Game, seconds: 0.1f);
        // Makes sure that the level was loaded from its save; a fresh start would also give 30 and
        // prove nothing about resuming.
        Manager.Session.Value!.CreatedFromSave.ShouldBeTrue();
        Uses().ShouldBe(30);

        // Fetches the handler at each call, because the resumed level may have a different one.
        int Uses() => World.Require<BoosterManager>().GetBonusHandler<RotationBlockBoosterHandler>()!.UsedCount;
    }

    /// <summary>
    /// Waits for the popup and then half a second more, so that it is at rest. Require fetches it
    /// again afterwards and fails if it has closed in the meantime.
    /// </summary>
    private static BonusSelectionPopupBase AwaitOffer(KillableGame run)
    {
        run.Game.StepUntil(() => run.World.Find<BonusSelectionPopupBase>() != null, 0.1f);
        run.Game.Step(5, 0.1f);
        return run.World.Require<BonusSelectionPopupBase>();
    }

    private static int Owned(GameResourceTypes resource) => GameModel.GetGameResourceParam(resource, 0).Value;

    /// <summary>
    /// Sets the amount and does not add to it, so tests know the balance exactly.
    /// </summary>
    private static void Own(GameResourceTypes resource, int amount) => GameModel.SetGameResourceParam(resource, amount);
}
