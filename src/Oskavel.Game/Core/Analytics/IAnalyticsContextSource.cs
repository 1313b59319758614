namespace Oskavel.Game.Core.Analytics;

/// <summary>
/// A component that contributes to the analytics context of the current level: the level itself, the board, the skills.
/// Whenever an event needs its context, each one in the scene adds its values.
/// </summary>
public interface IAnalyticsContextSource
{
    void Describe(AnalyticsManager.Context context);
}
