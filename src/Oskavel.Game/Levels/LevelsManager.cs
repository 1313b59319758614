using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels.Configuration;
using Oskavel.Game.Levels.Layouts;
using R3;

namespace Oskavel.Game.Levels;

/// <summary>
/// Makes each level when it is first asked for, and advances the stored states of levels: one opens, later it is complete.
/// Endless lands have neither a state nor a <see cref="Level"/>.
/// </summary>
public sealed partial class LevelsManager : ManagerBase<LevelsManagerConfig>
{
    private readonly CompositeDisposable _sessionCompositeDisposable = new();
    private readonly EventStream<LevelStateData> _onLevelStateChanged = new();
    private readonly OrderedMap<(LevelTypes Type, int Id), Level> _levels = new();

    /// <summary>Of the levels of each type, in their order. The map makes hundreds of levels, and each counts those before it.</summary>
    private readonly Dictionary<LevelTypes, List<BiomeTypes>> _biomes = [];

    [Peer] private SaveManager _saveManager = null!;

    /// <summary>Raised when a level advances to a state. The levels that it unlocks are published before it.</summary>
    public Observable<LevelStateData> OnLevelStateChangedAsObservable() => _onLevelStateChanged;

    /// <summary>Null for endless lands, and for the negative ids of a developer's sessions.</summary>
    public Level? GetOrCreateLevel(LevelTypes levelType, int id)
    {
        if (levelType == LevelTypes.Endless || id < 0)
            return null;

        if (!_levels.TryGetValue((levelType, id), out Level? level))
        {
            level = CreateLevel(levelType, id, Config.GetLevelBiomeType(levelType, id));
            _levels.Add((levelType, id), level);
        }

        return level;
    }

    /// <summary>
    /// The main level with this number, if it was made; while it is the player's progress, that is the one to play next.
    /// </summary>
    public Level? GetMainLevelByProgress(int progress) => _levels.GetValueOrDefault((LevelTypes.Main, progress));

    public bool IsTutorial(LevelTypes levelType, int id) => levelType == LevelTypes.Main && id == 0;

    /// <summary>Also for levels that were never made.</summary>
    public LevelStates GetLevelState(LevelTypes levelType, int id) =>
        (LevelStates)GameModel.GetIntParam(Level.GetLevelStateKey(levelType, id), 0).Value;

    public bool GetLevelCompleted(LevelTypes levelType, int id) => GetLevelState(levelType, id) == LevelStates.Complete;

    /// <summary>Advances a level's state; it never goes back.</summary>
    public void SetLevelState(LevelTypes levelType, int id, LevelStates state)
    {
        if (levelType == LevelTypes.Endless || GetLevelState(levelType, id) >= state)
            return;

        // Subscribers may unlock other levels, whose events are published first.
        GameModel.SetIntParam(Level.GetLevelStateKey(levelType, id), (int)state);
        if (GetOrCreateLevel(levelType, id) != null)
            _onLevelStateChanged.Raise(new LevelStateData(levelType, id, state));
        if (levelType == LevelTypes.Extra && state == LevelStates.Unlocked)
            AnalyticsManager.Instance.TrackUnlock("bonus_level", id, $"{levelType} {id}");
    }

    public void SetRewardReceived(LevelTypes levelType, int id) => SetReceived(Level.GetLevelRewardKey(levelType, id));

    public bool GetRewardReceived(LevelTypes levelType, int id) => IsReceived(Level.GetLevelRewardKey(levelType, id));

    public void SetChestReceived(LevelTypes levelType, int id) => SetReceived(Level.GetLevelChestKey(levelType, id));

    public bool GetChestReceived(LevelTypes levelType, int id) => IsReceived(Level.GetLevelChestKey(levelType, id));

    public ChunkQueueData? GetChunkQueueDataByIndex(int chunkIndex) => Config.GetChunkQueueDataByIndex(chunkIndex);

    public LevelPredefineData? GetPredefineDataByKey(string predefineId) =>
        Config.PredefineDataConfig.GetLevelPredefineDataById(predefineId);

    /// <summary>The stones with which a level with this layout begins; none while decorations are off.</summary>
    public int GetMysticCountByPredefineId(string predefineId) => Runtime.Current.World.Require<LevelDecorationManager>().IsEnabled()
        ? Config.PredefineDataConfig.GetMysticCountByPredefineId(predefineId)
        : 0;

    protected override void OnWake()
    {
        base.OnWake();
        GameManager gameManager = Runtime.Current.World.Require<GameManager>();

        _compositeDisposable.Add(gameManager.Session.Subscribe(FollowSession));
        _compositeDisposable.Add(GameModel.GetIntParam(GameKeys.Progress, 0).Subscribe(FollowProgress));
        SetLevelState(LevelTypes.Main, 0, LevelStates.Unlocked);
    }

    protected override void OnDestroy()
    {
        _sessionCompositeDisposable.Dispose();
        foreach ((_, Level level) in _levels)
            level.Dispose();
        base.OnDestroy();
    }

    private void FollowSession(Session? session)
    {
        _sessionCompositeDisposable.Clear();
        if (session == null)
            return;

        _sessionCompositeDisposable.Add(session.IsComplete
            .Where(static isComplete => isComplete)
            .Subscribe(_ => SetLevelState(session.LevelType, session.Id, LevelStates.Complete)));
    }

    private void FollowProgress(int progress)
    {
        if (GetMainLevelByProgress(progress) == null)
            return;

        SetLevelState(LevelTypes.Main, progress, LevelStates.Unlocked);
        for (int id = progress - 1; id >= 0; id--)
            SetLevelState(LevelTypes.Main, id, LevelStates.Complete);
    }

    private Level CreateLevel(LevelTypes levelType, int id, BiomeTypes biome)
    {
        // Counted by number, so that a level doesn't depend on the order in which levels are requested.
        int counter = GetBiomesBefore(levelType, id).Where((earlier, number) => earlier == biome && !IsTutorial(levelType, number)).Count();
        return new Level(this, _saveManager, levelType, Config.GetLevelData(levelType, id, counter, biome));
    }

    private IEnumerable<BiomeTypes> GetBiomesBefore(LevelTypes levelType, int id)
    {
        if (!_biomes.TryGetValue(levelType, out List<BiomeTypes>? biomes))
            _biomes[levelType] = biomes = [];
        while (biomes.Count < id)
            biomes.Add(Config.GetLevelBiomeType(levelType, biomes.Count));
        return biomes.Take(id);
    }

    private static void SetReceived(string key) => Runtime.Current.Preferences.SetInt(key, 1);

    private static bool IsReceived(string key) => Runtime.Current.Preferences.GetInt(key) > 0;
}
