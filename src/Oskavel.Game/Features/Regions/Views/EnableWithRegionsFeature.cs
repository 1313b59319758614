/*
 * Ties VisualRoot to the manager's enabled state from waking until destruction. If no manager is
 * found, nothing is followed and VisualRoot stays as it was.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Features.Regions.Views;

/// <summary>Shows an object while regions are switched on.</summary>
public sealed class EnableWithRegionsFeature : Component
{
    private IDisposable? _following;

    public required SceneObject VisualRoot { get; init; }

    protected override void OnWake() =>
        _following = Runtime.Current.World.Find<RegionsManager>()?.IsEnabledReactiveProperty.Subscribe(VisualRoot.SetActive);

    protected override void OnDestroy() => _following?.Dispose();
}
