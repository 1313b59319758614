/*
 * Names one perk as an unlock, told apart by UnlockType.Perk.
 */
using Oskavel.Game.Features.Talents;

namespace Oskavel.Game.Flow.Save;

public sealed record PerkUnlock(PerkTypes PerkType) : BaseUnlock
{
    public override UnlockType GetUnlockType() => UnlockType.Perk;
}
