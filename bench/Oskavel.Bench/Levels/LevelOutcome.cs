namespace Oskavel.Bench.Levels;

/// <summary>How one play of one level went.</summary>
internal sealed class LevelOutcome(int level)
{
    /// <summary>Counted from 1.</summary>
    public int Level => level;

    public bool IsWon { get; set; }

    /// <summary>The bot could go on only with a revive or an advertisement, or has played too long.</summary>
    public bool IsGivenUp { get; set; }

    public int StartTiles { get; set; }

    public int Turns { get; set; }

    public int TilesLeft { get; set; }

    /// <summary>The wallet at the level's end, before its reward.</summary>
    public int Coins { get; set; }

    /// <inheritdoc cref="Coins"/>
    public int Gems { get; set; }

    /// <summary>The coins that golden waves paid in this game, up to the level's end.</summary>
    public int WaveCoins { get; set; }

    /// <summary>What was logged as an error from the level's start to that of the next, and why the level didn't end.</summary>
    public List<string> Errors { get; } = [];
}
