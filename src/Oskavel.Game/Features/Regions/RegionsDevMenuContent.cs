/*
 * Adds one toggle to the developer menu that switches the regions' manager.
 */
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.Regions;

public sealed class RegionsDevMenuContent : DevMenuContent
{
    public override void AddContent() => _devMenu.CreateToggleButtonForManager<RegionsManager>("Regions", "Features/Regions");
}
