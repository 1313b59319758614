using Newtonsoft.Json;
using Oskavel.Game.Features.Bonuses;

namespace Oskavel.Game.Levels.Rules;

/// <summary>Some tiles come frozen: they can't be turned.</summary>
public sealed class RotationBlockRule() : LevelRulesData(BonusTypes.RotationBlockBooster), IUsedRule
{
    [JsonProperty]
    public int UsedCount { get; set; }
}
