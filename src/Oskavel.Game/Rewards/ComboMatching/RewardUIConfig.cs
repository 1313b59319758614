namespace Oskavel.Game.Rewards.ComboMatching;

/// <param name="Sprite">The name of the icon that the meter shows for this type of reward.</param>
public sealed record RewardUIConfig(RewardTypes RewardType, string? Sprite);
