using Oskavel.Game.Core;

namespace Oskavel.Game.Rewards.Matching;

/// <summary>Marks a tile that pays for neighbours of the same cover.</summary>
public sealed class MatchingRewardOnHexIndicator : PoolableObject;
