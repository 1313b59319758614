namespace Oskavel.Game.Rewards.ComboMatching;

/// <summary>A placement with stars between the two thresholds changes nothing.</summary>
/// <param name="Fail">So many stars or fewer are a fail.</param>
/// <param name="Success">So many stars or more are a success.</param>
public readonly record struct MatchThresholdSettings(int Fail, int Success);
