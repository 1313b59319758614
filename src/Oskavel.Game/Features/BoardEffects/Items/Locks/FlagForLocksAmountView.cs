/*
 * Plays one short pop-up, in which a single tween both lifts and fades the text before the object
 * goes back to the pool.
 */
using System.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Features.BoardEffects.Items.Locks;

/// <summary>A text that rises from a flag's sign, fades and returns to the pool.</summary>
public sealed class FlagForLocksAmountView : PoolableObject
{
    private const float Rise = 70;

    public required Label AmountLabel { get; init; }

    public required Group Group { get; init; }

    public void Initialize(string text, float duration)
    {
        (AmountLabel.Text, Object.LocalScale) = (text, Vector3.One);
        // The cube delays the fade: halfway, at a height of 35, the alpha is still 0.875.
        Tween.Between(0, 1, duration, at => (Group.Alpha, Object.LocalPosition) = (1 - at * at * at, new Vector3(0, Rise * at, 0)))
            .OnRealTime().TiedTo(this).OnComplete(ReturnToPool);
    }
}
