/*
 * Registers what chests add to the game: the manager that opens them, the popup that shows them,
 * the bot's answer to that popup, a developer page and the data checks.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.Features;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Rewards.Chests;

/// <summary>Chests and what is in them.</summary>
public sealed class ChestsFeature : Feature
{
    /// <summary>
    /// Gives a function and not an object, so the manager is made only when the function is called.
    /// </summary>
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<ChestManager>];

    /// <summary>
    /// The same template serves whatever skin is asked for.
    /// </summary>
    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) => [new UITemplate<ChestPopup>()];

    public override IReadOnlyList<BotMoves> CreateBotMoves() => [new BotAnswers(PopupAnswer.Closing<ChestPopup>())];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new ChestDevMenuContent()];

    public override IReadOnlyList<ValidationBase> CreateValidations() => [new ChestValidation()];
}
