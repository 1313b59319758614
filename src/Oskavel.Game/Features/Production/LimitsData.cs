using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.Production;

/// <param name="LevelsRange">The first and the last level id, both included.</param>
/// <param name="LimitSize">0 means no limit.</param>
public readonly record struct LimitsData(Vec2Int LevelsRange, int LimitSize);
