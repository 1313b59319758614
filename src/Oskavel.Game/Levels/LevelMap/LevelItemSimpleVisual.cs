using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sounds;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>Shows only a level's state.</summary>
public sealed class LevelItemSimpleVisual : LevelItemVisualBase
{
    /// <summary>Plays whenever the visual is rented; null for a state that has no such animation.</summary>
    public AuthoredTween? UnlockTweenAnim { get; init; }

    public ITemplate<PoolableFx>? UnlockEffect { get; init; }

    public SoundPlacements UnlockLevelSoundPlacement { get; init; } = SoundPlacements.UI_LEVEL_UNLOCK;

    public override void OnAfterRentFromPool()
    {
        base.OnAfterRentFromPool();
        if (UnlockTweenAnim == null)
            return;

        UnlockTweenAnim.Restart();
        // Tokens are also rented while the game starts and during a level, while the map is hidden.
        if (Runtime.Current.World.Require<GameManager>().GameState.Value != GameStates.MainMenu)
            return;

        SoundManager.Instance.PlaySound(UnlockLevelSoundPlacement);
        if (UnlockEffect != null)
            Pool.Instance.CreateObject(UnlockEffect, Object);
    }
}
