namespace Oskavel.Game.PublisherSdk;

/// <summary>An advertisement that is shown.</summary>
public sealed record AdInfo(bool IsRewarded);
