using Oskavel.Engine.Scenes;
using R3;

namespace Oskavel.Game.Core;

/// <summary>
/// The one component of the game scene that runs a feature. It finds the peers that it needs when it wakes, by searching
/// the scene, and keeps them.
/// </summary>
public abstract class ManagerBase<TConfig> : Component, IManager
    where TConfig : ManagerConfigBase, new()
{
    /// <summary>Subscriptions that live as long as the manager.</summary>
    protected readonly CompositeDisposable _compositeDisposable = new();

    private TConfig? _config;

    /// <summary>The authored settings; they can be replaced before the manager wakes.</summary>
    public TConfig Config
    {
        get => _config ??= ConfigAssets.Get<TConfig>();
        set => _config = value;
    }

    public string GetManagerId() => GetType().Name;

    // Read now, so that a fault in the file shows at the start and not during play.
    protected override void OnWake() => _config ??= ConfigAssets.Get<TConfig>();

    protected override void OnDestroy() => _compositeDisposable.Dispose();
}
