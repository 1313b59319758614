/*
 * Checks the bag of soft currency: how often it pays, how its size grows and when it is offered.
 * The tests drive it through stored parameters for charges, uses and progress, and find it either
 * in the popup for missing coins or beside the board. The fixture sets a base of 200 and steps of
 * 50.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Screens.Hud.Controls;

namespace Oskavel.Game.Tests.Ui.Screens;

public sealed class SoftBagTests() : FirstLevelFixture(
    """ "shop_softbag_reward_base": 200, "shop_softbag_reward_perprogerss": 50, "shop_softbag_reward_peruse": 50 """)
{
    private static int Charges => GameModel.GetIntParam(GameKeys.Monetization.SoftBagCharge, 0).Value;

    [Fact]
    public void A_bag_is_taken_once_and_new_ones_that_come_meanwhile_stay()
    {
        LookForCoins();
        IsSeen("Take the bag").ShouldBeFalse();
        GameModel.SetIntParam(GameKeys.Monetization.SoftBagCharge, 1);
        Hammer("Take the bag", frames: 1);
        // A second charge arrives while the first bag is still being paid. Ending with 1 shows
        // that taking subtracts from the current count and doesn't write back an older one.
        GameModel.SetIntParam(GameKeys.Monetization.SoftBagCharge, 2);
        Game.Play(7);
        GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value.ShouldBe(200);
        Charges.ShouldBe(1);
        // One use is counted by now, so the next bag is worth 200 + 50.
        Game.Find("Take the bag").GetAllInChildren<Label>().Select(label => label.Text).ShouldBe(["+250", "Watch"], ignoreOrder: true);
    }

    /// <summary>
    /// Each use and each progress step adds 50: 200 + 2 * 50 + 1 * 50 = 350. The last case would
    /// come to 700, but is held at 500.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 200)]
    [InlineData(2, 1, 350)]
    [InlineData(8, 2, 500)]
    public void Bags_grow_up_to_a_limit(int taken, int progress, int coins)
    {
        GameModel.SetIntParam(GameKeys.Monetization.SoftBagUsageCount, taken);
        GameModel.SetIntParam(GameKeys.Progress, progress);
        LookForCoins();
        World.Require<SoftRewardButton>().GetRewardCount().ShouldBe(coins);
    }

    [Fact]
    public void Beside_the_board_a_bag_waits_from_the_first_talent_on_until_all_are_taken()
    {
        GameModel.SetIntParam(GameKeys.Monetization.SoftBagCharge, 1);
        IsSeen("Take the bag").ShouldBeFalse();
        GameModel.SetUnlock("PerkAddTileToHand", UnlockState.Unlocked, "Test");
        Game.Step();
        Game.Tap("Take the bag");
        Game.Play(7);
        GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value.ShouldBe(200);
        IsSeen("Take the bag").ShouldBeFalse();
    }

    private void LookForCoins()
    {
        Popups.Open<NotEnoughSoftPopup>();
        Game.Play(Moment);
    }
}
