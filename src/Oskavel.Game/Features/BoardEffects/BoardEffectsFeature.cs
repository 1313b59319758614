/*
 * Registers the feature with the game: its manager, a developer menu page, a check of the throwing
 * settings, bot moves, and the validators for keys, locks and item drops in level data.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.DevTools.Tools.Validation.Levels;
using Oskavel.Game.Features.BoardEffects.Throwing;
using Oskavel.Game.Features.BoardEffects.Tools;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>Treasures, keys and locks on the empty cells of the board.</summary>
public sealed class BoardEffectsFeature : Feature
{
    /// <summary>
    /// Hands over a factory, not a manager, so the scene object comes into being when the factory
    /// is called.
    /// </summary>
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<BoardEffectsManager>];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new BoardEffectsDevMenuContent()];

    public override IReadOnlyList<ValidationBase> CreateValidations() => [new ThrowingValidation()];

    public override IReadOnlyList<BotMoves> CreateBotMoves() => [new BoardEffectsBotMoves()];

    public override IReadOnlyList<LevelDataValidatorBase> CreateLevelValidators() => [new KeyLockValidatorBase(), new ItemDropValidatorBase()];
}
