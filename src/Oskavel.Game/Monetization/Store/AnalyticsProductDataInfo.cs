namespace Oskavel.Game.Monetization.Store;

/// <summary>A product's price as analytics events carry it, in JSON.</summary>
public sealed record AnalyticsProductDataInfo(decimal Price, string Currency);
