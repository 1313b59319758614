/*
 * Shows on the board the turns left until an area opens, in the level's looks for turn locks.
 */
using Oskavel.Game.Features.BoardEffects.Kinds;

namespace Oskavel.Game.Features.BoardEffects.Items.Locks;

public sealed class FlagForLocksTurnHexViewItem3d : FlagHexViewItem3d, ICountableHexViewItem
{
    protected override float UnlockTime => MainViewConfig.FlagWithTurnsUnlockAnimationTime;

    public override void Init(EffectBase effect)
    {
        base.Init(effect);
        UseTurnLooks();
        // Replaces at once the number that a pooled item may still show.
        if (effect is FlagForLocksTurnEffect flag)
            ShowNumber(flag.GetLastAmount());
    }

    public void SetCountLabel(int amount) => SetNumber(amount);
}
