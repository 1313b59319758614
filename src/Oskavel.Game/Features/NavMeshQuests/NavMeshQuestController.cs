/*
 * Turns the records of actors and targets in Model into things on the board, and keeps both in
 * step with it. Load fills Model when a level starts or a saved grid is read; a record that Model
 * announces gets its tile if the board lacks one, and an actor's object follows after CheckDelay,
 * when the walking surface is up to date. Targets are not built here but found inside the visual
 * of their tile. Later changes of the board lead to checks for blocked paths and for movement.
 * Clear ends a level and leaves the controller usable, while Dispose ends the controller itself.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.NavMeshQuests.Views;
using Oskavel.Game.Features.Walking;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels.Layouts;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests;

/// <summary>Runs the travellers of one level after the other. This file turns their records into tiles and objects.</summary>
public sealed partial class NavMeshQuestController : IPredefineProcessor, IGridLayer, IDisposable
{
    private readonly NavMeshQuestManagerConfig _config;
    private readonly GameManager _gameManager;
    private readonly GridBehaviour _grid;
    private readonly CoversManager _coversManager;
    private readonly GameLocalNavMeshBuilder _navMeshBuilder;
    private readonly QuestSupply _supply;
    private readonly ReactiveMap<NavMeshQuestActorHex, NavMeshQuestActor> _actors = new();
    private readonly ReactiveMap<NavMeshQuestTargetHex, NavMeshQuestTarget> _targets = new();
    private readonly CompositeDisposable _subscriptions = new();

    /// <summary>The timers and subscriptions that end with the level.</summary>
    private readonly CompositeDisposable _levelSubscriptions = new();

    public NavMeshQuestController(
        NavMeshQuestManagerConfig config,
        GameManager gameManager,
        GridBehaviour gridBehaviour,
        CoversManager coversManager,
        GameLocalNavMeshBuilder localNavMeshBuilder)
    {
        (_config, _gameManager, _grid, _coversManager, _navMeshBuilder) = (config, gameManager, gridBehaviour, coversManager, localNavMeshBuilder);
        _supply = new QuestSupply(config, Model, gameManager);

        Model.OnActorCreatedAsObservable.Subscribe(OnActorCreated).AddTo(_subscriptions);
        Model.OnTargetCreatedAsObservable.Subscribe(OnTargetCreated).AddTo(_subscriptions);
        Model.OnTargetCompletedAsObservable.Subscribe(StopNearestActor).AddTo(_subscriptions);
        Model.AllActorsTargetsReached.Subscribe(OnAllTargetsReached).AddTo(_subscriptions);
        // The HasQuests filter keeps the handlers for placed, changed and removed tiles idle on
        // boards without actors or targets.
        _grid.OnAfterGameHexPlacedAsObservable().Where(_ => HasQuests).Subscribe(OnTilePlaced).AddTo(_subscriptions);
        _grid.OnLandChanged.Where(_ => HasQuests).Subscribe(FollowLand).AddTo(_subscriptions);
        _grid.OnGameHexRemovedAsObservable().Where(_ => HasQuests).Subscribe(OnTileRemoved).AddTo(_subscriptions);
        // Targets are registered by two routes, tile by tile here and in one sweep once the grid
        // is created. RegisterTarget skips a record it already holds, so it does no harm when both
        // reach the same place.
        _grid.OnGameHexRegisteredAsObservable().Subscribe(registered => RegisterTarget(registered.HexCoord)).AddTo(_subscriptions);
        _grid.OnAfterGridCreatedAsObservable().Subscribe(_ => RegisterTargets()).AddTo(_subscriptions);
    }

    public Model Model { get; } = new();

    /// <summary>An actor appears <c>CheckDelay</c> seconds after its record.</summary>
    public IReadOnlyReactiveMap<NavMeshQuestActorHex, NavMeshQuestActor> Actors => _actors;

    /// <summary>
    /// Holds a target from the moment its tile has a visual with the component, so a record in
    /// Model.Targets may have no entry here yet.
    /// </summary>
    public IReadOnlyReactiveMap<NavMeshQuestTargetHex, NavMeshQuestTarget> Targets => _targets;

    private bool HasQuests => Model.Actors.Count > 0 || Model.Targets.Count > 0;

    private BiomeTypes Biome => _gameManager.Session.Value?.Biome.Value ?? BiomeTypes.Standard;

    /// <summary>The group of the cover templates that carry a <see cref="NavMeshQuestTarget"/>.</summary>
    public static string GetTargetCoverName(CoverTypes coverType) => $"NavMeshQuest_{coverType}";

    public Task StartProcess(LevelPredefineData? data)
    {
        if (data?.NavMeshQuestsSaveData is { } quests)
        {
            Load(quests);
            // The quest tile is handed out when a level starts, not in FillGrid, which loads the
            // same kind of data without touching the hand.
            _supply.AddQuestTileToHand();
        }

        return Task.CompletedTask;
    }

    public void FillGrid(GridData? gridData)
    {
        if (gridData?.NavMeshQuestData is { } quests)
            Load(quests);
    }

    /// <summary>
    /// Without actors and targets null is written, which FillGrid then skips.
    /// </summary>
    public void ExportGrid(GridData gridData) => gridData.NavMeshQuestData = HasQuests ? Model.ToSaveData() : null;

    public void Clear()
    {
        // Comes first, so that a pending check cannot create an actor after the maps are emptied.
        // Clear ends what the collection holds but lets it take new entries, which the next level
        // needs; a disposed one would end them at once.
        _levelSubscriptions.Clear();
        _supply.RestoreAllCoverChances();
        foreach ((_, NavMeshQuestActor actor) in _actors)
            actor.Object.Destroy();
        _actors.Clear();
        _targets.Clear(); // Their objects belong to their tiles.
        _blockedEntities.Clear();
        _turnsUntilMovementSound = 0;
        Model.Clear();
        // Runs after Model is emptied, so that no weights remain from the level that ended.
        CalculateIncreasedEffectsWeightHexes();
    }

    /// <summary>
    /// Neither destroys the actors' objects nor restores the cover chances, so Clear has to be
    /// called before it.
    /// </summary>
    public void Dispose()
    {
        _levelSubscriptions.Dispose();
        _subscriptions.Dispose();
        Model.Dispose();
    }

    private void Load(SaveData quests)
    {
        Model.FromSaveData(quests);
        _supply.IncreaseCoverChances();
        CalculateIncreasedEffectsWeightHexes();
    }

    /// <summary>
    /// Runs an action CheckDelay seconds later, with pending surface updates finished first so that
    /// it searches the current surface. Each call starts its own timer, and Clear cancels those
    /// still waiting.
    /// </summary>
    private void AfterCheckDelay(Action action) => Runtime.Current.Timers.After(_config.CheckDelay, () =>
    {
        _navMeshBuilder.FinishUpdates();
        action();
    }).AddTo(_levelSubscriptions);

    private void OnActorCreated(NavMeshQuestActorHex record)
    {
        if (!_grid.IsGameHexExists(record.HexCoord))
        {
            string? name = _coversManager.GetCoverName(BiomeTypes.Standard, record.CoverType, sectorsCount: 6, CoverRarityTypes.Common);
            LayTile(record.HexCoord, record.CoverType, CoverRarityTypes.Common, name);
        }

        // The update is requested before the delay starts, so the surface has that time to rebuild
        // before CreateActor looks for ground on it.
        _navMeshBuilder.UpdateSurface(record.CoverType);
        AfterCheckDelay(() => CreateActor(record));
    }

    private void OnTargetCreated(NavMeshQuestTargetHex record)
    {
        // The cover name picks a template that carries a NavMeshQuestTarget, which RegisterTarget
        // later looks for in the tile's visual. No timer is needed, as the target comes with its
        // tile.
        if (!_grid.IsGameHexExists(record.HexCoord))
            LayTile(record.HexCoord, record.CoverType, CoverRarityTypes.NavMeshQuest, GetTargetCoverName(record.CoverType));
        _navMeshBuilder.UpdateSurface(record.CoverType);
    }

    private void LayTile(HexCoord place, CoverTypes coverType, CoverRarityTypes rarity, string? coverName)
    {
        CoverData tile = HexCoverData.CreateSolid(BiomeTypes.Standard, rarity, coverType, coverName).ToCoverData();
        _grid.SetTile(new GameHexData(place, rotDeg: 0, tile, HexStates.Active, visibilityDistance: 0), spawnDelay: 0, duration: 0, silent: true);
    }

    private void CreateActor(NavMeshQuestActorHex record)
    {
        // Without a quest for the cover, ground to stand on or an agent type, no actor appears and
        // the record stays in Model. Ground is sought where the actor last stood, and at its home
        // if that place has none.
        if (!_config.CheckQuestConditions(record.CoverType, out QuestInfo? quest)
            || !(FindGround(record.NavMeshAgentHex, out Vector3 ground) || FindGround(record.HexCoord, out ground))
            || !_navMeshBuilder.GetAgentTypeID(record.CoverType, out int agentTypeId))
            return;

        NavMeshQuestActor actor = quest.ActorPrefab.Create(_navMeshBuilder.Object, created => created.Object.Position = ground);
        actor.Init(agentTypeId, record.CoverType);
        actor.NavMeshAgent.Warp(ground);
        // The actor is entered before the calls below, so that they can take it into account.
        _actors[record] = actor;
        CheckBlockedPaths();
        TryToStartFreeMove();

        NavMeshQuestStartPointMarker marker = quest.StartPointMarker.Create(
            _navMeshBuilder.Object, created => created.Object.Position = record.HexCoord.WorldPosition());
        marker.Init(Biome, actor);
        // The marker is in no map, so this entry is what removes it when the level ends. It stands
        // at the actor's home, even if the actor resumes elsewhere.
        Disposable.Create(marker.Object.Destroy).AddTo(_levelSubscriptions);

        // A resumed level may have a finished way, and no tile left whose placement would send the actor off.
        TryToMoveToTarget(record, actor, mayMoveCloser: false);

        bool FindGround(HexCoord place, out Vector3 point) =>
            _navMeshBuilder.GetRandomSpawnPosOnNavMeshSurface(record.CoverType, place.WorldPosition(), out point);
    }

    private void RegisterTargets()
    {
        foreach (HexCoord place in Model.Targets.Keys)
            RegisterTarget(place);
    }

    private void RegisterTarget(HexCoord place)
    {
        // Gives up if the place has no target record, if the record is registered already, or if
        // the tile has no visual with the component yet. A later call can still succeed in the
        // last case.
        if (Model.GetTargetAtPos(place) is not { } record
            || _targets.ContainsKey(record)
            || _grid.GetGameHex(place)?.HexVisual?.Object.GetInChildren<NavMeshQuestTarget>() is not { } target)
            return;

        target.Completed.Where(static isCompleted => isCompleted).Subscribe(_ =>
        {
            // Marked before the movement check is requested, so that the check finds this target
            // reached.
            Model.MarkTargetCompleted(place);
            RequestMovementCheck();
        }).AddTo(_levelSubscriptions);
        _targets[record] = target;
        CheckBlockedPaths();
    }

    private void OnAllTargetsReached(NavMeshQuestActorHex record)
    {
        TryToStartFreeMove();
        _supply.RestoreCoverChances(record.CoverType);
    }

    private void FollowLand(GameHex hex)
    {
        UpdateTargetsBound(hex.GridPos);
        RequestMovementCheck();
        CheckBlockedPaths();
    }

    private void OnTilePlaced(GameHex hex)
    {
        // Counts placed tiles down and stops at zero: from 2 it goes to 1, then 0, and stays
        // there.
        _turnsUntilMovementSound = Math.Max(0, _turnsUntilMovementSound - 1);
        if (hex.HexCoverData!.TileType == CoverRarityTypes.SuperPart)
            ClearSuperTileOfActors(hex.GridPos);
    }

    private void OnTileRemoved(GameHexEraseData removed)
    {
        CheckBlockedPaths();
        // A tile that is removed but not erased needs just the check for blocked paths. An erased
        // one also changes the bounds and sends home the actors that stand on it now, wherever
        // their homes are.
        if (!removed.IsErased)
            return;

        UpdateTargetsBound(removed.HexCoord);
        SendHome(actor => actor.GridPos == removed.HexCoord);
        RequestMovementCheck();
    }
}
