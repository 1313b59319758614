namespace Oskavel.Game.Core.Analytics;

/// <summary>What is counted for each level over all plays.</summary>
public sealed class AnalyticsData
{
    public List<LevelsStats> LevelsStats { get; set; } = [];
}
