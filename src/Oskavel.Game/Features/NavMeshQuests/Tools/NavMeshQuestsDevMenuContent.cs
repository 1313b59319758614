/*
 * Adds a developer menu button that toggles the manager of the navigation quests.
 */
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.NavMeshQuests.Tools;

public sealed class NavMeshQuestsDevMenuContent : DevMenuContent
{
    public override void AddContent() => _devMenu.CreateToggleButtonForManager<NavMeshQuestManager>("Enable NavMesh Quests", "Features/NavMesh Quests");
}
