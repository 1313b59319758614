using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Oskavel.Game.Features.Bonuses;

/// <summary>Kinds of bonuses and, from 200 on, of boosters. Records hold their names, the stores of players their numbers.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum BonusTypes
{
    None = 0,
    UnlockUnique = 1,
    GiveTiles = 2,
    GiveStars = 3,
    GiveSolidTiles = 50,
    GiveFactory = 100,
    GiveTilesOfType = 110,
    TileRewardBooster = 200,
    KeyDiscount = 300,
    FactoryRewardBooster = 400,
    UniqueTileRewardBooster = 500,
    ProductionRewardBooster = 600,
    ProductionSimpleRewardBooster = 650,
    ProductionProgressBooster = 700,
    ProductionSimpleProgressBooster = 750,
    SuperTilesCompleteTilesRewardBooster = 800,
    MatchingRewardBooster = 850,
    BonusIndicatorDiscountBooster = 900,
    CoverWaveRewardBooster = 1000,
    CoverRollChanceBooster = 1100,
    CoverStarRewardBooster = 2000,
    SuperTileRewardBooster = 2100,
    SolidTilePlaceModificatorBooster = 2200,
    RotationBlockBooster = 2300,
    UselessTileBooster = 2400,
}
