using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.ClosedAreas;

/// <summary>Stars for an area that is enclosed on all sides. It ships switched off, in AreasManagerConfig.json.</summary>
public sealed class ClosedAreasFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<AreasManager>];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new AreasDevMenuContent()];
}
