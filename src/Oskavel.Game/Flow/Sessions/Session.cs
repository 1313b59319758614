using System.Numerics;
using System.Text;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Generation;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Ui.Framework.MovingPoints;
using R3;

namespace Oskavel.Game.Flow.Sessions;

/// <summary>
/// One play of one level: what the player has earned and spent in it, how far it is, and whether it is won. Features keep
/// with it what belongs to the level.
/// </summary>
public sealed partial class Session : IDisposable
{
    private readonly GameManager _gameManager;
    private readonly ScoreManager _scoreManager;
    private readonly GoalsManager _goalsManager;
    private readonly GridBehaviour _gridBehaviour;
    private readonly MovingPointsController _movingPointsController;
    private readonly ReactiveValue<BiomeTypes> _biome;
    private readonly ReactiveValue<States> _state = new();
    private readonly ReactiveValue<int> _turn;
    private readonly ReactiveValue<int> _timePlaying;
    private readonly ReactiveValue<bool> _isRewardReceived;
    private readonly ReactiveValue<bool> _isChestReceived;
    private readonly EventStream<bool> _onSessionCompleted = new();
    private readonly Dictionary<string, string> _customData;
    private readonly CompositeDisposable _compositeDisposable = new();
    private readonly int _scoreToWin;
    private IDisposable? _playTimeCountDisposable;

    public Session(SessionSetup setup)
    {
        World world = Runtime.Current.World;
        _gameManager = world.Require<GameManager>();
        _scoreManager = world.Require<ScoreManager>();
        _goalsManager = world.Require<GoalsManager>();
        _gridBehaviour = world.Require<GridBehaviour>();
        _movingPointsController = world.Require<MovingPointsController>();
        _additionalScoreProviders = world.FindAll<ISessionAdditionalScoreProvider>(includeInactive: true);
        ConnectionRewardCalculator = new ConnectionRewardCalculator(_gameManager, _gridBehaviour, world.Require<BoosterManager>());

        Guid = setup.Guid;
        LevelType = setup.LevelType;
        Id = setup.Id;
        Difficulty = setup.Difficulty;
        Progress = setup.Progress;
        WasComplete = setup.IsCompleted;
        WasRewardReceived = setup.IsRewardReceived;
        Saved = setup.Saved;
        CreatedFromSave = setup.CreatedFromSave;
        ContinuesCount = setup.ContinuesCount;
        FocusInitial = setup.FocusInitial;
        ZoomInitial = setup.ZoomInitial;
        InitialCovers = [.. setup.InitialCovers];
        GenerationRule = new GenerationRule(setup.GenerationRule);
        RewardData = new SessionRewardData { Soft = setup.SoftReward, Hard = setup.HardReward };
        IsComplete = new ReactiveValue<bool>(setup.IsCompleted);
        _scoreToWin = setup.ScoreToWin;
        _biome = new ReactiveValue<BiomeTypes>(setup.Biome);
        _turn = new ReactiveValue<int>(setup.Turn);
        _timePlaying = new ReactiveValue<int>(setup.TimePlayed);
        _isRewardReceived = new ReactiveValue<bool>(setup.IsRewardReceived);
        _isChestReceived = new ReactiveValue<bool>(setup.IsChestReceived);
        _customData = new Dictionary<string, string>(setup.CustomData);
        SetResource(SessionResourceTypes.Stars, setup.Score);
        SetResource(SessionResourceTypes.Tiles, setup.Tiles);
        SetResource(SessionResourceTypes.Keys, setup.Keys);
        SetResource(SessionResourceTypes.Soft, setup.Soft);
        Init();
    }

    public enum States
    {
        Starting = 0,
        Game = 1,
        Lose = 2,
        Win = 3,

        /// <summary>The level is won and the player builds on.</summary>
        Continued = 4,
    }

    public enum LoseReason
    {
        Default = 0,
        NotEnoughMoves = 1,
    }

    /// <summary>Uniquely identifies this play.</summary>
    public string Guid { get; }

    public LevelTypes LevelType { get; }
    public int Id { get; }
    public DifficultyTypes Difficulty { get; }

    /// <summary>Seeds the chances with which special tiles come in this level.</summary>
    public int SpawnSeed => QuendleExt.GetQuendleGameConfig().random_global_seed + Id;

    /// <summary>How far the player had come on the level map when this began.</summary>
    public int Progress { get; }

    public ReadOnlyReactiveValue<BiomeTypes> Biome => _biome;

    /// <summary>How the common tiles of the level are made.</summary>
    public GenerationRule GenerationRule { get; }

    /// <summary>What the level pays when it is won.</summary>
    public SessionRewardData RewardData { get; }

    /// <summary>The hand to go on with; empty in a new level.</summary>
    public IReadOnlyList<CoverData> InitialCovers { get; }

    public Vector3 FocusInitial { get; }
    public float ZoomInitial { get; }

