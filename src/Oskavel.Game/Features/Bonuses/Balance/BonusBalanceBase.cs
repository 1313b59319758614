using Newtonsoft.Json;

namespace Oskavel.Game.Features.Bonuses.Balance;

/// <summary>The tunable numbers of the bonus with the same id. A bonus without a record is never offered.</summary>
[JsonConverter(typeof(BonusesJsonSerializationConverter))]
public abstract class BonusBalanceBase(BonusTypes bonusType)
{
    [JsonProperty(Order = -2)]
    public BonusTypes BonusType { get; } = bonusType;

    /// <inheritdoc cref="Bonus.MaxCount"/>
    public int MaxCount { get; set; } = -1;

    public float Weight { get; set; } = 1;

    public virtual int GetId() => (int)BonusType;

    public override string ToString() => $"{BonusType} (id:{GetId()})";
}
