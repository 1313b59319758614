using Oskavel.Engine.Numerics;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features.Bonuses.BoosterKinds;
using Oskavel.Game.Features.Bonuses.Kinds;
using Oskavel.Game.Features.Bonuses.Views;

namespace Oskavel.Game.Features.Bonuses;

/// <summary>Takes the bonus with the highest merit, unless the bot is set to take none.</summary>
public sealed class BonusesBotMoves : BotMoves
{
    public override IEnumerable<PopupAnswer> Answers => [PopupAnswer.For<BonusSelectionPopupBase>(Answer)];

    /// <summary>The index of the first bonus with the highest merit.</summary>
    /// <param name="intelligence">The probability that a merit counts at all.</param>
    public static int ChooseBestBonus(IReadOnlyList<Bonus> bonuses, float intelligence)
    {
        List<int> merits = [.. bonuses.Select(bonus => GlobalRandom.Range(0f, 1f) is > 0 and var roll && roll <= intelligence ? MeritOf(bonus) : 0)];
        return merits.IndexOf(merits.Max());
    }

    private static int MeritOf(Bonus bonus) => bonus switch
    {
        TileCountBooster => 15,
        StarRewardBooster => 10,
        FactoryRewardBooster => 8,
        FeaturedRewardBooster => 7,
        GiveTilesBonus => 6,
        GetFactoryBonus => 5,
        UnlockFeatureBonus => 4,
        KeyDiscountBooster => 3,
        RollChanceBooster => 2,
        _ => 0,
    };

    private void Answer(BonusSelectionPopupBase popup)
    {
        IReadOnlyList<Bonus> bonuses = popup.GetCurrentBonuses();
        if (Bot.Settings.AutoGetBonus <= 0 || bonuses.Count == 0)
        {
            popup.CloseWithResult(null);
            return;
        }

        int best = ChooseBestBonus(bonuses, Bot.Settings.Intelligence);
        GameDebug.Log($"Bonus selected: {bonuses[best].GetTitleText(popup.Biome)}");
        popup.AutoSelectBonus(best);
    }
}
