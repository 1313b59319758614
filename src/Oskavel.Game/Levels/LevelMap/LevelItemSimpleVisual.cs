using Oskavel.Engine.App;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>A level that says no more than its state. One that has just opened before the player's eyes celebrates that.</summary>
public sealed class LevelItemSimpleVisual : LevelItemVisualBase
{
    public AuthoredTween? UnlockTweenAnim { get; init; }

    public SoundPlacements UnlockLevelSoundPlacement { get; init; } = SoundPlacements.UI_LEVEL_UNLOCK;

    public override void OnAfterRentFromPool()
    {
        base.OnAfterRentFromPool();
        if (UnlockTweenAnim == null || Runtime.Current.World.Find<MainMenuManager>()?.State.Value != MainMenuStates.Map)
            return;

        UnlockTweenAnim.Restart();
        SoundManager.Instance.PlaySound(UnlockLevelSoundPlacement);
    }
}
