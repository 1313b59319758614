namespace Oskavel.Game.DevTools.Tools.Autoplay;

/// <summary>How the bot plays. Its page stores this record and shares it with the running bot, so changes count at once.</summary>
public sealed class AutoPlaySettings
{
    public const int IntelligenceMaxLevel = 9;

    /// <summary>Every level before the first of a range is created, so that one is limited.</summary>
    private const int HighestStartLevel = 9999;

    /// <summary>True plays the range of main levels and reports on it. False plays the level that runs or starts next.</summary>
    public bool StartFromMap { get; set; }

    /// <summary>The first level of the range, counted from 1.</summary>
    public int StartLevel { get; set; } = 1;

    /// <summary>The last level of the range, counted from 1. Below 1 the range has no end.</summary>
    public int EndLevel { get; set; }

    /// <summary>The probability, from 0 to 1, that a decision is taken by its rule and not at random.</summary>
    public float Intelligence { get; set; } = 1;

    /// <summary>Above 0 a bonus is chosen; 0 closes the selection without one.</summary>
    public int AutoGetBonus { get; set; } = 1;

    /// <summary>The offer of a unique tile: 0 leaves it open, 1 declines, 2 accepts.</summary>
    public int AutoGetUniq { get; set; } = 1;

    /// <summary>The popup of a level's reward: 0 leaves it open, 1 takes the reward, 2 doubles it.</summary>
    public int AutoGetLevelReward { get; set; }

    /// <summary>True takes every revive; false leaves the offer open.</summary>
    public bool AutoGetReviveTiles { get; set; } = true;

    /// <summary>True takes the keys for an advertisement; false leaves the offer open.</summary>
    public bool AutoGetKeys { get; set; } = true;

    /// <summary>True confirms a general question; false leaves it open.</summary>
    public bool AutoConfirm { get; set; } = true;

    /// <summary>The zoom, from 0 to 1, that is set at the start of a level and after each placement.</summary>
    public float CameraZoomLevel { get; set; }

    /// <summary><see cref="Intelligence"/> in ten steps, from 0 (0.1) to <see cref="IntelligenceMaxLevel"/> (1).</summary>
    public int IntelligenceLevel
    {
        get => Math.Clamp((int)MathF.Round(Intelligence * (IntelligenceMaxLevel + 1)) - 1, 0, IntelligenceMaxLevel);
        set => Intelligence = Math.Clamp((value + 1f) / (IntelligenceMaxLevel + 1), 0, 1);
    }

    /// <summary>Returns why the range can't be played, or null if it can.</summary>
    public string? FindRangeFault()
    {
        if (StartLevel is < 1 or > HighestStartLevel)
            return $"The start level must lie between 1 and {HighestStartLevel}.";
        return EndLevel >= 1 && EndLevel < StartLevel ? $"The range from level {StartLevel} to level {EndLevel} runs backwards." : null;
    }
}
