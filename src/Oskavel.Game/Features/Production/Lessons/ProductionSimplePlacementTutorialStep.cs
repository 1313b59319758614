/*
 * Gives the shared placement lesson its production messages, the name of its spawn step, and the
 * manager, which is looked up on first use and then kept.
 */
using Oskavel.Engine.App;

namespace Oskavel.Game.Features.Production.Lessons;

/// <summary>Explains the first production tile.</summary>
public sealed class ProductionSimplePlacementTutorialStep() : BuildingPlacementTutorialStep(
    nameof(ProductionSimpleSpawnTutorialStep), "tutorial_production_tile", "tutorial_production_slot", "tutorial_production_confirm")
{
    protected override IBuildingSource Source => field ??= Runtime.Current.World.Require<ProductionSimpleManager>();
}
