using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Core;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>A level that says no more than its state.</summary>
public sealed class LevelItemSimpleVisual : LevelItemVisualBase
{
    /// <summary>None for a state that is no reason to celebrate.</summary>
    public AuthoredTween? UnlockTweenAnim { get; init; }

    public ITemplate<PoolableFx>? UnlockEffect { get; init; }

    public SoundPlacements UnlockLevelSoundPlacement { get; init; } = SoundPlacements.UI_LEVEL_UNLOCK;

    public override void Celebrate()
    {
        if (UnlockTweenAnim == null)
            return;

        UnlockTweenAnim.Restart();
        SoundManager.Instance.PlaySound(UnlockLevelSoundPlacement);
        if (UnlockEffect != null)
            Pool.Instance.CreateObject(UnlockEffect, Object);
    }
}
