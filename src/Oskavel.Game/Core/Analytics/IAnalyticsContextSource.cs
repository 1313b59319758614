namespace Oskavel.Game.Core.Analytics;

/// <summary>
/// A component that knows something of the level that is played: the level itself, the board, the skills. Whenever an event
/// needs its context, each one in the scene adds what it knows.
/// </summary>
public interface IAnalyticsContextSource
{
    void Describe(AnalyticsManager.Context context);
}
