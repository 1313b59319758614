/*
 * Turns the reports of a bot run into one text, without changing them or keeping any state.
 * GenerateTextReport first fixes the cover columns, then writes a summary line, a table of
 * results, a table of frame rates and last the logged errors. Headers and values are matched only
 * by their position, so a column added to one array needs its partner at the same place in the
 * other.
 */
using System.Text;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.DevTools.Tools.Autoplay;

/// <summary>Writes level reports as tables with tabs between their cells. Without reports there are only the headers.</summary>
public static class BotReportBuilder
{
    private static string ShortVersion => Core.Version.GetInfoString(full: false);

    public static string GenerateTextReport(IReadOnlyList<LevelReport> reports)
    {
        // The covers found in any report, sorted, give header and rows the same columns. If level
        // 1 placed A and B, and level 2 placed B and C, both rows have cells for A, B and C.
        CoverTypes[] covers = [.. reports.SelectMany(report => report.PlacedSectors.Keys).Distinct().Order()];
        (int first, int last) = GetLevels(reports);
        // Runs from the start of the first report to the end of the last, so it includes pauses
        // between levels and relies on the list being in order of play.
        TimeSpan total = reports.Count > 0 ? reports[^1].EndTime - reports[0].StartTime : TimeSpan.Zero;

        var text = new StringBuilder(5120);
        text.Append($"Levels:\t{first}:{last}\tConfig version\t{ShortVersion}\tTotal time:\t{Format(total)}\n\n");
        AddRow(text,
        [
            "Level#", "Biome", "Duration", "Tiles placed", "Productions", "Production levels",
            .. covers.Select(cover => $"{cover} sectors"),
            "Unique tiles", "Super tiles", "Bonus tiles",
        ]);
        foreach (LevelReport report in reports)
            AddLevelReport(report, covers, text);

        AddPerformanceStatsHeader(text);
        foreach (LevelReport report in reports)
            AddPerformanceStats(report, text);

        AddErrors([.. reports.Where(report => report.ErrorLog.Count > 0)], text);
        return text.ToString();
    }

    /// <summary>One line that tells a run from others.</summary>
    public static string GetReportHeader(IReadOnlyList<LevelReport> reports)
    {
        (int first, int last) = GetLevels(reports);
        string time = reports.Count > 0 ? $" at {reports[^1].EndTime:hh:mm:ss}" : "";
        return $"Ver {ShortVersion} levels {first}-{last}{time}";
    }

    /// <summary>
    /// Takes the lowest and highest id, whatever the order of the list. The check for an empty list
    /// comes first because Min and Max would throw on it.
    /// </summary>
    private static (int First, int Last) GetLevels(IReadOnlyList<LevelReport> reports) =>
        reports.Count > 0 ? (reports.Min(report => report.LevelId), reports.Max(report => report.LevelId)) : (0, 0);

    /// <summary>
    /// A cover that this level never placed gets 0, which keeps the later cells under their
    /// headers.
    /// </summary>
    private static void AddLevelReport(LevelReport report, CoverTypes[] allCovers, StringBuilder text) => AddRow(text,
    [
        report.LevelId, report.Biome, Format(report.EndTime - report.StartTime), report.TilesPlaced,
        report.ProductionLevels.Count, Join(report.ProductionLevels),
        .. allCovers.Select(cover => report.PlacedSectors.GetValueOrDefault(cover)),
        Join(report.UniqueTiles), Join(report.SuperTiles), Join(report.BonusTiles),
    ]);

    private static void AddPerformanceStatsHeader(StringBuilder text)
    {
        IEnumerable<string> quantiles = AutoPlayReporter.Percentiles.Select(percent => $"Q {percent:D2}");
        IEnumerable<string> ranges = AutoPlayReporter.HistogramBases.Select(from => $"{from}-{from + AutoPlayReporter.HistogramBucketsSize}");
        text.Append("\n\n");
        AddRow(text, ["Level#", "Avg FPS", $"Quantiles {string.Join(',', quantiles)}", $"Hist {string.Join(' ', ranges)}"]);
    }

    /// <summary>
    /// Fractions become percentages: 0.125 is written as 12.50. Each list fills a single cell.
    /// </summary>
    private static void AddPerformanceStats(LevelReport report, StringBuilder text) => AddRow(text,
    [
        report.LevelId,
        $"{report.FpsAverage:F1}",
        Join(report.FpsPercentiles.Select(fps => $"{fps:F1}")),
        Join(report.FpsHistogram.Select(fraction => $"{fraction * 100:F2}")),
    ]);

    private static void AddErrors(LevelReport[] withErrors, StringBuilder text)
    {
        if (withErrors.Length > 0)
            text.Append("\n\nError log:\n");
        foreach (LevelReport report in withErrors)
            text.Append($"Level {report.LevelId} :\n").AppendJoin('\n', report.ErrorLog).Append('\n');
    }

    /// <summary>
    /// The leading tab leaves the first column empty in headers and values alike, so they stay
    /// aligned.
    /// </summary>
    private static void AddRow(StringBuilder text, object[] cells) => text.Append('\t').AppendJoin('\t', cells).Append('\n');

    private static string Join<T>(IEnumerable<T> values) => string.Join(", ", values);

    private static string Format(TimeSpan span) => span.ToString(@"hh\:mm\:ss");
}
