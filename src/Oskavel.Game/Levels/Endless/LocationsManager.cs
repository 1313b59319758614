using Newtonsoft.Json;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.StartLevel;
using R3;

namespace Oskavel.Game.Levels.Endless;

/// <summary>
/// Endless lands never end: the player keeps several and goes on with any of them. This manager keeps their list and the
/// settings of the next one.
/// </summary>
public sealed class LocationsManager : ToggleManagerBase<LocationsManagerConfig>
{
    private const string UnlockKey = "EndlessMode";

    /// <summary>The key under which an unreadable list is kept, so that it is not lost.</summary>
    private const string UnreadableSavesKey = "SavesListUnreadable";

    private readonly ReactiveList<SessionInfo> _saves = [];
    private readonly ReactiveValue<DifficultyTypes> _difficulty = new();
    private readonly ReactiveValue<BiomeTypes> _biome = new(BiomeTypes.Standard);
    private readonly ReactiveValue<bool> _isUnlocked = new();
    [Peer] private SaveManager _saveManager = null!;
    [Peer] private PopupManager _popupManager = null!;
    [Peer] private GameManager _gameManager = null!;
    private bool _isLoaded;

    /// <summary>From the one saved longest ago to the one saved last.</summary>
    public IReadOnlyReactiveList<SessionInfo> Saves => _saves;

    /// <summary>Of the next new land.</summary>
    public ReadOnlyReactiveValue<DifficultyTypes> Difficulty => _difficulty;

    /// <summary>Of the next new land.</summary>
    public ReadOnlyReactiveValue<BiomeTypes> Biome => _biome;

    public ReadOnlyReactiveValue<bool> IsUnlocked => _isUnlocked;

    /// <summary>How often the player has opened the list of lands since it was unlocked.</summary>
    public int UnlockedUsageCount
    {
        get => Store.GetInt(GameKeys.EndlessUnlockedShowCount);
        set => Store.SetInt(GameKeys.EndlessUnlockedShowCount, value);
    }

    private static Preferences Store => Runtime.Current.Preferences;

    public void SetBiome(BiomeTypes biome) => _biome.Value = biome;

    public void SetDifficulty(DifficultyTypes difficulty) => _difficulty.Value = difficulty;

    public SavesListData LoadSavesListData()
    {
        string stored = Store.GetText(GameKeys.SavesListKey);
        if (Json.ReadOrDefault<SavesListData>(stored, GameKeys.SavesListKey) is { } data)
            return data;

        if (!string.IsNullOrWhiteSpace(stored))
            Store.SetText(UnreadableSavesKey, stored);
        return new SavesListData();
    }

    /// <summary>Does nothing before the list has been loaded, which it would overwrite.</summary>
    public void SaveList()
    {
        if (_isLoaded)
            Store.SetText(GameKeys.SavesListKey, Json.Write(new SavesListData { Saves = [.. _saves] }, Formatting.Indented));
    }

    /// <summary>Adds a land to the list, or moves it to the end.</summary>
    public void OnSessionSaved(SessionInfo info)
    {
        if (info.LevelType != LevelTypes.Endless)
            return;

        if (_saves.FirstOrDefault(save => save.GUID == info.GUID) is { } old)
            _saves.Remove(old);
        _saves.Add(info);
        SaveList();
    }

    public void DeleteSave(SessionInfo? info)
    {
        if (info == null)
            return;

        Store.Delete(Session.GetSessionSaveKey(info.GUID));
        _saves.Remove(info);
        SaveList();
    }

    /// <summary>Starts a land with the chosen settings.</summary>
    public void StartNewLand()
    {
        if (Config.GetGenRules(_difficulty.Value, _biome.Value).RandomElement() is { } rule)
            _gameManager.StartNewEndless(_difficulty.Value, rule, _biome.Value);
        else
            ReportMissingRules();
    }

    /// <summary>Offers a land with all these covers.</summary>
    public void TryToStartNewCustomLandWithPopup(IReadOnlyCollection<CoverTypes> coverTypes) =>
        Offer(Config.GetRandomGenRule(_difficulty.Value, coverTypes), BiomeTypes.Standard);

    /// <summary>Called when the player opens the list of lands.</summary>
    public void OnViewActivated()
    {
        if (_isUnlocked.Value)
            UnlockedUsageCount++;
    }

    protected override void OnStart()
    {
        base.OnStart();
        _saveManager.SaveCallAsObservable().Subscribe(_ => SaveList()).AddTo(_compositeDisposable);
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        _saves.Clear();
        foreach (SessionInfo save in LoadSavesListData().Saves)
            _saves.Add(save);
        _isLoaded = true;
        _saveManager.OnSessionSavedAsObservable().Subscribe(OnSessionSaved).AddTo(_toggleCompositeDisposable);
        _saveManager.OnSessionClearedAsObservable().Merge(_saveManager.OnSessionSetAsideAsObservable())
            .Subscribe(guid => DeleteSave(_saves.FirstOrDefault(save => save.GUID == guid)))
            .AddTo(_toggleCompositeDisposable);
        GameModel.GetUnlock(UnlockKey).Subscribe(state => _isUnlocked.Value = state == UnlockState.Unlocked).AddTo(_toggleCompositeDisposable);
    }

    protected override void OnDisable() => SaveList();

    private void Offer(GenerationRule? rule, BiomeTypes biome)
    {
        if (rule == null)
        {
            ReportMissingRules();
            return;
        }

        _popupManager.Open<StartLevelPopupBase, StartLevelPopupArgs>(new StartLevelPopupArgs
        {
            Id = GameModel.GetIntParam(GameKeys.EndlessCounterKey, 0).Value,
            LeveType = LevelTypes.Endless,
            GenRule = rule,
            Biome = biome,
        });
    }

    private void ReportMissingRules() => Log.Error($"No endless lands of the difficulty {_difficulty.Value} are set.");
}
