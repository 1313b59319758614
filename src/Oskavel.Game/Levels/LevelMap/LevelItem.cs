/*
 * Shows a Classic level by renting a pooled visual for its type and state. The base class calls
 * ShowState when the state changes and Refresh when a save may have changed what to show. Both
 * look for the fitting entry of StateConfigs through FindConfig, but only ShowState returns the
 * old visual to the pool and rents the next.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>A level of the Classic skin: a token that floats over the map.</summary>
public sealed class LevelItem : LevelItemBase, IInteractable
{
    private StateConfig? _shownConfig;
    private LevelItemVisualBase? _currentVisual;
    private Tween? _tweenerAnimation;

    /// <summary>What a level can look like.</summary>
    public enum States
    {
        Locked = 0,
        Unlocked = 1,
        Started = 2,
        Completed = 3,
    }

    public required SceneObject VisualRoot { get; init; }

    public required IReadOnlyList<StateConfig> StateConfigs { get; init; }

    public void Interact() => OnPlayButtonPressed();

    protected override void ShowState()
    {
        _currentVisual?.ReturnToPool();
        _currentVisual = null;
        _shownConfig = FindConfig();
        if (_shownConfig == null)
            return;

        _currentVisual = Pool.Instance.CreateObject(_shownConfig.Prefab, VisualRoot);
        _currentVisual!.Object.LocalScale = Vector3.One;
        _currentVisual.Init(Level, IsGoalsActive);
    }

    protected override void Refresh()
    {
        // Any save call leads here, also one for another level. Renting the same visual again
        // would replay its unlock animation, so an unchanged config is left alone.
        if (FindConfig() != _shownConfig)
            ShowState();
    }

    protected override void PlayLockedAnimation()
    {
        // Rewinding before the kill undoes a shake that is cut short, so repeated taps don't start
        // from a distorted scale.
        _tweenerAnimation?.Rewind();
        _tweenerAnimation?.Kill();
        _tweenerAnimation = Object.ShakeScale(0.3f, 0.3f);
    }

    protected override void OnDestroy()
    {
        _tweenerAnimation?.Kill();
        base.OnDestroy();
    }

    private StateConfig? FindConfig()
    {
        States state = LevelState switch
        {
            LevelStates.Unlocked => HasSave ? States.Started : States.Unlocked,
            LevelStates.Complete => States.Completed,
            _ => States.Locked,
        };
        return StateConfigs.FirstOrDefault(config => config.LevelType == Level.LevelType && config.State == state);
    }

    public sealed record StateConfig(LevelTypes LevelType, States State, ITemplate<LevelItemVisualBase> Prefab);
}
