/*
 * Adds a developer menu toggle that switches AreasManager on or off.
 */
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.ClosedAreas;

public sealed class AreasDevMenuContent : DevMenuContent
{
    public override void AddContent() => _devMenu.CreateToggleButtonForManager<AreasManager>("Enable Closed Areas", "Features/Closed Areas");
}
