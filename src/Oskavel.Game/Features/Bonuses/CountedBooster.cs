namespace Oskavel.Game.Features.Bonuses;

/// <summary>A booster whose every use adds the same whole number.</summary>
public abstract class CountedBooster(BonusTypes bonusType) : Booster(bonusType)
{
    public int Count { get; set; }

    public override int AmountPerUse => Count;
}
