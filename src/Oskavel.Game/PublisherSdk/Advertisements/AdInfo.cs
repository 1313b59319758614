namespace Oskavel.Game.PublisherSdk.Advertisements;

/// <summary>An advertisement that is shown.</summary>
public sealed record AdInfo(bool IsRewarded);
