using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Features.Bonuses.Balance;

/// <summary>The record of a bonus that is bound to a cover.</summary>
public abstract class CoverBonusBalanceBase(BonusTypes bonusType) : BonusBalanceBase(bonusType)
{
    [JsonConverter(typeof(StringEnumConverter))]
    public CoverTypes CoverType { get; set; }

    public override int GetId() => base.GetId() + (int)CoverType;

    public override string ToString() => $"{base.ToString()} for [{CoverType}]";
}
