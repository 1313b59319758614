using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.Production;

/// <summary>Buildings that grow with the land around them, and the rewards drawn on matching sides.</summary>
public sealed class ProductionFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers =>
    [
        ManagerObject.Of<ProductionSimpleManager>,
        ManagerObject.Of<RewardDrawer>,
    ];
}
