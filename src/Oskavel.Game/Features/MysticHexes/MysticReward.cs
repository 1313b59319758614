namespace Oskavel.Game.Features.MysticHexes;

/// <summary>The stars that a mystic hex pays, by the placements that it needs.</summary>
public sealed record MysticReward(int NeighboursToActivateCount, int RewardCount);
