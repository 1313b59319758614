namespace Oskavel.Game.Features.Skills.Boosters;

/// <summary>More tiles for every level that a production of a cover pays.</summary>
public abstract class ProductionSimpleRewardBoosterHandler : BaseBoosterHandler;
