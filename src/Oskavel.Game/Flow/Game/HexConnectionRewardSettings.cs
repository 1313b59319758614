using Oskavel.Game.Board.Covers;
using Oskavel.Game.Flow.Sessions;

namespace Oskavel.Game.Flow.Game;

/// <summary>What two sides of one cover pay when they meet.</summary>
public readonly record struct HexConnectionRewardSettings(CoverTypes CoverType, SessionResourceTypes ResourceType);
