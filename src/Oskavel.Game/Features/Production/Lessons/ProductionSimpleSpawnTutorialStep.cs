using Oskavel.Engine.App;
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.Production.Lessons;

/// <summary>Deals the first production tile.</summary>
public sealed class ProductionSimpleSpawnTutorialStep : BuildingSpawnTutorialStep<ProductionSimplePlacementTutorialStep>
{
    /// <summary>The id of the first level in which it starts, where no remote setting says otherwise.</summary>
    public int ProgressToSpawn { get; init; } = 2;

    protected override ProductionSimpleManager Source => field ??= Runtime.Current.World.Require<ProductionSimpleManager>();

    protected override int FirstLevelId => QuendleExt.Remote?.game_tutorial_production_simple_tile_spawn_progress ?? ProgressToSpawn;

    public override bool CanStartStep() => !Source.Config.IsFeatureHibernated && base.CanStartStep();
}
