using Oskavel.Game.DevTools.Menu.Pages;
using Oskavel.Game.Features;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.DevTools.Menu;

/// <summary>The pages of the developer menu for what every game has: its levels, lessons, interface, camera and sound.</summary>
public sealed class DevMenuFeature : Feature
{
    public override IReadOnlyList<DevMenuContent> CreateDevPages() =>
    [
        new GameDevMenuContent(),
        new TilesDevMenuContent(),
        new UselessTileDevMenuContent(),
        new LocalizationDevMenu(),
        new TutorialDevMenuContent(),
        new UIDevMenuContent(),
        new UIScreensDevMenuContent(),
        new CreativesDevMenuContent(),
        new AdvertisementsDevMenuContent(),
        new DebugDevMenuContent(),
        new CameraControllerDevMenuContent(),
        new ShadowsDevMenuContent(),
        new AudioDevMenuContent(),
    ];
}
