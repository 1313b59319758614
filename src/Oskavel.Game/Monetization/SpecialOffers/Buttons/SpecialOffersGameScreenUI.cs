using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;

namespace Oskavel.Game.Monetization.SpecialOffers.Buttons;

/// <summary>The offers' buttons in the HUD of a level.</summary>
public sealed class SpecialOffersGameScreenUI() : BaseSpecialOffersButtonsUi(GameStates.Game)
{
    protected override bool IsCorrectGameSessionState() =>
        GameManager.Session.Value?.State.Value is Session.States.Starting or Session.States.Game or Session.States.Continued;
}
