/*
 * Plugs production into the game through lists that are each built anew when asked for: factories
 * for the three managers, a developer page for buildings and one for roads, bot moves, a level
 * validator, and the goal types that the current configuration rules out.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.DevTools.Tools.Validation.Levels;
using Oskavel.Game.Features.Production.Roads;
using Oskavel.Game.Levels.Goals;

namespace Oskavel.Game.Features.Production;

/// <summary>Buildings that grow with the land around them, and the rewards drawn on matching sides.</summary>
public sealed class ProductionFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers =>
    [
        ManagerObject.Of<ProductionSimpleManager>,
        ManagerObject.Of<RewardDrawer>,
        ManagerObject.Of<RoadsManager>,
    ];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new ProductionSimpleDevMenu(), new RoadsDevMenuContent()];

    public override IReadOnlyList<BotMoves> CreateBotMoves() => [new ProductionBotMoves()];

    public override IReadOnlyList<LevelDataValidatorBase> CreateLevelValidators() => [new ProductionValidatorBase()];

    /// <summary>
    /// The config is read on each call. A value of 0 gives a list with GetProductionIncome;
    /// anything else, such as 1, gives an empty list.
    /// </summary>
    public override IReadOnlyList<GoalType> GetUnsupportedGoalTypes() =>
        QuendleExt.GetQuendleGameConfig().game_feature_prod_simple_enabled == 0 ? [GoalType.GetProductionIncome] : [];
}
