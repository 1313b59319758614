using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Features.Production;

/// <summary>How many things of one kind the levels of one type may have.</summary>
public sealed class LimitsSettings
{
    public LevelTypes LevelType { get; set; }

    /// <summary>The last entry also holds for the levels that no range contains.</summary>
    public List<LimitsData>? Settings { get; set; }

    /// <summary>Null when the list has no ranges for the level type.</summary>
    public static int? FindLimit(IReadOnlyList<LimitsSettings?> limits, LevelTypes levelType, int levelId, int turn = 0) =>
        limits.FirstOrDefault(entry => entry?.LevelType == levelType)?.Settings is { Count: > 0 } ranges
            ? ranges.FirstOrDefault(range => range.LevelsRange.IsInRange(levelId), ranges[^1]).GetLimit(turn)
            : null;
}
