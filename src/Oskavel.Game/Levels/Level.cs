using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Flow.Save;
using R3;

namespace Oskavel.Game.Levels;

/// <summary>A level with what the player has reached in it. It follows its stored state and its saves.</summary>
public sealed class Level : IDisposable
{
    private readonly LevelsManager _levelsManager;
    private readonly ReactiveValue<LevelStates> _state = new();
    private readonly ReactiveValue<int> _completionPercent = new();
    private readonly ReactiveValue<int> _score = new();
    private readonly CompositeDisposable _compositeDisposable = new();
    private string? _savedGuid;

    public Level(LevelsManager levelsManager, SaveManager saveManager, LevelTypes levelType, LevelData levelData)
    {
        _levelsManager = levelsManager;
        LevelType = levelType;
        Data = levelData;

        _compositeDisposable.Add(GameModel.GetIntParam(GetLevelStateKey(levelType, Id), 0).Subscribe(stored =>
        {
            _state.Value = (LevelStates)stored;
            if (_state.Value == LevelStates.Locked)
                _completionPercent.Value = 0;
            else
                UpdateFromSessionInfo(saveManager.GetLevelSaveEntry(levelType, Id));
        }));
        _compositeDisposable.Add(saveManager.OnSessionSavedAsObservable()
            .Where(info => info.LevelType == levelType && info.LevelId == Id)
            .Subscribe(UpdateFromSessionInfo));
        _compositeDisposable.Add(saveManager.OnSessionSetAsideAsObservable()
            .Where(guid => guid == _savedGuid)
            .Subscribe(_ => ForgetSave()));
    }

    public LevelTypes LevelType { get; }
    public LevelData Data { get; }
    public int Id => Data.LevelId;
    public BiomeTypes Biome => Data.Biome;
    public ReadOnlyReactiveValue<LevelStates> State => _state;

    /// <summary>The stars of its last save, in percent of those that win it.</summary>
    public ReadOnlyReactiveValue<int> CompletionPercent => _completionPercent;

    public ReadOnlyReactiveValue<int> Score => _score;

    /// <summary>Whether there is a save to continue from.</summary>
    public bool CanContinue => _savedGuid != null;

    /// <summary>Also true when the save that said so is gone, or is older than the payment.</summary>
    public bool IsRewardReceived
    {
        get => field || _levelsManager.GetRewardReceived(LevelType, Id);
        private set;
    }

    /// <summary>The level whose win opens this one; null for the first, which is always open.</summary>
    public Level? Parent { get; private set; }

    /// <summary>The prefix of everything that is stored for a level, such as "Main_0".</summary>
    public static string GetLevelKey(LevelTypes levelType, int id) => $"{levelType}_{id}";

    public static string GetLevelStateKey(LevelTypes levelType, int id) => $"LevelState_{GetLevelKey(levelType, id)}";

    public static string GetLevelSaveKey(LevelTypes levelType, int id) => $"LevelSave_{GetLevelKey(levelType, id)}";

    public static string GetLevelRewardKey(LevelTypes levelType, int id) => $"LevelReward_{GetLevelKey(levelType, id)}";

    public static string GetLevelChestKey(LevelTypes levelType, int id) => $"LevelChest_{GetLevelKey(levelType, id)}";

    public void UpdateFromSessionInfo(SessionInfo? info)
    {
        if (info == null)
            return;

        _score.Value = info.Score;
        _completionPercent.Value = MathExt.ConvertToIntPercent(info.Score, Data.ScoreToWin);
        _savedGuid = info.GUID;
        IsRewardReceived = info.IsRewardCollected;
    }

    /// <summary>From now on this level opens when the other is complete; at once when it is.</summary>
    public void SetParentLevel(Level? parent)
    {
        if (parent == null)
            return;

        Parent = parent;
        _compositeDisposable.Add(parent.State
            .Where(static state => state == LevelStates.Complete)
            .Subscribe(_ => _levelsManager.SetLevelState(LevelType, Id, LevelStates.Unlocked)));
    }

    public void Dispose()
    {
        _state.Dispose();
        _compositeDisposable.Dispose();
    }

    private void ForgetSave()
    {
        _savedGuid = null;
        _score.Value = 0;
        _completionPercent.Value = 0;
    }
}
