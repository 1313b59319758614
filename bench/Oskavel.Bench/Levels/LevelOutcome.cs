namespace Oskavel.Bench.Levels;

/// <summary>How one play of one level went.</summary>
internal sealed class LevelOutcome(int level)
{
    /// <summary>Counted from 1.</summary>
    public int Level => level;

    public bool IsWon { get; set; }

    public bool NeededRevive { get; set; }

    public int Turns { get; set; }

    public int TilesLeft { get; set; }

    /// <summary>What was logged as an error from the level's start to that of the next, and why the level didn't end.</summary>
    public List<string> Errors { get; } = [];
}
