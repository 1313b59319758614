using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.Walking;

/// <summary>The ground on which travellers and creatures move.</summary>
public sealed class WalkingFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<GameLocalNavMeshBuilder>];
}
