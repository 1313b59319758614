namespace Oskavel.Game.Levels.Rules;

public interface IUsedRule
{
    /// <summary>How many times the booster acts.</summary>
    int UsedCount { get; }
}
