/*
 * Checks the text report that the autoplay bot makes, from single frame rates to the finished
 * page. HistogramCollector is tested alone, since LevelReport takes ready-made averages,
 * percentiles and histograms. BotReportBuilder then turns hand-written reports into tab-separated
 * text, compared line by line, and a run with no levels must still give the column headers.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.DevTools.Tools.Autoplay;

namespace Oskavel.Game.Tests.DevTools.Tools.Autoplay;

public sealed class ReportTests : IDisposable
{
    private const string PerformanceHeader =
        "\tLevel#\tAvg FPS\tQuantiles Q 01,Q 05,Q 10,Q 20,Q 30,Q 40,Q 50,Q 60,Q 70,Q 80,Q 90,Q 95\tHist 0-10 10-20 20-30 30-40 40-50 50-60";

    private readonly TestGame _game = new(); // A report names the version, which has the player's segment in it.

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Frame_rates_land_in_their_buckets_and_quantiles_are_lower_edges()
    {
        var rates = new HistogramCollector(0, 60, 120);
        (rates.GetAverage(), rates.GetQuantile(0.5f)).ShouldBe((0, 60));
        rates.GetHistogram(6).ShouldAllBe(fraction => fraction == 0);

        // The range 0 to 60 has 120 buckets of 0.5, so 59.9 lands in the one from 59.5. The 120 is
        // past the range and counts in the last bucket, yet enters the average whole: 210.1 / 4 =
        // 52.525.
        foreach (float rate in new[] { 0.2f, 30, 59.9f, 120 })
            rates.AddSample(rate);

        rates.GetHistogram(6).ShouldBe([0.25f, 0, 0, 0.25f, 0, 0.5f]);
        new[] { 0.24f, 0.25f, 0.5f, 1 }.Select(rates.GetQuantile).ShouldBe([0, 30, 59.5f, 60]);
        rates.GetAverage().ShouldBe(52.525f, tolerance: 0.001);
    }

    [Fact]
    public void A_report_has_a_row_for_each_level_and_a_column_for_each_cover()
    {
        var start = new DateTime(2026, 1, 1, 13, 0, 0);
        // Level 4 leaves nearly everything unset to show what empty values print: zeros for
        // counts, blanks for lists, and no entry in the error log. The Forest column exists
        // because level 3 placed some, so level 4 gets a 0 there.
        LevelReport[] reports =
        [
            new()
            {
                LevelId = 3, Biome = BiomeTypes.Standard, StartTime = start, EndTime = start.AddSeconds(65), TilesPlaced = 2,
                PlacedSectors = { [CoverTypes.Forest] = 12 }, ProductionLevels = { 1, 2 }, UniqueTiles = { "mill", "well" },
                FpsAverage = 29.96f, FpsPercentiles = [10, 30.5f], FpsHistogram = [0.125f, 0.875f], ErrorLog = { "\nError : Lost\nhere" },
            },
            new() { LevelId = 4, Biome = BiomeTypes.Standard, StartTime = start.AddHours(25), EndTime = start.AddHours(25) },
        ];

        string[] lines = BotReportBuilder.GenerateTextReport(reports).Split('\n');

        lines[0].ShouldMatch("^Levels:\t3:4\tConfig version\t.+\tTotal time:\t01:00:00$");
        lines[1..].ShouldBe(
        [
            "",
            "\tLevel#\tBiome\tDuration\tTiles placed\tProductions\tProduction levels\tForest sectors\tUnique tiles\tSuper tiles\tBonus tiles",
            "\t3\tStandard\t00:01:05\t2\t2\t1, 2\t12\tmill, well\t\t",
            "\t4\tStandard\t00:00:00\t0\t0\t\t0\t\t\t",
            "", "", PerformanceHeader, "\t3\t30.0\t10.0, 30.5\t12.50, 87.50", "\t4\t0.0\t\t",
            "", "", "Error log:", "Level 3 :", "", "Error : Lost", "here", "",
        ]);
        BotReportBuilder.GetReportHeader(reports).ShouldEndWith(" levels 3-4 at 02:00:00");
    }

    [Fact]
    public void A_report_without_levels_has_only_its_headers()
    {
        BotReportBuilder.GenerateTextReport([]).ShouldEndWith($"\tBonus tiles\n\n\n{PerformanceHeader}\n");
        BotReportBuilder.GetReportHeader([]).ShouldEndWith(" levels 0-0");
    }
}
