namespace Oskavel.Game.Features.Skills.Boosters;

/// <summary>More tiles for a placement that matches on all six sides.</summary>
public abstract class MatchingRewardBoosterHandler : BaseBoosterHandler;
