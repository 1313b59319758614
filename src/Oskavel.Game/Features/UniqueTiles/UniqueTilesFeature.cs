using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features.UniqueTiles.Views;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Features.UniqueTiles;

/// <summary>Landmarks in play: how they are offered, unlocked and dealt, and the stars that they pay for the tiles around them.</summary>
public sealed class UniqueTilesFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<UniqueTilesManager>, UnlockUniqueTileRenderRoom.Create];

    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) =>
        [new UITemplate<UniqueTilesUnlockPopup>(), new UITemplate<ClaimUniqueTilePopup>()];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new UniqueTilesDevMenuContent()];

    public override IReadOnlyList<BotMoves> CreateBotMoves() => [new UniqueTilesBotMoves()];
}
