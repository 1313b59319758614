/*
 * Adds a button to the developer menu that toggles ConstructionManager, under its own Features
 * tab.
 */
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.Construction;

public sealed class ConstructionManagerDevMenuContent : DevMenuContent
{
    public override void AddContent() =>
        _devMenu.CreateToggleButtonForManager<ConstructionManager>("Construction Manager", "Features/Construction Manager");
}
