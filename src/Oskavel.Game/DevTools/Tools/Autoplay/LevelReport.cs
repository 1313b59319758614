using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.DevTools.Tools.Autoplay;

/// <summary>What happened in one level that the bot played.</summary>
public sealed class LevelReport
{
    /// <summary>Counted from 1.</summary>
    public int LevelId { get; init; }

    public BiomeTypes Biome { get; init; }

    /// <summary>In local time, as is <see cref="EndTime"/>.</summary>
    public DateTime StartTime { get; init; }

    public DateTime EndTime { get; set; }

    public int TilesPlaced { get; set; }

    /// <summary>One frame rate for each of <see cref="AutoPlayReporter.Percentiles"/>.</summary>
    public float[] FpsPercentiles { get; set; } = [];

    /// <summary>The fraction of frames in each range of <see cref="AutoPlayReporter.HistogramBases"/>.</summary>
    public float[] FpsHistogram { get; set; } = [];

    public float FpsAverage { get; set; }

    /// <summary>The sides of placed tiles, by their cover.</summary>
    public Dictionary<CoverTypes, int> PlacedSectors { get; } = [];

    /// <summary>The unlock keys of the unique tiles that were placed.</summary>
    public List<string> UniqueTiles { get; } = [];

    /// <summary>The unlock keys of the bonus tiles that were placed.</summary>
    public List<string> BonusTiles { get; } = [];

    /// <summary>The ids of the super tiles that were completed.</summary>
    public List<string> SuperTiles { get; } = [];

    /// <summary>The reward level of each production on the board.</summary>
    public List<int> ProductionLevels { get; } = [];

    /// <summary>The errors and exceptions that were logged, each with its stack trace.</summary>
    public List<string> ErrorLog { get; } = [];
}
