/*
 * Shows a lock's count on the board in the level's turn looks, and leaves the blinking to its
 * base.
 */
using Oskavel.Game.Features.BoardEffects.Kinds;

namespace Oskavel.Game.Features.BoardEffects.Items.Locks;

public sealed class LockWithTurnsHexViewItem3d : LockHexViewItem3d, ICountableHexViewItem
{
    public override void Init(EffectBase effect)
    {
        base.Init(effect);
        UseTurnLooks();
    }

    public void SetCountLabel(int amount) => SetNumber(amount);
}
