namespace Oskavel.Game.Core.Analytics;

/// <summary>How much of a biome's collection is unlocked.</summary>
public sealed record CollectedItemsAnalyticsData(string Biome, int Count);
