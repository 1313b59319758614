/*
 * Checks that tool charges gained outside a level's own allowance are kept and carried into the
 * next level. The charges come from a shop purchase, a direct grant or a chest drop, and are read
 * back as the tool's count before and after StartLevel. Sums such as 1 + 3 name the level's own
 * charge first and the spare ones second. The inherited fixture supplies the running game and the
 * counting helpers.
 */
using Oskavel.Game.Core;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Store;
using Oskavel.Game.Rewards.Chests;

namespace Oskavel.Game.Tests.Features.Skills;

public sealed class SpareChargesTests : SkillsFixture
{
    [Fact]
    public void Charges_from_the_shop_are_used_after_those_of_the_level_and_last_until_then()
    {
        Start("\"shop_enabled\": 1");
        ShopManager shop = World.Require<ShopManager>();
        GameModel.SetGameResourceParam(GameResourceTypes.HardCurrency, 5);
        shop.InteractWithShopProduct(shop.Config.GetShopProduct("Hints1")!, 1, PayOption.None, "shop");
        Charges(SkillTypes.Hint).ShouldBe(1 + 3);

        LeaveAndContinue();
        Charges(SkillTypes.Hint).ShouldBe(1 + 3);
        // The first spend uses up the level's own charge and the second takes one of the three
        // bought, so 0 + 2 remain and the store holds 2.
        Skills.GetSkill(SkillTypes.Hint)!.SpendSkill();
        Skills.GetSkill(SkillTypes.Hint)!.SpendSkill();
        (Charges(SkillTypes.Hint), Stored(GameResourceTypes.HintBooster)).ShouldBe((0 + 2, 2));

        StartLevel();
        Charges(SkillTypes.Hint).ShouldBe(1 + 2);
    }

    [Fact]
    public void Charges_from_a_chest_reach_the_next_level()
    {
        Start();
        Skills.AddCharges(GameResourceTypes.HintBooster, 2, (int)RewardSourceTypes.Chest);

        StartLevel();

        Charges(SkillTypes.Hint).ShouldBe(1 + 2);
    }

    [Fact]
    public void Charges_from_the_score_bar_wait_for_a_tool_that_the_player_doesnt_have_yet()
    {
        const int EarnedByScore = 5;
        Start(progress: 4);
        // At progress 4 the tool doesn't exist, so the grant below has no skill to go to and must
        // be kept until progress 6.
        Skills.GetSkill(SkillTypes.Hint).ShouldBeNull();
        Skills.AddCharges(GameResourceTypes.HintBooster, 2, EarnedByScore);

        GameModel.SetIntParam(GameKeys.Progress, 6);
        StartLevel();

        Charges(SkillTypes.Hint).ShouldBe(1 + 2);
    }

    [Fact]
    public void A_rare_chest_holds_two_charges_that_last_into_the_next_level()
    {
        Start();
        SkillTypes[] tools = [SkillTypes.Hint, SkillTypes.Eraser, SkillTypes.Stash];
        // The sum over the three tools leaves open which of them the chest's two charges go to.
        int before = tools.Sum(Charges);
        ChestManager chests = World.Require<ChestManager>();

        chests.RewardProcessor.ApplyRewards(
            chests.DropGenerator.GenerateDrop(chests.Config.GetExpandedPresetFromChest("rare"), ChestPlacement.RareX1), ChestPlacement.RareX1);

        StartLevel();
        tools.Sum(Charges).ShouldBe(before + 2);
    }
}
