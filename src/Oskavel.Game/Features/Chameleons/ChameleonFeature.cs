using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.Chameleons;

/// <summary>Tiles whose sides take the covers that they face.</summary>
public sealed class ChameleonFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<ChameleonManager>];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new ChameleonDevMenuContent()];
}
