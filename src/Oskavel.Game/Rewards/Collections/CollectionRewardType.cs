namespace Oskavel.Game.Rewards.Collections;

/// <summary>What a collection pays. Remote settings hold the names or the numbers.</summary>
public enum CollectionRewardType
{
    Super = 0,
    Life = 1,
}
