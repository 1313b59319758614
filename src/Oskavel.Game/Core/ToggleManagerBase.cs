using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using R3;

namespace Oskavel.Game.Core;

/// <summary>
/// A manager whose feature can be switched off. When it starts it decides once: by the lock that a developer has stored,
/// else by the feature's remote setting, else by its authored one.
/// </summary>
public abstract class ToggleManagerBase<TConfig> : ManagerBase<TConfig>, IToggleManager
    where TConfig : ToggleManagerConfigBase, new()
{
    /// <summary>Subscriptions that end whenever the feature is switched off.</summary>
    protected readonly CompositeDisposable _toggleCompositeDisposable = new();

    private readonly ReactiveValue<bool> _isEnabled = new();

    /// <summary>Changes after the feature has been switched, so subscribers see the finished state.</summary>
    public ReadOnlyReactiveValue<bool> IsEnabledReactiveProperty => _isEnabled;

    public bool IsEnabled() => _isEnabled.Value;

    public string GetEnableKey() => $"{GetManagerId()}_Enabled";

    public void SetEnable(bool isEnable, bool devLockState)
    {
        if (_isEnabled.Value != isEnable)
        {
            if (isEnable)
            {
                OnManagerEnabled();
            }
            else
            {
                if (!IsDestroyed && this is ISavedWithLevel feature)
                    Runtime.Current.World.Find<GameManager>()?.Session.Value?.Keep(feature);
                OnManagerDisabled();
            }

            _isEnabled.Value = isEnable;
        }

        if (!devLockState)
            return;

        Runtime.Current.Preferences.SetInt(GetEnableKey(), isEnable ? 1 : 0);
        GameDebug.LogWarning($"Manager [{GetManagerId()}] state changed Manually to {isEnable}");
    }

    protected override void OnStart()
    {
        base.OnStart();
        SetEnable(GetInitialState(), devLockState: false);
    }

    protected override void OnDestroy()
    {
        _toggleCompositeDisposable.Dispose();
        // Complete the subscribers first, so that they don't take the manager's destruction for a switch-off.
        _isEnabled.Dispose();
        try
        {
            SetEnable(false, devLockState: false);
        }
        finally
        {
            base.OnDestroy();
        }
    }

    /// <summary>Whether the feature has a remote setting, and its value; above 0 is on.</summary>
    protected virtual bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = 0;
        return false;
    }

    /// <summary>Called when the feature is switched on, to make the subscriptions that end when it is switched off.</summary>
    protected virtual void OnManagerEnabled() => GameDebug.Log($"Manager [{GetManagerId()}] Enabled");

    /// <summary>Called when the feature is switched off, to undo what it did.</summary>
    protected virtual void OnManagerDisabled()
    {
        _toggleCompositeDisposable.Clear();
        GameDebug.Log($"Manager [{GetManagerId()}] Disabled");
    }

    private bool GetInitialState()
    {
        string key = GetEnableKey();
        if (Runtime.Current.Preferences.Has(key))
        {
            bool isLockedOn = Runtime.Current.Preferences.GetInt(key) > 0;
            Log.Warning($"Manager [{GetManagerId()}] was changed manually from DevMenu. Enabled:{isLockedOn}");
            return isLockedOn;
        }

        if (QuendleExt.IsQuendleEnabled && GetRemoteConfigEnableState(out int remoteState))
            return remoteState > 0;
        return Config.IsEnabled;
    }
}
