using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.Production;

/// <param name="LevelsRange">The first and the last level id, both included.</param>
/// <param name="LimitSize">0 stays 0, whatever the turn.</param>
/// <param name="TurnsToGrow">The turns until the limit is one higher. Each further rise takes so many turns longer; 0 for a fixed limit.</param>
public readonly record struct LimitsData(Vec2Int LevelsRange, int LimitSize, int TurnsToGrow = 0)
{
    public int GetLimit(int turn)
    {
        // The rise number n comes after 1 + 2 + ... + n times the first turns.
        int rises = LimitSize > 0 && TurnsToGrow > 0 ? (int)((Math.Sqrt(1 + 8.0 * turn / TurnsToGrow) - 1) / 2) : 0;
        return LimitSize + rises;
    }
}
