using Newtonsoft.Json;
using Oskavel.Game.Features.Bonuses;

namespace Oskavel.Game.Levels.Rules;

/// <summary>Now and then a tile comes that fits nowhere.</summary>
public sealed class UselessTileRule() : LevelRulesData(BonusTypes.UselessTileBooster), IUsedRule, ITurnRule
{
    [JsonProperty]
    public int UsedCount { get; set; }

    [JsonProperty]
    public int TurnCount { get; set; }
}
