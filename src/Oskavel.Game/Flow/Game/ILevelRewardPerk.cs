namespace Oskavel.Game.Flow.Game;

/// <summary>A perk that raises what a level pays in the end.</summary>
public interface ILevelRewardPerk
{
    /// <summary>The part that it adds; 0.25 is a quarter more.</summary>
    float GetAmount();
}
