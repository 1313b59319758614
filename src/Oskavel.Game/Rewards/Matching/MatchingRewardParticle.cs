using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Rewards.Matching;

/// <summary>A spark that jumps from a matching neighbour to the pending tile.</summary>
public sealed class MatchingRewardParticle : PoolableObject;
