/*
 * Maps each kind of bonus to two factories, one for the authored bonus and one for its balance
 * record. Both JSON converters pass the members of an object to Find and call the factory they
 * need, so one row makes a kind readable from the authored list and from the balance. The map is
 * built when the class is first used and is only read afterwards.
 */
using Newtonsoft.Json.Linq;
using Oskavel.Engine.App;
using Oskavel.Game.Features.Bonuses.Balance;
using Oskavel.Game.Features.Bonuses.BoosterKinds;
using Oskavel.Game.Features.Bonuses.Kinds;

namespace Oskavel.Game.Features.Bonuses;

/// <summary>The classes of each kind of bonus, for reading the authored list and the balance.</summary>
internal static class BonusKinds
{
    /// <summary>
    /// The key comes from a throwaway bonus of each kind, so the constructor of the bonus class
    /// alone decides it. ToDictionary throws on a repeated key: two rows whose bonuses report the
    /// same BonusType would make the static initializer fail, and every lookup with it.
    /// </summary>
    private static readonly Dictionary<BonusTypes, BonusKind> ByType = new[]
    {
        Kind<UnlockFeatureBonus, UnlockFeatureBonusBalanceData>(),
        Kind<GiveTilesBonus, GiveTilesBonusBalanceData>(),
        Kind<GiveScoreBonus, GiveScoreBonusBalanceData>(),
        Kind<GiveSolidTilesBonus, GiveSolidTilesBonusBalanceData>(),
        Kind<GetFactoryBonus, GetFactoryBonusBalanceBalanceData>(),
        Kind<GiveTilesOfTypeBonus, GiveTilesOfTypeBonusBalanceData>(),
        Kind<TileCountBooster, TileCountBoosterBalanceData>(),
        Kind<KeyDiscountBooster, KeyDiscountBoosterBalanceData>(),
        Kind<FactoryRewardBooster, FactoryRewardBoosterBalanceData>(),
        Kind<FeaturedRewardBooster, FeaturedRewardBoosterBalanceData>(),
        Kind<ProductionBuildingRewardBooster, ProductionBuildingRewardBoosterBalanceData>(),
        Kind<ProductionSimpleRewardBooster, ProductionSimpleRewardBoosterBalanceData>(),
        Kind<ProductionBuildingProgressBooster, ProductionBuildingProgressBoosterBalanceData>(),
        Kind<ProductionSimpleProgressBooster, ProductionSimpleProgressBoosterBalanceData>(),
        Kind<SuperTileCompleteTilesRewardBooster, SuperTileCompleteTilesRewardBoosterBalanceData>(),
        Kind<MatchingRewardBooster, MatchingRewardBoosterBalanceData>(),
        Kind<BonusIndicatorDiscountBooster, BonusIndicatorDiscountBoosterBalanceData>(),
        Kind<CoverWaveRewardBooster, CoverWaveRewardBoosterBalanceData>(),
        Kind<RollChanceBooster, RollChanceBoosterBalanceData>(),
        Kind<StarRewardBooster, StarRewardBoosterBalanceData>(),
        Kind<SuperTileRewardBooster, SuperTileRewardBoosterBalanceData>(),
        Kind<SolidTilePlaceModificatorBooster, SolidTilePlaceModificatorBoosterBalanceData>(),
        Kind<RotationBlockBooster, RotationBlockBoosterBalanceData>(),
        Kind<UselessTileBooster, UselessTileBoosterBalanceData>(),
    }.ToDictionary(kind => kind.CreateBonus().BonusType);

    /// <summary>The kind that a record names as its "BonusType"; null, with a logged error, when there is no such kind.</summary>
    public static BonusKind? Find(JObject members)
    {
        // A missing member gives null, which TryParse rejects, so it ends in the same logged error
        // as an unknown name.
        string? text = members["BonusType"]?.ToString();
        // TryParse is case-sensitive here, and it also accepts digits, even for a number that no
        // enum member has. The lookup in the map therefore has the last word on whether the kind
        // exists.
        if (Enum.TryParse(text, out BonusTypes type) && ByType.TryGetValue(type, out BonusKind? kind))
            return kind;

        Log.Error($"Unrecognised bonus {text}");
        return null;
    }

    private static BonusKind Kind<TBonus, TBalance>()
        where TBonus : Bonus, new()
        where TBalance : BonusBalanceBase, new() =>
        new(static () => new TBonus(), static () => new TBalance());

    public sealed record BonusKind(Func<Bonus> CreateBonus, Func<BonusBalanceBase> CreateBalance);
}
