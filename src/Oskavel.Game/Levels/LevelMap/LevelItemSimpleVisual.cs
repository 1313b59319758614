using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Core;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>Shows only a level's state.</summary>
public sealed class LevelItemSimpleVisual : LevelItemVisualBase
{
    /// <summary>Null for a state without an animation.</summary>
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
