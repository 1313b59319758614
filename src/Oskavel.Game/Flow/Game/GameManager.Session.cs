using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Game.Flow.Game;

/// <summary>The level that is played, from the moment it begins to the one in which it is over.</summary>
public sealed partial class GameManager : IAnalyticsContextSource
{
    private readonly ReactiveValue<Session?> _session = new();
    private readonly EventStream<Session> _onLevelResults = new();
    private readonly EventStream<int> _onTurnChanged = new();
    private readonly CompositeDisposable _sessionCompositeDisposable = new();

    /// <summary>Null outside a level.</summary>
    public ReadOnlyReactiveValue<Session?> Session => _session;

    /// <summary>The turn of the level, also the one at which it begins.</summary>
    public Observable<int> OnTurnChangedAsObservable() => _onTurnChanged;

    /// <summary>A level has ended by its completion.</summary>
    public Observable<Session> OnLevelResultsAsObservable() => _onLevelResults;

    /// <summary>The tiles that were placed in the level; -1 outside one.</summary>
    public int GetSessionTurnCount() => _session.Value?.Turn.Value ?? -1;

    /// <summary>In seconds; 0 outside a level.</summary>
    public int GetSessionPlayTime() => _session.Value?.TimePlaying.Value ?? 0;

    public void UpdateBestScore()
    {
        int score = _session.Value?.GetResourceCount(SessionResourceTypes.Stars) ?? 0;
        if (score > GameModel.GetIntParam(GameKeys.BestScore, 0).Value)
            GameModel.SetIntParam(GameKeys.BestScore, score);
        if (_session.Value is { LevelType: LevelTypes.Endless } land)
            land.KeepBestScore(score); // The bar may not have shown all of them yet.
    }

    public void Describe(AnalyticsManager.Context context)
    {
        if (_session.Value is not { } session)
            return;

        context.LevelGUID = session.Guid;
        context.LevelType = session.LevelType.ToString();
        context.LevelId = session.Id + 1;
        context.Biome = session.Biome.Value.ToString();
        context.Hand = session.GetResourceCount(SessionResourceTypes.Tiles);
        context.Stars = session.GetResourceCount(SessionResourceTypes.Stars);
        context.TilesCount = _gridBehaviour.GetPlacedTilesCount();
        context.PlayTimeSeconds = session.TimePlaying.Value;
        context.CoverTypesTotalCount = session.GenerationRule.TypesWeights.Count;
    }

    private void FollowSession(Session session)
    {
        _sessionCompositeDisposable.Clear();
        SoundManager.Instance.PlaySound(Config.LevelStarted);
        session.Turn.Subscribe(_onTurnChanged.Raise).AddTo(_sessionCompositeDisposable);
        session.IsComplete.Where(static isComplete => isComplete)
            .Subscribe(_ => BookWin(session))
            .AddTo(_sessionCompositeDisposable);
        session.State.Subscribe(state => FollowSessionState(session, state)).AddTo(_sessionCompositeDisposable);
        session.OnSessionCompletedAsObservable().Subscribe(_ => EndLevel(session)).AddTo(_sessionCompositeDisposable);
        if (session.Turn.Value == 0)
            AnalyticsManager.Instance.TrackCityStarted();
        else
            AnalyticsManager.Instance.TrackCityContinued();

        // A level that was saved while its winning stars flew has completed before the subscription was made.
        if (session is { State.Value: Sessions.Session.States.Win, WasComplete: false })
            EndLevel(session);
    }

    private void BookWin(Session session)
    {
        // Should the store be damaged later, the game goes on from here at least.
        Runtime.Current.Preferences.KeepCopy();
        if (session.LevelType != LevelTypes.Main || session.Id < GameModel.Progress)
            return;

        GameModel.SetIntParam(GameKeys.Progress, session.Id + 1);
        BookBiomeUnlock(session);
    }
}
