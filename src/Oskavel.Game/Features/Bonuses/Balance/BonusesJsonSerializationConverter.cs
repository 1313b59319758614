using Newtonsoft.Json.Linq;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.Features.Bonuses.Balance;

/// <summary>Reads each balance record as the kind that its "BonusType" names; an unknown kind is read as null.</summary>
public sealed class BonusesJsonSerializationConverter : KindConverter<BonusBalanceBase>
{
    protected override BonusBalanceBase? Create(JObject members) => BonusKinds.Find(members)?.CreateBalance();
}
