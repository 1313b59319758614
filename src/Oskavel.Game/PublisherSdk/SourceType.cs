namespace Oskavel.Game.PublisherSdk;

/// <summary>Where an item came from, as the publisher counts it.</summary>
public enum SourceType
{
    Free = 1,
    Ads = 2,
    SoftCurrency = 3,
    HardCurrency = 4,
    IAP = 5,
}
