/*
 * Decides whether a shop offer or coupon condition holds at this moment. IsOfferConditionsValid
 * picks a test by the condition's type and reads saved counters, progress, the shop or the running
 * session for it. Repeating conditions go through IsMultiple, and the biome condition asks
 * GetCurrentLevel for the level to compare. The checker keeps no results, so each call sees the
 * current state and may answer differently from the last.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Conditions;

namespace Oskavel.Game.Monetization.SpecialOffers;

/// <summary>Tests the conditions of offers and coupons against the player's profile and the running level.</summary>
public sealed class ShopOfferConditionsChecker(ShopManager shopManager)
{
    /// <summary>
    /// The managers are looked up once, while the checker is being constructed, so the world must
    /// already hold them by then.
    /// </summary>
    private readonly GameManager _gameManager = Runtime.Current.World.Require<GameManager>();
    private readonly MonetizationManager _monetizationManager = Runtime.Current.World.Require<MonetizationManager>();
    private readonly LevelsManager _levelsManager = Runtime.Current.World.Require<LevelsManager>();

    /// <summary>
    /// Read from the saved parameters at each check, with 0 when nothing is stored, so a new
    /// purchase counts at once.
    /// </summary>
    private static int BoughtTotalCount => GameModel.GetIntParam(GameKeys.Shop.BoughtTotalCount, 0).Value;

    /// <summary>
    /// Null passes, and so does the limit of showings, which <see cref="ShopOffersController"/> tests. The "minimum" launch count and
    /// gem count are upper bounds.
    /// </summary>
    public bool IsOfferConditionsValid(OfferConditionBase? condition) => condition switch
    {
        InterstitialCountCondition ads => IsMultiple(_monetizationManager.InterstitialShowedCount, ads.ShowEveryInterstitialCount),
        ProgressToShowOfferCondition { ProgressToShow: var range } => range.X <= GameModel.Progress && GameModel.Progress <= range.Y,
        MinLaunchCountOfferCondition launches => GameModel.GetIntParam(GameKeys.Analytics.LaunchCount, 0).Value <= launches.MinLaunchCountToShow,
        MinHardCountOfferCondition gems => GameModel.AmountOf(GameResourceTypes.HardCurrency) <= gems.MinHardCountToShow,
        BoughtOfferOfCondition bought => shopManager.IsProductBought(bought.BoughtOfferName),
        BoosterOfTypeOfferCondition skill => GameModel.AmountOf(SkillsManager.GetSkillChargesKey(skill.BoosterType)) <= skill.BoosterCount,
        ProductsBoughtCountOfferCondition purchases => BoughtTotalCount >= purchases.MinProductsBoughtCount,
        MaxBoughtCountOfferCondition purchases => BoughtTotalCount <= purchases.MaxProductsBoughtCount,
        BiomeOfTypeOfferCondition biome => GetCurrentLevel()?.Biome == biome.BiomeType,
        EveryTurnOfferCondition turns => _gameManager.Session.Value?.Turn.Value is { } turn and not 0 && IsMultiple(turn, turns.TurnDelay),
        EveryNProgressOfferCondition levels =>
            GameModel.Progress >= levels.StartProgress && IsMultiple((long)GameModel.Progress - levels.StartProgress, levels.Progress),
        TimeSinceLastPurchaseCondition pause =>
            Runtime.Current.Clock.UtcNow - StoredTime.GetBinary(GameKeys.Shop.LastPurchaseTimestamp) >= pause.MinTime,
        _ => true,
    };

    /// <summary>
    /// A step of 0 would divide by zero, so it matches the value 0 and nothing else. With a step of
    /// 3, the values 0, 3 and 6 pass and 4 fails. Because 0 passes for any step, the turn condition
    /// excludes turn 0 before calling this. For progress the start is subtracted first: start 5 and
    /// step 3 pass at 5, 8 and 11.
    /// </summary>
    private static bool IsMultiple(long value, int step) => step == 0 ? value == 0 : value % step == 0;

    /// <summary>The level that runs, else the next main level. Null in an endless land.</summary>
    private Level? GetCurrentLevel() => _gameManager.Session.Value switch
    {
        null => _levelsManager.GetOrCreateLevel(LevelTypes.Main, GameModel.Progress),
        { LevelType: LevelTypes.Endless } => null,
        var session => _levelsManager.GetOrCreateLevel(session.LevelType, session.Id),
    };
}
