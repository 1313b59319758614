/*
 * Sets up the shared placement step for quest tiles by naming the spawn step it belongs with and
 * its three tutorial keys. The quest manager is its building source.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Production.Lessons;

namespace Oskavel.Game.Features.Quests.Lessons;

/// <summary>Explains the first quest tile.</summary>
public sealed class ProductionBuildingPlacementTutorialStep() : BuildingPlacementTutorialStep(
    nameof(ProductionBuildingSpawnTutorialStep), "tutorial_quest_tile", "tutorial_quest_slot", "tutorial_quest_confirm")
{
    protected override IBuildingSource Source => field ??= Runtime.Current.World.Require<QuestManager>();
}
