namespace Oskavel.Game.Levels.Rules;

public interface ICoverRule
{
    /// <summary>The name of the cover that the booster belongs to.</summary>
    string Cover { get; }
}
