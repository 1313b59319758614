using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.Quests;

/// <summary>
/// The variant of productions that throws its tiles onto the board. It ships switched off: set <c>game_feature_prodbuildings_enabled</c>
/// to 1 and <c>game_feature_prod_simple_enabled</c> to 0.
/// </summary>
public sealed class QuestsFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<QuestManager>];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new QuestDevMenu()];
}
