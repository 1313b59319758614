/*
 * Adds one button to the developer menu that turns the points of interest on and off during a run.
 */
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

/// <summary>Switches the <see cref="PointsOfInterestManager"/>.</summary>
public sealed class PointsOfInterestDevMenuContent : DevMenuContent
{
    public override void AddContent() => _devMenu.CreateToggleButtonForManager<PointsOfInterestManager>("Enable", "Features/Points Of Interest");
}
