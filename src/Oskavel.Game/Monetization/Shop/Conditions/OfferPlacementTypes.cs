namespace Oskavel.Game.Monetization.Shop.Conditions;

/// <summary>The moments at which a special offer may show. Remote lists use the numbers.</summary>
public enum OfferPlacementTypes
{
    None = 0,
    AfterFirstInterstitial = 1,
    AfterAnyInterstitial = 2,
    OnShopOpen = 3,
    OnGameStart = 4,
    OnBiomeUnlocked = 5,
    OnLevelCompleted = 6,
    AfterAnyTurn = 7,
    OnGameScreen = 8,
}
