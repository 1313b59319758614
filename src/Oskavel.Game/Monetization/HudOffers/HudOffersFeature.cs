using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Features;
using Oskavel.Game.Monetization.HudOffers.Views;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;

namespace Oskavel.Game.Monetization.HudOffers;

/// <summary>Small boosts that the HUD offers for an advertisement, for a few seconds at a time.</summary>
public sealed class HudOffersFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<HudOfferManager>];

    public override IReadOnlyList<HudPiece> HudPieces(UISetTypes skin) => [new(HudPlaces.Right, Order: 60, new UITemplate<HudOfferUIPanel>())];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new HudOfferDevMenuContent()];
}