    /// <summary>
    /// Where features find what they have kept when the level begins, and when they are switched on again in it; null in a new level.
    /// </summary>
    public SessionData? Saved { get; private set; }

    /// <summary>The board came back from a save.</summary>
    public bool CreatedFromSave { get; }

    /// <summary>The level had been won before this play.</summary>
    public bool WasComplete { get; }

    /// <summary>The level had paid its reward before this play.</summary>
    public bool WasRewardReceived { get; }

    /// <summary>The level is won.</summary>
    public ReactiveValue<bool> IsComplete { get; }

    public ReadOnlyReactiveValue<bool> IsRewardReceived => _isRewardReceived;
    public ReadOnlyReactiveValue<bool> IsChestReceived => _isChestReceived;
    public ReadOnlyReactiveValue<States> State => _state;
    public LoseReason LevelLoseReason { get; private set; }

    /// <summary>The tiles that were placed.</summary>
    public ReadOnlyReactiveValue<int> Turn => _turn;

    /// <summary>In seconds.</summary>
    public ReadOnlyReactiveValue<int> TimePlaying => _timePlaying;

    /// <summary>How often the player has gone on after a loss.</summary>
    public int ContinuesCount { get; private set; }

    public ConnectionRewardCalculator ConnectionRewardCalculator { get; }

    /// <summary>The name under which a session is stored.</summary>
    public static string GetSessionSaveKey(string guid) => $"Session_{guid}";

    public void SetState(States state) => _state.Value = state;

    public void SetRewardReceived() => _isRewardReceived.Value = true;

    public void SetChestReceived() => _isChestReceived.Value = true;

    public void TurnInc() => _turn.Value++;

    public void IncreaseContinuesCount() => ContinuesCount++;

    /// <summary>What features keep with the level.</summary>
    public IReadOnlyDictionary<string, string> GetCustomData() => _customData;

    public void SetCustomData(string key, string val) => _customData[key] = val;

    /// <summary>Lets a feature that is switched off during the level go on from here when it is switched on again.</summary>
    public void Keep(ISavedWithLevel feature)
    {
        Saved ??= new SessionData();
        Saved.SetCustomData(_customData);
        feature.Export(Saved);
        foreach ((string key, string text) in Saved.Data!)
            _customData[key] = text;
    }

    /// <summary>For the developer menu.</summary>
    public void DebugResetContinuesCount() => ContinuesCount = 0;

    /// <summary>For the developer menu.</summary>
    public void ChangeBiomeDev(BiomeTypes targetBiome) => _biome.Value = targetBiome;

    /// <summary>
    /// Called when the level is left. Flows that still hold the session can no longer change anything outside it.
    /// </summary>
    public void Dispose()
    {
        _playTimeCountDisposable?.Dispose();
        _compositeDisposable.Dispose();
        _onSessionCompleted.Dispose();
        _state.Dispose();
        IsComplete.Dispose();
        foreach (ReactiveValue<int> amount in _resources.Values.Concat(_movingResources.Values))
            amount.Dispose();
    }

    public override string ToString() => new StringBuilder()
        .Append($"LevelId: {Id}\n")
        .Append($"LevelType: {LevelType}\n")
        .Append($"IsCompleted: {IsComplete.Value}\n")
        .Append($"IsRewardCollected: {IsRewardReceived.Value}\n")
        .Append($"Guid: {Guid}\n")
        .Append($"Biome: {Biome.Value}\n")
        .Append($"Score: {GetResourceCount(SessionResourceTypes.Stars)}\n")
        .Append($"Turn: {Turn.Value}\n")
        .Append($"TilesLeft: {GetResourceCount(SessionResourceTypes.Tiles)}\n")
        .ToString();

    private void Init()
    {
        _state.Pairwise().Subscribe(change => FollowState(change.Previous, change.Current)).AddTo(_compositeDisposable);
        _gameManager.GameState.Subscribe(FollowGameState).AddTo(_compositeDisposable);
        FollowCompletion();
        _gridBehaviour.ConnectionResult.Subscribe(ShowReward).AddTo(_compositeDisposable);
        _gridBehaviour.OnConnectionResultsAsObservable().Subscribe(PayReward).AddTo(_compositeDisposable);

        if (LevelType == LevelTypes.Endless)
            GameModel.CountUp(GameKeys.GamesCountKey(Difficulty));
        if (!CreatedFromSave)
            AnalyticsManager.Instance.TrackGotTiles(GetResourceCount(SessionResourceTypes.Tiles), "start_tiles", 0);
    }

    private void FollowGameState(GameStates state)
    {
        _playTimeCountDisposable?.Dispose();
        if (state != GameStates.Game)
            return;

        _playTimeCountDisposable = Runtime.Current.Timers.Every(1, () => _timePlaying.Value++);
        _state.Value = States.Game;
    }
}
