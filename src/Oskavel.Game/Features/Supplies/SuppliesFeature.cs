/*
 * Plugs supplies into the game by naming the manager to create and one tutorial step. The step
 * belongs to the "LostCaravan" layout.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;
using Oskavel.Game.Levels.Layouts;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Features.Supplies;

/// <summary>Tiles and coins that lie on sleeping tiles and under mystic stones.</summary>
public sealed class SuppliesFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<SuppliesManager>];

    /// <summary>
    /// The slot to fill is the zero hex, one step from the supplies at (1, 0), and
    /// PredefineTilesTutorialStep must be completed first.
    /// </summary>
    public override IReadOnlyList<ITemplate<TutorialStep>> TutorialSteps =>
    [
        StepTemplate.Of(static () => new SupplyTutorialStep
        {
            PredefineJsonNamesToStart = ["LostCaravan"],
            PrevStep = nameof(PredefineTilesTutorialStep),
            SupplyFocusGridPos = new HexCoord(1, 0),
            SupplyActivationPlaceGridPos = HexCoord.Zero,
        }),
    ];
}
