using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features.Bonuses.Views;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Features.Bonuses;

/// <summary>The choice of three gifts at a target of the score bar.</summary>
public sealed class BonusesFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<BonusManager>];

    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) =>
        [skin == UISetTypes.Classic ? new UITemplate<BonusSelectionPopup>() : new UITemplate<BonusSelectionPopupContemporary>()];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new BonusesDevMenuContent()];

    public override IReadOnlyList<BotMoves> CreateBotMoves() => [new BonusesBotMoves()];
}
