/*
 * Sets up the shared spawn step for quest tiles, with the quest manager as building source.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Production.Lessons;

namespace Oskavel.Game.Features.Quests.Lessons;

/// <summary>Deals the first quest tile.</summary>
public sealed class ProductionBuildingSpawnTutorialStep : BuildingSpawnTutorialStep<ProductionBuildingPlacementTutorialStep>
{
    protected override IBuildingSource Source => field ??= Runtime.Current.World.Require<QuestManager>();

    /// <summary>
    /// Read from the game config at each access, whereas Source is looked up once and kept.
    /// </summary>
    protected override int FirstLevelId => QuendleExt.GetQuendleGameConfig().game_tutorial_production_tile_spawn_progress;
}
