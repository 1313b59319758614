/*
 * Shows on the board how many keys an area still needs, in the colour of its key group.
 */
using Oskavel.Game.Features.BoardEffects.Kinds;

namespace Oskavel.Game.Features.BoardEffects.Items.Locks;

public sealed class FlagForLocksHexViewItem3d : FlagHexViewItem3d, IMaxCountHexViewItem
{
    protected override float UnlockTime => MainViewConfig.FlagWithKeysUnlockAnimationTime;

    public override void Init(EffectBase effect)
    {
        base.Init(effect);
        if (effect is not FlagForLocksEffect flag)
            return;

        UseGroupColor(flag.GetGroupId());
        // Uses the count before the last change, so 5 required and 2 last gives 3 until
        // SetCountLabel brings the present number.
        ShowNumber(flag.GetMaxAmount() - flag.GetLastAmount());
        if (LevelLooks is { } looks)
            AmountLabel.Material!.Color = looks.LockWithKeysTextColor;
    }

    public void SetCountLabel(int amount, int max, int last) => SetNumber(max - amount);
}
