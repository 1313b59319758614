using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.SpecialTiles.HexUpgrades;

/// <summary>Pickups on a grown board that make a tile grow.</summary>
public sealed class HexUpgradesFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<HexUpgradeManager>];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new HexUpgradeDevMenuContent()];
}
