using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Game.Flow.Shell;

/// <summary>Whenever the player comes to the map, releases the idle objects and the meshes that a level or the gallery has left behind.</summary>
public sealed class MemoryReleaser : Component
{
    private IDisposable? _subscription;

    // In the next frame, when the board or the window that was left has returned its objects.
    protected override void OnStart() => _subscription = Runtime.Current.World.Require<MainMenuManager>().State
        .Where(static state => state == MainMenuStates.Map)
        .DelayFrame(1)
        .Subscribe(static _ =>
        {
            Pool.Instance.DestroyIdleObjects();
            ArtCache.Current.Clear();
        });

    protected override void OnDestroy() => _subscription?.Dispose();
}
