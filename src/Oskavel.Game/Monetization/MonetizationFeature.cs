/*
 * Lists the managers, HUD pieces and popups that the wallet, shop and advertisements bring to the
 * game. The skin is not consulted, so each UI set gets the same pieces.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Features;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Hud.Counters;

namespace Oskavel.Game.Monetization;

/// <summary>The wallet, the shop and advertisements.</summary>
public sealed class MonetizationFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers =>
    [
        ManagerObject.Of<ShopManager>,
        ManagerObject.Of<MonetizationManager>,
    ];

    /// <summary>
    /// The panel for HUD offers has order 60 in the same place, between these two. Keep that in
    /// mind when changing an order.
    /// </summary>
    public override IReadOnlyList<HudPiece> HudPieces(UISetTypes skin) =>
    [
        new(HudPlaces.Right, Order: 50, new UITemplate<HudSoftBag>()),
        new(HudPlaces.Right, Order: 91, new UITemplate<LevelGemsCounter>()) { FadesAtLevelEnd = false },
    ];

    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) =>
    [
        new UITemplate<AddSoftPopup>(),
        new UITemplate<NotEnoughSoftPopup>(),
    ];
}
