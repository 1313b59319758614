/*
 * Lists what the feature adds to the game: its manager, a developer page, bot moves and a level
 * validator.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.DevTools.Tools.Validation.Levels;
using Oskavel.Game.Features.NavMeshQuests.Tools;

namespace Oskavel.Game.Features.NavMeshQuests;

/// <summary>Paths that the player builds for those who wait on the board.</summary>
public sealed class NavMeshQuestsFeature : Feature
{
    /// <summary>
    /// Hands over a factory, not an object, so the manager comes into being when the caller invokes
    /// it.
    /// </summary>
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<NavMeshQuestManager>];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new NavMeshQuestsDevMenuContent()];

    public override IReadOnlyList<BotMoves> CreateBotMoves() => [new NavMeshQuestsBotMoves()];

    public override IReadOnlyList<LevelDataValidatorBase> CreateLevelValidators() => [new NavQuestValidatorBase()];
}
