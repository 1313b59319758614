using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.SuperTiles.Goal;

/// <param name="TurnRange">The first and the last turn.</param>
/// <param name="SuperTilesCount">How many super tiles the player should have had in these turns.</param>
public readonly record struct SuperTilesOnTurnData(Vec2Int TurnRange, int SuperTilesCount);
