namespace Oskavel.Game.Core;

/// <summary>What the player gave for a reward.</summary>
public enum RewardSourceTypes
{
    Free = 1,
    Ads = 2,
    SoftCurrency = 3,
    HardCurrency = 4,
    IAP = 5,
    Chest = 6,
}
