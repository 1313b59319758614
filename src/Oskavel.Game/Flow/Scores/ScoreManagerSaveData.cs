namespace Oskavel.Game.Flow.Scores;

/// <summary>What the score bar keeps with a saved level.</summary>
public sealed class ScoreManagerSaveData
{
    /// <summary>The stars up to which all targets are paid.</summary>
    public int Score { get; init; }

    /// <summary>The level's stars reach a target that is not paid yet.</summary>
    public bool IsRewardOwed { get; init; }

    /// <summary>By how many stars each target came nearer, by its number. They stay when the booster is gone.</summary>
    public Dictionary<int, int>? Discounts { get; init; }
}
