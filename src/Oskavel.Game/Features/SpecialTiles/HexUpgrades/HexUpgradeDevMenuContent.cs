/*
 * Adds one toggle button to the developer menu, which switches the manager that lays out upgrade
 * pickups.
 */
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.SpecialTiles.HexUpgrades;

/// <summary>Switches the <see cref="HexUpgradeManager"/>.</summary>
public sealed class HexUpgradeDevMenuContent : DevMenuContent
{
    public override void AddContent() => _devMenu.CreateToggleButtonForManager<HexUpgradeManager>("HexUpgrade", "Features/HexUpgrades");
}
