using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Flow.Migrations;

/// <summary>Brings the profile of an older release up to date, and makes up for what the player loses by that.</summary>
public sealed class MigrationsFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<MigrationManager>];

    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) => [new UITemplate<CompensationPopup>()];

    public override IReadOnlyList<BotMoves> CreateBotMoves() => [new BotAnswers(PopupAnswer.Closing<CompensationPopup>())];
}
