using Newtonsoft.Json;
using Oskavel.Game.Features.Bonuses;

namespace Oskavel.Game.Levels.Rules;

/// <summary>Makes one level special: it begins with a bonus or booster of a kind.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(LevelRuleSerializationConverter))]
public abstract class LevelRulesData(BonusTypes bonusType)
{
    [JsonProperty("Type", Order = -2)]
    public BonusTypes BonusType { get; } = bonusType;
}
