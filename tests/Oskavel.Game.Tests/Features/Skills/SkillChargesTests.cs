/*
 * Follows the charges of the skills from where they come (unlocking progress, perks, coins, score
 * rewards) to where they go. A test starts a level through the fixture, presses buttons on the
 * screen and lets time run, then compares the count in the running skill with the resource in the
 * store. With the Global setting both are expected to move together, so several tests read the two
 * side by side. Values passed as prepare are in the store before the game starts, while resources
 * set later reach skills that already run.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.Talents;
using Oskavel.Game.Features.Talents.Kinds;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Monetization;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Screens.Hud.Counters;

namespace Oskavel.Game.Tests.Features.Skills;

public sealed class SkillChargesTests : SkillsFixture
{
    /// <summary>
    /// The names are joined in the order of the dictionary's keys, so a row fixes the order as well
    /// as the set. Progress 5 gives no skill and 6 gives the Hint; at 26, blocking two ids leaves
    /// the Eraser and the Chameleon.
    /// </summary>
    [Theory]
    [InlineData(5, "", "")]
    [InlineData(6, "", "Hint")]
    [InlineData(20, "", "Eraser Hint Stash")]
    [InlineData(26, "\"game_feature_skills_blocked\": \"[1, 2]\"", "Eraser Chameleon")]
    [InlineData(26, "\"game_feature_talents_enabled\": 0", "Chameleon")]
    [InlineData(13, "\"game_feature_talents_enabled\": 0, " + Global, "Eraser Hint")]
    public void A_level_has_the_skills_that_are_unlocked_and_not_blocked(int progress, string settings, string expected)
    {
        Start(settings, progress);
        string.Join(' ', Skills.Skills.Keys).ShouldBe(expected);
    }

    [Theory]
    [InlineData(PerkTypes.Hint, SkillTypes.Hint)]
    [InlineData(PerkTypes.Eraser, SkillTypes.Eraser)]
    [InlineData(PerkTypes.Stash, SkillTypes.Stash)]
    public void A_perk_creates_its_skill_even_while_that_is_locked_and_each_level_adds_a_charge(PerkTypes perk, SkillTypes skill)
    {
        // Progress 5 unlocks no skill, as the first row above shows, so a skill found here was
        // made by the perk.
        Start(progress: 5, prepare: static store => store.SetInt(nameof(GameResourceTypes.Soft), 1000));
        World.Require<PerkManager>().UpgradePerk(perk);
        // One charge of its own and one for perk level 1 make 2; the next upgrade makes 3.
        Charges(skill).ShouldBe(2);
        World.Require<PerkManager>().UpgradePerk(perk);
        Charges(skill).ShouldBe(3);
        // A new level must start with the same 3: the perk is counted once and not added again on
        // top.
        StartLevel();
        Charges(skill).ShouldBe(3);
    }

    [Fact]
    public void The_erasers_perk_can_give_a_tile_back()
    {
        // The perk is in the store at level 1 before the start. Its chance is then raised to 2, so
        // that the result does not hang on a lucky draw.
        Start(prepare: static store => store.SetInt("Perk_Eraser", 1));
        ((EraserSkillPerkConfig)World.Require<PerkManager>().GetPerk(PerkTypes.Eraser)!.Config).TileBackBaseChance = 2;
        Place();
        // Counted after the placing, so that the tile expected on top can come from the erasing
        // alone.
        int tiles = Tiles;
        ChooseToErase(Board.StartGridPosition);
        Player.Confirm();
        Play(5);
        Tiles.ShouldBe(tiles + 1);
    }

    [Fact]
    public void Global_charges_are_sold_at_a_price_that_rises_within_a_level()
    {
        Start(Global, prepare: static store => store.SetInt(nameof(GameResourceTypes.Soft), 1000));
        Buy().ShouldBe(50);
        Place();
        // Continuing is still the same level, so the raised price of 100 has to survive the trip
        // to the menu. A fresh start brings it back to 50.
        LeaveAndContinue();
        Buy().ShouldBe(100);
        StartLevel();
        Buy().ShouldBe(50);

        // Empties the booster first so that the press opens the recharge, and returns the coins
        // that went, such as 1000 - 950 = 50.
        int Buy()
        {
            int coins = Stored(GameResourceTypes.Soft);
            GameModel.SetGameResourceParam(GameResourceTypes.HintBooster, 0);
            Press(SkillTypes.Hint);
            Play(1);
            // The point is looked up once, because the second tap must land there even if the
            // first has closed the window. A double tap may buy only once: 3 charges, not 6.
            Vector2 button = TestGame.PointOn(Game.FindNode("Buy for coins"));
            Game.Tap(button);
            Game.Tap(button);
            Play(1);
            Manager.CancelGameHexManipulation();
            (Charges(SkillTypes.Hint), Stored(GameResourceTypes.HintBooster)).ShouldBe((3, 3));
            return coins - Stored(GameResourceTypes.Soft);
        }
    }

    [Fact]
    public void An_empty_skill_shows_whether_its_recharge_takes_a_ticket()
    {
        Start();
        Skills.GetSkill(SkillTypes.Hint)!.SpendSkill();
        // The mark is the last image below the node, so adding another image after it would break
        // this lookup.
        Image mark = Game.Find("For an advertisement").GetAllInChildren<Image>()[^1];
        mark.Sprite.ShouldBe(Sprites.Get("play"));
        GameModel.SetGameResourceParam(GameResourceTypes.SkipTicket, 1);
        // The ticket needs both an amount and an enabled state. The sprite is compared without a
        // step in between, so the change has to be immediate.
        GameModel.SetGameResourceState(GameResourceTypes.SkipTicket, true);
        mark.Sprite.ShouldBe(Sprites.Get("ticket"));
    }

    [Fact]
    public void A_stashed_tile_costs_one_global_charge_whether_it_returns_after_a_break_or_is_lost_with_its_level()
    {
        Start(Global);
        GameModel.SetGameResourceParam(GameResourceTypes.StashBooster, 3);
        Press(SkillTypes.Stash);
        Play(1);

        // The break leaves the price unpaid: the tile is still stashed and the store still has 3.
        // Giving the tile back then takes it to 2.
        LeaveAndContinue();
        (Stash.HasTile, Stored(GameResourceTypes.StashBooster)).ShouldBe((true, 3));
        Press(SkillTypes.Stash);
        Play(1);
        (Stash.HasTile, Stored(GameResourceTypes.StashBooster)).ShouldBe((false, 2));

        Press(SkillTypes.Stash);
        Play(1);
        // A new level drops the stashed tile, and this loss is paid like a return: 2 becomes 1.
        StartLevel();
        (Stash.HasTile, Stored(GameResourceTypes.StashBooster)).ShouldBe((false, 1));
    }

    [Fact]
    public void A_recharge_without_the_coins_says_so_and_stays_open()
    {
        Start(Global);
        GameModel.SetGameResourceParam(GameResourceTypes.HintBooster, 0);
        Press(SkillTypes.Hint);
        Play(1);
        Game.Tap("Buy for coins");
        // Two steps of 0.1 seconds: the counter is looked at while its colour still differs from
        // the base colour.
        Play(0.2f);

        GameResourceIndicator coins = World.FindAll<GameResourceIndicator>().ShouldHaveSingleItem();
        coins.CountLabel.Color.ShouldNotBe(coins.BaseColor);
        (Charges(SkillTypes.Hint), Game.Find("Buy for coins").IsActive).ShouldBe((0, true));
    }

    [Theory]
    [InlineData(ScoreRewardTypes.Hint, SkillTypes.Hint, UISetTypes.Classic)]
    [InlineData(ScoreRewardTypes.Eraser, SkillTypes.Eraser, UISetTypes.Contemporary)]
    [InlineData(ScoreRewardTypes.Stash, SkillTypes.Stash, UISetTypes.Contemporary)]
    [InlineData(ScoreRewardTypes.Chameleon, SkillTypes.Chameleon, UISetTypes.Classic)]
    public void A_score_target_pays_charges_to_the_running_skill(ScoreRewardTypes reward, SkillTypes skill, UISetTypes skin)
    {
        Start(skin: skin);
        var score = World.Require<ScoreManager>();
        // The first reward of each list is overwritten, so it does not matter which preset the
        // level picks. The level is started again afterwards to run with the changed lists.
        foreach (RewardsLevelConfiguration list in score.Config.GetRewards().SelectMany(preset => preset.RewardsConfiguration))
            list.Rewards[0] = new ScoreRewardData { RewardType = reward, Amount = 2, ScoreToGetReward = 10 };
        StartLevel();

        // Adds exactly the target score. The skill's own charge and the reward of 2 make 3.
        Manager.AddScoreInWorldPos(default, score.CurrentReward.Value!.TargetScore);
        Play(5);
        Charges(skill).ShouldBe(3);
    }

    [Fact]
    public void Global_charges_neither_overflow_nor_become_unlimited_without_advertisements()
    {
        Start(Global, prepare: static store => store.SetInt(nameof(GameResourceTypes.HintBooster), 1));
        World.Require<MonetizationManager>().SetAdsMode(AdsModes.Off);
        Press(SkillTypes.Hint);
        Stored(GameResourceTypes.HintBooster).ShouldBe(1);
        // A plain int sum of 1 and int.MaxValue would wrap to a negative number, so the count has
        // to stop at the maximum.
        Skills.AddCharges(GameResourceTypes.HintBooster, int.MaxValue, source: 4);
        Charges(SkillTypes.Hint).ShouldBe(int.MaxValue);
    }
}
