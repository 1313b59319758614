namespace Oskavel.Game.Rewards.ComboMatching;

/// <summary>One thing that a finished stage pays.</summary>
public sealed record Reward(RewardTypes Type, int Amount);
