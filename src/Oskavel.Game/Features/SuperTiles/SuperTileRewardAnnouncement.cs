using System.Numerics;
using Oskavel.Game.Features.SuperTiles.Settings;

namespace Oskavel.Game.Features.SuperTiles;

/// <summary>The rewards of a finished super tile, and the point above it from which they are about to fly.</summary>
public readonly record struct SuperTileRewardAnnouncement(IReadOnlyList<SuperTileReward> Rewards, Vector3 Position);
