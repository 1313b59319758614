using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Streams;
using R3;

namespace Oskavel.Game.Core.Analytics;

/// <summary>
/// Reports to the publisher what the player does: one method for each event of the game. Most events carry a context, the state
/// of the level at that moment. Restarts and rebuilds are counted for each level and stored when the player leaves.
/// </summary>
[Order(1000)]
public sealed partial class AnalyticsManager : Singleton<AnalyticsManager>
{
    private readonly EventStream<AnalyticsEventData> _onEvent = new();
    private AnalyticsData _analyticsData = new();

    /// <summary>For listeners inside the game, such as <see cref="AnalyticsLocalHandler"/>. No operation publishes on it.</summary>
    public Observable<AnalyticsEventData> OnEventAsObservable() => _onEvent;

    /// <summary>Does nothing: events reach the publisher through the Track operations only.</summary>
    public void LogEvent(string eventName, IReadOnlyDictionary<string, string>? paramsDict = null)
    {
    }

    public void IncrRestartCount(int levelId, int levelType) => StatisticsOf(levelId, levelType).RestartCount++;

    public void IncrRebuildCount(int levelId, int levelType) => StatisticsOf(levelId, levelType).ReBuildCount++;

    public int GetLevelRestartCount(int levelId, int levelType) => StatisticsOf(levelId, levelType).RestartCount;

    public int GetLevelReBuildCount(int levelId, int levelType) => StatisticsOf(levelId, levelType).ReBuildCount;

    protected override void OnWake()
    {
        base.OnWake();
        if (IsDestroyed)
            return;

        string text = Runtime.Current.Preferences.GetText(GameKeys.AnalyticsSaveKey);
        _analyticsData = Json.ReadOrDefault<AnalyticsData>(text, GameKeys.AnalyticsSaveKey) ?? new AnalyticsData();
        Runtime.Current.Events.Focused += OnFocused;
        Runtime.Current.Events.Paused += OnPaused;
        Runtime.Current.Events.Quitting += Save;
    }

    protected override void OnDestroy()
    {
        Runtime.Current.Events.Focused -= OnFocused;
        Runtime.Current.Events.Paused -= OnPaused;
        Runtime.Current.Events.Quitting -= Save;
        _onEvent.Dispose();
    }

    private void OnFocused(bool hasFocus)
    {
        if (!hasFocus)
            Save();
    }

    private void OnPaused(bool isPaused)
    {
        if (isPaused)
            Save();
    }

    private void Save() => Runtime.Current.Preferences.SetText(GameKeys.AnalyticsSaveKey, Json.Write(_analyticsData));

    private LevelStatsInfo StatisticsOf(int levelId, int levelType)
    {
        LevelsStats? level = _analyticsData.LevelsStats.Find(level => level.LevelId == levelId && level.LevelType == levelType);
        if (level == null)
        {
            level = new LevelsStats { LevelId = levelId, LevelType = levelType };
            _analyticsData.LevelsStats.Add(level);
        }

        return level.LevelsStatsInfo;
    }
}
