using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Oskavel.Game.Flow.Scores;

/// <summary>What the score bar pays. Records hold the names.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum ScoreRewardTypes
{
    Tiles = 0,
    Keys = 1,
    ProdTile = 2,
    UniqTile = 3,
    Chameleon = 4,
    Stash = 5,
    Eraser = 6,
    Hint = 7,
    Bonus = 8,
    BonusTile = 9,
    SuperTile = 10,
    Soft = 11,
}
