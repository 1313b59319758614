using Newtonsoft.Json.Linq;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.Features.Bonuses;

/// <summary>Reads each authored bonus as the kind that its "BonusType" names; an unknown kind is read as null.</summary>
public sealed class BonusConverter : KindConverter<Bonus>
{
    protected override Bonus? Create(JObject members) => BonusKinds.Find(members)?.CreateBonus();
}
