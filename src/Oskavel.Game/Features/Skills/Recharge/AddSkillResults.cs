namespace Oskavel.Game.Features.Skills.Recharge;

/// <summary>How a recharge offer ended. The numbers are sent to analytics as the source of the charges.</summary>
public enum AddSkillResults
{
    Declined = 0,
    Watched = 1,
    PaidSoft = 2,
    PaidHard = 3,
}
