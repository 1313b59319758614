using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.NavMeshQuests;

/// <summary>Paths that the player builds for those who wait on the board.</summary>
public sealed class NavMeshQuestsFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<NavMeshQuestManager>];
}
