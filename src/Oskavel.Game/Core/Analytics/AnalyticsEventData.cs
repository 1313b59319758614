namespace Oskavel.Game.Core.Analytics;

/// <summary>An event for listeners inside the game. It has a copy of the values that it is made with.</summary>
public sealed class AnalyticsEventData(string name, IReadOnlyDictionary<string, string>? data = null)
{
    public string Name { get; } = name;

    public IReadOnlyDictionary<string, string> Data { get; } = new Dictionary<string, string>(data ?? new Dictionary<string, string>());
}
