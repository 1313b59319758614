/*
 * Adds a developer menu button that switches the roads manager on and off.
 */
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.Production.Roads;

public sealed class RoadsDevMenuContent : DevMenuContent
{
    public override void AddContent() => _devMenu.CreateToggleButtonForManager<RoadsManager>("Roads", "Features/Roads");
}
