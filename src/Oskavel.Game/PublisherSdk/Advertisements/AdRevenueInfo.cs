namespace Oskavel.Game.PublisherSdk.Advertisements;

/// <summary>What an advertisement has earned.</summary>
public sealed record AdRevenueInfo(double Revenue, string Currency);
