namespace Oskavel.Game.Features.Bonuses;

/// <summary>A bonus that stays active for the rest of the level. Each further pick makes it stronger.</summary>
public abstract class Booster(BonusTypes bonusType) : Bonus(bonusType);
