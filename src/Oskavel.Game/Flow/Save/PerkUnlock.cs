using Oskavel.Game.Features.Skills;

namespace Oskavel.Game.Flow.Save;

public sealed record PerkUnlock(PerkTypes PerkType) : BaseUnlock
{
    public override UnlockType GetUnlockType() => UnlockType.Perk;
}
