/*
 * Shows the column on the map tab of the main menu while there is no session, with the coupon's
 * button in the same container.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Monetization.Coupon;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Monetization.SpecialOffers.Buttons;

/// <summary>The buttons of the golden coupon and the offers on the level map.</summary>
public sealed class SpecialOffersMapScreenUi() : BaseSpecialOffersButtonsUi(GameStates.MainMenu)
{
    [Peer] private MainMenuManager _mainMenuManager = null!;

    protected override void OnStart()
    {
        // Made before the base can add offers. It is not in the base's list of buttons, so
        // rebuilds leave it alone.
        new UITemplate<GoldenCouponScreenButton>().Create(ContentRoot).Init(ShopManager);
        base.OnStart();
        // The base listens to the game state, not to the menu's tabs.
        _mainMenuManager.State.Subscribe(_ => UpdateActivation()).AddTo(_compositeDisposable);
    }

    protected override bool IsCorrectGameSessionState() => GameManager.Session.Value == null;

    protected override bool MayShowButtons() => base.MayShowButtons() && _mainMenuManager.State.Value == MainMenuStates.Map;
}
