/*
 * Plugs the collections into the game by listing their parts for the feature system: the manager
 * that gives rewards, the popup that shows them, and the bot moves, developer page and validation
 * that support them. A new part of this feature has to be listed here as well.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.DevTools.Tools.Validation;
using Oskavel.Game.Features;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Rewards.Collections;

/// <summary>Sets of landmarks that pay a super tile or a creature.</summary>
public sealed class CollectionsFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<CollectionsManager>];

    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) => [new UITemplate<CollectionPopup>()];

    /// <summary>
    /// The popup waits for its continue button, so autoplay is given an answer that closes it.
    /// </summary>
    public override IReadOnlyList<BotMoves> CreateBotMoves() => [new BotAnswers(PopupAnswer.Closing<CollectionPopup>())];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new CollectionsDevMenuContent()];

    public override IReadOnlyList<ValidationBase> CreateValidations() => [new CollectionValidation()];
}
