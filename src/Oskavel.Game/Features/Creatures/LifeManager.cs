/*
 * Decides which creatures are unlocked and when spawning runs. Enabling the manager opens the
 * kinds that have no unlock rule and subscribes to the board, the session and the game state. A
 * session supplies the biome and, when won, unlocks the kinds whose rule names its level. Entering
 * the Game state starts the spawn timers for that biome, any other state stops them, and
 * LevelDeconstruction also removes the creatures.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Creatures.Behaviours;
using Oskavel.Game.Features.Walking;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Game.Features.Creatures;

/// <summary>Unlocks creatures, and lets those that are unlocked appear in numbers that grow with the board. No creature is saved.</summary>
public sealed partial class LifeManager : ToggleManagerBase<LifeManagerConfig>, ILevelUnlockSource
{
    private const string UnlockSource = "LifeManager";

    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private GameManager _gameManager = null!;
    [Peer] private CoversManager _coversManager = null!;
    [Peer] private GameLocalNavMeshBuilder _localNavMeshBuilder = null!;
    /// <summary>
    /// Replaced with each session, so it is kept out of the toggle's disposables and
    /// OnManagerDisabled must dispose of it itself.
    /// </summary>
    private IDisposable? _sessionSubscription;
    /// <summary>
    /// Set by OnSessionSet and kept when the session becomes null.
    /// </summary>
    private BiomeTypes _biomeType;

    private IEnumerable<LifeUnlock> AllKinds =>
        _coversManager.Config.BiomeConfigs.SelectMany(biome => biome.LifeConfig.SpawnSettings, (biome, kind) => new LifeUnlock(biome.BiomeType, kind));

    /// <summary>Returns null for an unknown biome.</summary>
    public BiomeLifeConfig? GetBiomeLifeConfig(BiomeTypes biome) =>
        _coversManager.Config.BiomeConfigs.FirstOrDefault(config => config.BiomeType == biome)?.LifeConfig;

    /// <summary>A random one of the kind's templates; null when it has no template in that biome.</summary>
    public ITemplate<LifeBase>? GetLifePrefab(BiomeTypes biome, string lifeId) =>
        GetTypeData(biome, lifeId)?.Prefabs is { Count: > 0 } prefabs ? prefabs[LifeRandom.Source.Range(0, prefabs.Count)] : null;

    /// <summary>
    /// Returns null when the biome, the kind or its preview template is missing.
    /// </summary>
    public ITemplate<Component>? GetFixedLifePrefab(BiomeTypes biome, string lifeId) => GetTypeData(biome, lifeId)?.GalleryFixedPrefab;

    /// <summary>The creatures that winning a level opens; empty while the feature is off.</summary>
    public IEnumerable<LifeUnlock> GetLevelUnlocks(LevelTypes levelType, int levelId) => IsEnabled()
        ? AllKinds.Where(unlock => Config.GetUnlockConfigs().GetValueOrDefault(unlock.Kind.LifeId)?.IsMetByWinning(levelType, levelId) == true)
        : [];

    IEnumerable<BaseUnlock> ILevelUnlockSource.GetLevelUnlocks(LevelTypes levelType, int levelId) => GetLevelUnlocks(levelType, levelId);

    protected override bool GetRemoteConfigEnableState(out int remoteState)
    {
        remoteState = QuendleExt.GetQuendleGameConfig().game_life_enable;
        return true;
    }

    protected override void OnManagerEnabled()
    {
        base.OnManagerEnabled();
        // Kinds without a rule have nothing to be won by, so they are open from the start.
        Unlock(AllKinds.Where(unlock => !Config.GetUnlockConfigs().ContainsKey(unlock.Kind.LifeId)));
        _gridBehaviour.OnBeforeGridClearingAsObservable().Subscribe(_ => Clear()).AddTo(_toggleCompositeDisposable);
        _gridBehaviour.OnGameHexRemovedAsObservable().Subscribe(removed => ClearHex(removed.HexCoord)).AddTo(_toggleCompositeDisposable);
        // The session comes before the game state because OnGameState reads the biome that
        // OnSessionSet stores. In the other order, a state delivered on subscribing would set up
        // groups for the old biome.
        _gameManager.Session.Subscribe(OnSessionSet).AddTo(_toggleCompositeDisposable);
        _gameManager.GameState.Subscribe(OnGameState).AddTo(_toggleCompositeDisposable);
    }

    protected override void OnManagerDisabled()
    {
        _sessionSubscription?.Dispose();
        // Clear disposes of the timers but leaves the collection usable for the next enabling;
        // Dispose would make it reject new ones.
        _spawnTimers.Clear();
        Clear();
        base.OnManagerDisabled();
    }

    private static bool IsUnlocked(LifeConfig kind) => GameModel.IsUnlocked(kind.LifeId);

    private static void Unlock(IEnumerable<LifeUnlock> unlocks)
    {
        // The filter runs lazily, so an id that occurs in two biomes is tested again after its
        // first unlock.
        foreach (LifeUnlock unlock in unlocks.Where(unlock => !IsUnlocked(unlock.Kind)))
            GameModel.SetUnlock(unlock.Kind.LifeId, UnlockState.Unlocked, UnlockSource);
    }

    private LifeTypeData? GetTypeData(BiomeTypes biome, string lifeId) =>
        GetBiomeLifeConfig(biome)?.LifeTypeDatas.FirstOrDefault(data => data.LifeId == lifeId);

    private void OnSessionSet(Session? session)
    {
        // Without this, a win of the previous session could still unlock creatures.
        _sessionSubscription?.Dispose();
        if (session == null)
            return;

        _biomeType = session.Biome.Value;
        _sessionSubscription = session.State
            .Where(static state => state == Session.States.Win)
            .Subscribe(_ => Unlock(GetLevelUnlocks(session.LevelType, session.Id)));
    }

    private void OnGameState(GameStates state)
    {
        // Runs on every change of state, so timers never pile up. Returning to Game builds the
        // groups anew, which brings in kinds unlocked since.
        _spawnTimers.Clear();
        // A biome without creature settings gives an empty list and so no timers.
        if (state == GameStates.Game)
            SetupSpawnGroups(GetBiomeLifeConfig(_biomeType)?.SpawnSettings ?? []);
        else if (state == GameStates.LevelDeconstruction)
            Clear();
    }
}
