namespace Oskavel.Game.Monetization.Shop.Conditions;

/// <summary>The kinds of conditions. Remote lists may use the numbers.</summary>
public enum OfferConditionsTypes
{
    None = 0,
    InterstitialCount = 1,
    ProgressToShow = 2,
    MinLaunchCountToShow = 3,
    MinHardCountToShow = 4,
    BoughtOfferCondition = 5,
    BoosterOfType = 6,
    MinProductsBoughtCount = 7,
    ShowInSessionMaxCount = 8,
    BiomeOfType = 9,
    TurnDelay = 10,
    EveryProgressDelay = 11,
    MaxProductsBoughtCount = 12,
    TimeSinceLastPurchase = 13,
}
