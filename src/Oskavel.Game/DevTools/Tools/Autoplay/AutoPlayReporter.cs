/*
 * Follows the game's sessions and gathers figures for each. A new session closes the open report
 * and starts another, to which frames, placed tiles and the features' own recordings are added.
 * Closing ends the session's subscriptions and works out the frame rates and errors. PublishReport
 * closes what is still open, so that the last level is complete before the text is made.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using R3;

namespace Oskavel.Game.DevTools.Tools.Autoplay;

/// <summary>Keeps a <see cref="LevelReport"/> for each session, from its start until it is completed, left or published.</summary>
public sealed class AutoPlayReporter(IReadOnlyList<BotMoves> features) : Component
{
    public const int PerformanceMaxFps = 60;
    public const int HistogramBucketsCount = 6;
    /// <summary>
    /// 60 / 6 gives ranges 10 wide, which start at 0, 10, 20, 30, 40 and 50. The maximum must stay
    /// divisible by the count, or the integer division would leave the top uncovered.
    /// </summary>
    public const int HistogramBucketsSize = PerformanceMaxFps / HistogramBucketsCount;

    /// <summary>In the player's data folder. Each range replaces them.</summary>
    private const string ReportFile = "bot-report.tsv", LogFile = "bot-log.txt";

    public static readonly IReadOnlyList<int> Percentiles = [1, 5, 10, 20, 30, 40, 50, 60, 70, 80, 90, 95];

    /// <summary>The lowest frame rate of each range of the histogram.</summary>
    public static readonly IReadOnlyList<int> HistogramBases =
        [.. Enumerable.Range(0, HistogramBucketsCount).Select(static index => index * HistogramBucketsSize)];

    private readonly List<LevelReport> _reports = [];
    /// <summary>
    /// Holds what belongs to the open report. It is cleared between sessions and so can be filled
    /// again; disposing is left to OnDestroy.
    /// </summary>
    private readonly CompositeDisposable _sessionCompositeDisposable = new();
    private IDisposable? _sessions;
    [Peer] private GameManager _gameManager = null!;
    private FullLogCollector _logCollector = null!;
    /// <summary>
    /// Null while no report is open, which lets the closing method be called from several places
    /// without finishing a report twice.
    /// </summary>
    private OpenReport? _current;

    /// <summary>In the order of the sessions.</summary>
    public IReadOnlyList<LevelReport> Reports => _reports;

    private static DateTime Now => Runtime.Current.Clock.UtcNow.ToLocalTime();

    /// <summary>Finishes an open report, and writes the table and the log into the player's data folder.</summary>
    public async Task<TextReport> PublishReport()
    {
        FinalizeLevelReport();
        string report = BotReportBuilder.GenerateTextReport(_reports);
        PlayerData folder = Runtime.Current.PlayerData;
        await folder.Write(LogFile, _logCollector.GetFullLog());
        // The header goes into the file but not into the returned text. The link depends on this
        // write and not on that of the log.
        bool isWritten = await folder.Write(ReportFile, $"{BotReportBuilder.GetReportHeader(_reports)}\n{report}");
        return new TextReport(report, isWritten ? new Uri(folder.PathOf(ReportFile)).AbsoluteUri : null);
    }

    protected override void OnWake() => _logCollector = FullLogCollector.Instance;

    /// <summary>
    /// The old report is closed first, because opening a new one overwrites _current. A null
    /// session closes without opening.
    /// </summary>
    protected override void OnStart() => _sessions = _gameManager.Session.Subscribe(session =>
    {
        FinalizeLevelReport();
        if (session != null)
            InitLevelReport(session);
    });

    /// <summary>
    /// A frame of 0.02 seconds is a sample of 50. A duration of zero is left out, since it would
    /// give an infinite rate.
    /// </summary>
    protected override void OnFrame()
    {
        // The frames that build a level aren't drawn, and would count as thousands a second.
        if (_gameManager.GameState.Value != GameStates.LevelStart && Runtime.Current.Clock.RealDeltaTime is > 0 and float seconds)
            _current?.Fps.AddSample(1 / seconds);
    }

    protected override void OnDestroy()
    {
        _sessions?.Dispose();
        _sessionCompositeDisposable.Dispose();
    }

    private void InitLevelReport(Session session)
    {
        // Session ids count from 0 and the report's levels from 1, so id 0 is reported as level 1.
        var report = new LevelReport { LevelId = session.Id + 1, Biome = session.Biome.Value, StartTime = Now };
        _reports.Add(report);
        // The collector is given 6 * 20 = 120, a multiple of the number of ranges later asked of
        // it. The log has no practical limit, so early errors are not pushed out by later entries.
        _current = new OpenReport(
            report,
            new HistogramCollector(0, PerformanceMaxFps, HistogramBucketsCount * 20),
            new LogCapture(Runtime.Current.LogSink, capacity: int.MaxValue).AddTo(_sessionCompositeDisposable));

        // A completed session may remain the current one. Its report closes here, and the later
        // change of session then finds nothing open.
        session.OnSessionCompletedAsObservable().Subscribe(_ => FinalizeLevelReport()).AddTo(_sessionCompositeDisposable);
        Runtime.Current.World.Require<GridBehaviour>().OnGameHexPlacedAsObservable()
            .Subscribe(hex => HandlePlacedTile(report, hex.HexCoverData!))
            .AddTo(_sessionCompositeDisposable);
        // Features attach their subscriptions to the same disposable, so their recording ends with
        // this report.
        foreach (BotMoves feature in features)
            feature.Record(report, _sessionCompositeDisposable);
    }

    private static void HandlePlacedTile(LevelReport report, HexCoverData tile)
    {
        report.TilesPlaced++;
        if (tile.TileType == CoverRarityTypes.Unique)
            report.UniqueTiles.Add(tile.GetCoverUnlockKey());
        else if (tile.TileType == CoverRarityTypes.Bonus)
            report.BonusTiles.Add(tile.GetCoverUnlockKey());

        // Sizes are added up by cover type: pieces of sizes 2 and 1 with the same type raise its
        // total by 3.
        foreach (CoverElement piece in tile.Elements)
            report.PlacedSectors[piece.CoverType] = report.PlacedSectors.GetValueOrDefault(piece.CoverType) + piece.Size;
    }

    /// <summary>Does nothing without an open report.</summary>
    private void FinalizeLevelReport()
    {
        if (_current is not (LevelReport report, HistogramCollector fps, LogCapture log))
            return;

        // Emptied before the rest, so that a further call during the closing returns at once.
        _current = null;
        // This also disposes the log capture, whose entries are read below, so the capture must
        // keep them after its disposal.
        _sessionCompositeDisposable.Clear();
        report.EndTime = Now;
        report.FpsAverage = fps.GetAverage();
        // The collector takes fractions, so 5 becomes 0.05. The results keep the order of
        // Percentiles.
        report.FpsPercentiles = [.. Percentiles.Select(percent => fps.GetQuantile(percent / 100f))];
        report.FpsHistogram = fps.GetHistogram(HistogramBucketsCount);
        report.ErrorLog.AddRange(log.GetEntries()
            .Where(static entry => entry.Level >= LogLevel.Error)
            .Select(static entry => $"\n{entry.Level} : {entry.Message}\n{entry.StackTrace}"));
    }

    /// <param name="ClipboardText">The link to the report's file; null if that could not be written.</param>
    public sealed record TextReport(string Report, string? ClipboardText);

    private sealed record OpenReport(LevelReport Report, HistogramCollector Fps, LogCapture Log);
}
