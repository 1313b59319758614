using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;

namespace Oskavel.Game.Features.CoverWaves;

/// <summary>Marked tiles that send a wave over the area which they join, and pay coins for its size.</summary>
public sealed class CoverWavesFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<CoverWaveManager>];

    public override IReadOnlyList<HudPiece> HudPieces(UISetTypes skin) =>
        [new(HudPlaces.Right, Order: 90, new UITemplate<CoverWaveWalletCounter>()) { FadesAtLevelEnd = false }];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new CoverWaveDevMenuContent()];
}
