namespace Oskavel.Game.Rewards.Collections;

/// <summary>What a complete collection unlocks.</summary>
public sealed record CollectionRewardConfig
{
    public CollectionRewardType RewardType { get; init; }

    /// <summary>The id of the super tile or the creature, which is also its unlock key.</summary>
    public string RewardEntityId { get; init; } = "";
}
