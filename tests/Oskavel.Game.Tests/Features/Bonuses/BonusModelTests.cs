/*
 * Holds the authored bonuses against the balance and the texts, so that a bonus added in only one
 * place is noticed. The ids of both lists must match in any order, and each bonus must show an
 * image.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.Bonuses.Balance;
using Oskavel.Game.Features.Bonuses.Views;
using Oskavel.Game.Tests.Ui.Screens;

namespace Oskavel.Game.Tests.Features.Bonuses;

public sealed class BonusModelTests : FirstLevelFixture
{
    [Fact]
    public void Every_authored_bonus_has_one_balance_record_a_picture_and_texts()
    {
        Bonus[] bonuses = [.. ConfigAssets.Get<BonusManagerConfig>().Bonuses.Select(bonus => bonus.ShouldNotBeNull())];
        bonuses.Select(bonus => bonus.Id).ShouldBeUnique();
        ConfigAssets.Get<BalanceConfig>().GetBonusBalances().Select(balance => balance.GetId())
            .ShouldBe(bonuses.Select(bonus => bonus.Id), ignoreOrder: true);
        foreach (Bonus bonus in bonuses)
        {
            var holder = new UiNode();
            holder.ShowBonus(bonus, BiomeTypes.WildWest);
            // The texts checked next may not contain @ or {, which would be left over from a
            // placeholder that was not filled in.
            holder.GetInChildren<Image>().ShouldNotBeNull();
            (bonus.GetTitleText(BiomeTypes.WildWest) + bonus.GetDescriptionText(BiomeTypes.WildWest)).ShouldNotMatch("[@{]");
        }
    }
}
