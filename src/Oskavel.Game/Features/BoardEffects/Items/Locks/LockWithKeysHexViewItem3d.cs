/*
 * Shows on the board the keys that a lock still needs, in its group's colour.
 */
using Oskavel.Game.Features.BoardEffects.Kinds;

namespace Oskavel.Game.Features.BoardEffects.Items.Locks;

public sealed class LockWithKeysHexViewItem3d : LockHexViewItem3d, IMaxCountHexViewItem
{
    public override void Init(EffectBase effect)
    {
        base.Init(effect);
        if (effect is LockWithKeysEffect padlock)
            UseGroupColor(padlock.GetGroupId());
    }

    /// <summary>
    /// With 5 required and 2 collected the number is 3.
    /// </summary>
    public void SetCountLabel(int amount, int max, int last) => SetNumber(max - amount);
}
