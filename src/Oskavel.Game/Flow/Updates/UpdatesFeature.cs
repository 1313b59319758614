/*
 * Brings together the manager that decides when the news is shown, the popup that shows it, and a
 * bot move that answers this popup by closing it.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Flow.Updates;

/// <summary>The news of a release.</summary>
public sealed class UpdatesFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<UpdatesManager>];

    /// <summary>
    /// The skin is not looked at: each one gets the same popup.
    /// </summary>
    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) => [new UITemplate<WhatsNewPopup>()];

    public override IReadOnlyList<BotMoves> CreateBotMoves() => [new BotAnswers(PopupAnswer.Closing<WhatsNewPopup>())];
}
