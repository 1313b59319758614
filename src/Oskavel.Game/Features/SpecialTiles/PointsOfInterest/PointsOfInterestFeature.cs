using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

/// <summary>Signs on places that have long stayed free, which pay for the tile that fills them.</summary>
public sealed class PointsOfInterestFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<PointsOfInterestManager>];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new PointsOfInterestDevMenuContent()];
}
