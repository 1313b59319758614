namespace Oskavel.Game.Features.SuperTiles.Settings;

/// <summary>One part of what a finished super tile pays.</summary>
public readonly record struct SuperTileReward(SuperTileRewardType RewardType, int Amount);
