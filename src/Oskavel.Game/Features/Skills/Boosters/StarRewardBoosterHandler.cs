namespace Oskavel.Game.Features.Skills.Boosters;

/// <summary>More stars for every side of a cover that matches.</summary>
public abstract class StarRewardBoosterHandler : BaseBoosterHandler;
