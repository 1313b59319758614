using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.SpecialTiles.BonusTiles;

/// <summary>Tiles that keep a booster active while they lie on the board.</summary>
public sealed class BonusTilesFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<BonusTilesManager>];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new BonusTilesDevMenuContent()];
}
