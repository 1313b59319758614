using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Features.Skills.Boosters;

/// <summary>Makes a cover come more often.</summary>
public abstract class RollChanceBoosterHandler : BaseBoosterHandler
{
    /// <summary>By how much of its own weight the cover becomes more likely.</summary>
    public abstract float GetValue();
}
