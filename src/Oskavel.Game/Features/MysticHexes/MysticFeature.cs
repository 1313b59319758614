/*
 * Registers the mystic hexes with the game: their manager, two tutorial steps and the bot's moves.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Features.MysticHexes;

/// <summary>Stones that turn into land when enough tiles have been placed beside them.</summary>
public sealed class MysticFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<MysticManager>];

    /// <summary>
    /// The first step is tied to the BuriedStones layout by name, so renaming that layout means
    /// changing it here too.
    /// </summary>
    public override IReadOnlyList<ITemplate<TutorialStep>> TutorialSteps =>
    [
        StepTemplate.Of(static () => new MysticLevelTutorialStep { PredefineJsonNamesToStart = ["BuriedStones"] }),
        StepTemplate.Of<MysticTilesActivationGoalTutorialStep>(),
    ];

    public override IReadOnlyList<BotMoves> CreateBotMoves() => [new MysticBotMoves()];
}
