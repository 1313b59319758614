using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow.Sessions;

namespace Oskavel.Game.Flow.Game;

/// <summary>What one edge between two tiles pays.</summary>
public sealed record HexConnectionRewardData(HexConnection HexConnection, int RewardCount, SessionResourceTypes SessionResourceType);
