namespace Oskavel.Game.PublisherSdk.CrossPromotion;

/// <summary>What gets the slot when both a promotion and an in-play advertisement are ready.</summary>
public enum InPlayMediationWinner
{
    CrossPromo = 0,
    InPlay = 1,
}
