namespace Oskavel.Game.Features.Skills.Boosters;

/// <summary>Brings the targets of the score bar nearer.</summary>
public abstract class BonusIndicatorDiscountBoosterHandler : BaseBoosterHandler;
