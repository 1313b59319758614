/*
 * Spawns creatures on timers and keeps the list of those alive. SetupSpawnGroups starts one
 * repeating timer per spawn group, and each tick runs TryToSpawn for the kinds of that group. A
 * kind below its limit goes to SpawnOnTargets or SpawnOnSurface by its mode, and both end in
 * Spawn, which takes a creature from the pool and records it in _life. The caller must then call
 * Init on it. Creatures leave through Kill, so that the list and the pool stay in step.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Features.Creatures.Behaviours;
using R3;

namespace Oskavel.Game.Features.Creatures;

public sealed partial class LifeManager
{
    private readonly CompositeDisposable _spawnTimers = new();
    /// <summary>
    /// Scratch list for a single SpawnOnTargets call; FindFreeTargets fills it and it is empty
    /// between calls.
    /// </summary>
    private readonly List<LifeManagerTarget> _freeTargets = [];
    private readonly List<LifeBase> _life = [];
    private readonly List<HexCoord> _reservedPlaces = [];

    /// <summary>The creatures on the board.</summary>
    public IReadOnlyList<LifeBase> Life => _life;

    /// <summary>Removes a creature at once, which frees its target or its hex.</summary>
    public void Kill(LifeBase life)
    {
        _life.Remove(life);
        life.ReturnToPool();
    }

    private void Clear()
    {
        // Kill shortens the list, so a foreach over it would throw.
        while (_life.Count > 0)
            Kill(_life[^1]);
    }

    /// <summary>
    /// FindAll copies the matches first, which lets Kill change _life during the loop. Only
    /// creatures on targets are matched; walkers give null and stay.
    /// </summary>
    private void ClearHex(HexCoord place) => _life.FindAll(life => (life as TargetLifeBase)?.GridPosition == place).ForEach(Kill);

    private void SetupSpawnGroups(IEnumerable<LifeConfig> kinds)
    {
        foreach (IGrouping<int, LifeConfig> group in kinds.Where(IsUnlocked).GroupBy(kind => kind.DelaySpawnGroup))
        {
            LifeConfig[] members = [.. group];
            // The members are fixed when the timer starts, so a kind unlocked later joins only at
            // the next setup.
            _spawnTimers.Add(Runtime.Current.Timers.Every(Config.GetSpawnIntervalForGroup(group.Key), () => TryToSpawn(members)));
        }
    }

    private void TryToSpawn(LifeConfig[] kinds)
    {
        foreach (LifeConfig kind in kinds)
            TryToSpawn(kind);
    }

    private void TryToSpawn(LifeConfig kind)
    {
        int alive = 0;
        foreach (LifeBase life in _life)
            alive += life.LifeId == kind.LifeId ? 1 : 0;
        if (kind.IsAtLimit(alive))
            return;

        // A surface kind gains at most one creature per tick, while a target kind may gain several
        // if it has SpawnMany.
        if (kind.Mode == LifeMode.Target)
            SpawnOnTargets(kind, alive);
        else if (alive < kind.GetPopulation(_gridBehaviour.GetCoverTypeTotalStats(kind.CoverType)))
            SpawnOnSurface(kind);
    }

    /// <summary>The limit was tested before, so a kind that spawns many may end above it.</summary>
    private void SpawnOnTargets(LifeConfig kind, int alive)
    {
        FindFreeTargets(kind.LifeId);
        // With 3 missing, SpawnMany makes 3 attempts and any other kind makes 1. Zero or a
        // negative number makes none.
        int missing = kind.GetPopulation(_freeTargets.Count) - alive;
        for (int left = kind.SpawnMany ? missing : Math.Min(1, missing); left > 0; left--)
        {
            LifeManagerTarget target = _freeTargets[LifeRandom.Source.Range(0, _freeTargets.Count)];
            // Removed before the spawn, so no target is drawn twice in a call. If the spawn fails,
            // the attempt is spent but the target isn't marked busy and can be drawn on a later
            // tick.
            _freeTargets.Remove(target);
            if (Spawn<TargetLifeBase>(kind, target.GetSpawnPosition()) is not { } life)
                continue;

            target.IsBusy = true;
            life.Init(this, target);
        }

        _freeTargets.Clear();
    }

    /// <summary>Reads the board anew each time, because a tile exchanges its covers whenever a neighbour makes it grow.</summary>
    private void FindFreeTargets(string lifeId)
    {
        _freeTargets.Clear();
        foreach ((_, GameHex hex) in _gridBehaviour.GameHexes)
        {
            if (hex is not { MovingState.Value: HexCellMovingStates.Placed, HexState.Value: HexStates.Active, HexVisual: GameHexVisual visual })
                continue;

            for (int i = 0; i < visual.Covers.Count; i++)
            {
                IReadOnlyList<LifeManagerTarget> targets = visual.Covers[i].GetLifeTargets();
                for (int j = 0; j < targets.Count; j++)
                {
                    targets[j].GridPosition = hex.GridPos;
                    if (targets[j].LifeId == lifeId && !targets[j].IsBusy)
                        _freeTargets.Add(targets[j]);
                }
            }
        }
    }

    private void SpawnOnSurface(LifeConfig kind)
    {
        CoverTypes cover = kind.CoverType;
        _reservedPlaces.Clear();
        foreach (LifeBase life in _life)
        {
            // Walkers of the same cover keep the hex where they appeared reserved, wherever they
            // have wandered since.
            if (life is NavMeshLife walker && walker.CoverType == cover)
                _reservedPlaces.Add(walker.SpawnedPos);
        }

        // Each condition needs the result of the one before. If any fails, nothing appears and the
        // next tick tries again.
        if (_localNavMeshBuilder.GetAgentTypeID(cover, out int agentType)
            && _gridBehaviour.GetRandomPosByCover(cover, _reservedPlaces, out HexCoord place)
            && _localNavMeshBuilder.GetRandomSpawnPosOnNavMeshSurface(cover, place.WorldPosition(), out Vector3 point))
            Spawn<NavMeshLife>(kind, point)?.Init(this, agentType, kind.LifeTime, place, cover);
    }

    /// <summary>Returns null when the kind has no template of that type.</summary>
    private T? Spawn<T>(LifeConfig kind, Vector3 position)
        where T : LifeBase
    {
        if (GetLifePrefab(_biomeType, kind.LifeId) is not { } template)
            return null;

        // Not asked of the template's prototype, which would hold the creature's meshes for good.
        LifeBase created = Pool.Instance.CreateObject(template, Object, position, Quaternion.Identity)!;
        // A creature of another type goes straight back to the pool and never enters _life, so it
        // doesn't count towards the limit.
        if (created is not T life)
        {
            created.ReturnToPool();
            return null;
        }

        // TryToSpawn counts the living by this id, so it must be set on each creature that enters
        // the list.
        life.LifeId = kind.LifeId;
        _life.Add(life);
        return life;
    }
}
