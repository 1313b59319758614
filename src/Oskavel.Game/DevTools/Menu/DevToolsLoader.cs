using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;

namespace Oskavel.Game.DevTools.Menu;

/// <summary>Creates the developer tools in developer mode. Otherwise nothing of them exists, and no page is created.</summary>
/// <param name="pages">Enumerated each time the tools are created.</param>
public sealed class DevToolsLoader(IEnumerable<DevMenuContent> pages) : Component
{
    private DevTools? _devTools;

    protected override void OnEnable()
    {
        if (GameModel.DevModeEnabled)
            _devTools = DevTools.Create(Object, pages);
    }

    protected override void OnDisable() => _devTools?.Object.Destroy();
}
