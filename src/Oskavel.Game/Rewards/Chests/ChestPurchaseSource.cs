namespace Oskavel.Game.Rewards.Chests;

/// <summary>How a chest was paid for.</summary>
public enum ChestPurchaseSource
{
    Free = 0,
    Reward = 1,
    Hard = 2,
    Soft = 3,
    Mixed = 4,
}
