namespace Oskavel.Game.Flow.Game;

/// <summary>The tiles that so many sides that match at once pay.</summary>
public readonly record struct ConnectionsTileRewardConfig(int ConnectionsCount, int RewardCount);
