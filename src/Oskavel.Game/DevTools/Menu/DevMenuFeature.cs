using Oskavel.Game.DevTools.Menu.Pages;
using Oskavel.Game.Features;

namespace Oskavel.Game.DevTools.Menu;

/// <summary>The pages of the developer menu that belong to no single feature.</summary>
public sealed class DevMenuFeature : Feature
{
    public override IReadOnlyList<DevMenuContent> CreateDevPages() =>
    [
        new GameDevMenuContent(),
        new LocalizationDevMenu(),
        new UIDevMenuContent(),
        new UIScreensDevMenuContent(),
        new CreativesDevMenuContent(),
        new DebugDevMenuContent(),
        new CameraControllerDevMenuContent(),
        new ShadowsDevMenuContent(),
        new AudioDevMenuContent(),
    ];
}
