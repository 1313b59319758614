/*
 * Registers the special offers' user interface and tools with the game's feature system. Popup
 * templates and the button bar on the right of the HUD are the same for every skin passed in. The
 * developer page and the bot moves support testing.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features;
using Oskavel.Game.Monetization.SpecialOffers.Buttons;
using Oskavel.Game.Monetization.SpecialOffers.Popups;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Monetization.SpecialOffers;

/// <summary>Bundles that are sold for money: their popups and their buttons. The shop manager issues them.</summary>
public sealed class SpecialOffersFeature : Feature
{
    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) =>
    [
        new UITemplate<SpecialOfferCommonPopup>(),
        new UITemplate<BiomeOfferPopup>(),
        new UITemplate<StarterPackSpecialOfferPopup>(),
        new UITemplate<StarterPackSpecialOfferPopupContemporary>(),
    ];

    public override IReadOnlyList<HudPiece> HudPieces(UISetTypes skin) => [new(HudPlaces.Right, Order: 40, new UITemplate<SpecialOffersGameScreenUI>())];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new PurchasesDevMenuContent()];

    /// <summary>
    /// Matching on the base class covers the popups derived from it, so a bot closes them with the
    /// default result and autoplay can go on.
    /// </summary>
    public override IReadOnlyList<BotMoves> CreateBotMoves() =>
        [new BotAnswers(PopupAnswer.For<SpecialOffersPopupBase>(static offer => offer.CloseWithResult(default)))];
}
