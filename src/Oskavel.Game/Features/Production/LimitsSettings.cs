using Oskavel.Game.Levels;

namespace Oskavel.Game.Features.Production;

/// <summary>How many productions the levels of one type may have.</summary>
public sealed class LimitsSettings
{
    public LevelTypes LevelType { get; set; }

    /// <summary>The last entry also holds for the levels that no range contains.</summary>
    public List<LimitsData>? Settings { get; set; }
}
