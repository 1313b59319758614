using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Walking;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;

namespace Oskavel.Game.Features.NavMeshQuests;

/// <summary>Sends the actors on their ways, and notices ways that can no longer be built.</summary>
public sealed partial class NavMeshQuestController
{
    /// <summary>A shorter move makes no sound.</summary>
    private const float LeastAudibleMove = 0.1f;

    /// <summary>An actor that is farther than this from its surface has lost its ground.</summary>
    private const float FootReach = 0.1f;

    /// <summary>The least distance between the middles of two rings of hexes.</summary>
    private const float RingSpacing = 1.5f;

    private readonly ReactiveList<HexCoord> _blockedEntities = new();
    private int _turnsUntilMovementSound;

    /// <summary>The home places of actors, and the places of targets, that are cut off from each other by a closed area.</summary>
    public IReadOnlyReactiveList<HexCoord> BlockedEntities => _blockedEntities;

    private IEnumerable<NavMeshQuestTargetHex> OpenTargets => _targets.Keys.Where(static target => !target.Reached);

    /// <summary>Whether every actor of a cover has a way to every target that is left. Also true without any actor or target.</summary>
    public bool ActorCanReachAllTargets(CoverTypes coverType) => _actors.Values
        .Where(actor => actor.CoverType == coverType)
        .All(actor => OpenTargets.All(target =>
            target.CoverType != coverType || actor.NavMeshAgent.PathStatusTo(target.HexCoord.WorldPosition()) == WalkPathStatus.Complete));

    /// <summary>The area of the cover on an actor's or a target's tile, or null where there is no tile.</summary>
    public AreaData? GetAreaAt(HexCoord place) => _grid.GetGameHex(place) is { } hex ? _grid.GetArea(hex, sectorIndex: 0) : null;

    private void RequestMovementCheck() => AfterCheckDelay(() =>
    {
        // A surface follows the board with a delay, during which an actor can walk onto ground that is gone.
        SendHome(static actor => !WalkingSurfaces.Current.TryFindNearest(actor.Object.Position, FootReach, actor.NavMeshAgent.Kind, out _));
        foreach ((NavMeshQuestActorHex record, NavMeshQuestActor actor) in _actors)
        {
            KeepStartInReach(record, actor);
            TryToMoveToTarget(record, actor, _config.MoveCloserToTargetEnabled);
        }
    });

    /// <summary>An erased tile can cut an actor off from where it would appear in the resumed level. It could be stuck there.</summary>
    private static void KeepStartInReach(NavMeshQuestActorHex record, NavMeshQuestActor actor)
    {
        if (!CanReach(record.NavMeshAgentHex))
            record.NavMeshAgentHex = CanReach(record.HexCoord) ? record.HexCoord : actor.GridPos;

        bool CanReach(HexCoord place) => actor.NavMeshAgent.PathStatusTo(place.WorldPosition()) == WalkPathStatus.Complete;
    }

    private void TryToMoveToTarget(NavMeshQuestActorHex record, NavMeshQuestActor actor, bool mayMoveCloser)
    {
        List<Vector3> candidates = [];
        foreach (NavMeshQuestTargetHex target in OpenTargets.Where(target => target.CoverType == record.CoverType))
        {
            Vector3 goal = target.HexCoord.WorldPosition();
            WalkPathStatus status = actor.NavMeshAgent.PathStatusTo(goal);
            if (status == WalkPathStatus.Complete)
            {
                Move(actor.NavMeshAgent, goal);
                return;
            }

            if (status == WalkPathStatus.Partial && mayMoveCloser)
                candidates.Add(FindClosestTriangleCenter(record.HexCoord, goal));
        }

        if (candidates.Count > 0)
            Move(actor.NavMeshAgent, candidates.MinBy(candidate => Vector3.DistanceSquared(candidate, actor.Object.Position)));
    }

    private Vector3 FindClosestTriangleCenter(HexCoord home, Vector3 goal)
    {
        (Vector3 best, float bestDistance) = (home.WorldPosition(), float.MaxValue);
        HexCoord? pending = _grid.CurrentGameHex.Value?.GridPos;
        AreaData? area = GetAreaAt(home);
        HexCoord target = HexCoordExt.GridPosFromWorld(goal);

        // Ring by ring from the target, so that a large area is not read whole. No triangle is nearer than its ring's inner edge.
        for (int radius = 1; area != null && RingSpacing * radius - 1 < bestDistance && radius <= HexCoord.Distance(home, target) * 2; radius++)
        {
            foreach (HexCoord place in HexCoord.SingleRing(target, radius))
            {
                for (int side = 0; side < 6 && place != pending && _grid.IsGameHexExists(place); side++)
                {
                    TriTile triangle = place.GetTriGridPos(side);
                    Vector3 center = TriGridLayout.One.GetTriangleCenterPosition(triangle).ConvertToVector3();
                    float distance = Vector3.Distance(center, goal);
                    if (distance < bestDistance && area.TriTiles.Contains(triangle))
                        (best, bestDistance) = (center, distance);
                }
            }
        }

        return best;
    }

    private void Move(WalkingAgent agent, Vector3 destination)
    {
        if (agent.HasPath && agent.Destination == destination)
            return; // The agent has already searched again when its surface changed.

        agent.Destination = destination;
        if (_turnsUntilMovementSound > 0 || agent.HasPath || Vector3.Distance(destination, agent.Object.Position) <= LeastAudibleMove)
            return;

        SoundManager.Instance.PlaySound(SoundPlacements.SHIP_MOVEMENT_STARTED);
        _turnsUntilMovementSound = _config.TurnsBetweenMovementStartedSound;
    }

    private void StopNearestActor(NavMeshQuestTargetHex target)
    {
        Vector3 place = target.HexCoord.WorldPosition();
        if (_actors.Keys.Where(actor => actor.CoverType == target.CoverType)
                .MinBy(actor => Vector3.DistanceSquared(_actors[actor].Object.Position, place)) is not { } record)
            return;

        _actors[record].NavMeshAgent.Stop();
        record.NavMeshAgentHex = _actors[record].GridPos;
    }

    private void TryToStartFreeMove()
    {
        foreach ((NavMeshQuestActorHex record, NavMeshQuestActor actor) in _actors)
        {
            if (_config.PatrolAfterQuestCompleteEnabled && !actor.FreeMoveStarted && Model.AreAllActorTargetsReached(record))
                actor.StartFreeMove();
        }
    }

    private void SendHome(Func<NavMeshQuestActor, bool> mustLeave)
    {
        foreach ((NavMeshQuestActorHex record, NavMeshQuestActor actor) in _actors)
        {
            if (!mustLeave(actor))
                continue;

            actor.NavMeshAgent.Warp(record.HexCoord.WorldPosition());
            TryToMoveToTarget(record, actor, _config.MoveCloserToTargetEnabled);
        }
    }

    /// <summary>A super tile that is anchored at a place builds over those of its hexes that already have the right cover.</summary>
    private void ClearSuperTileOfActors(HexCoord anchor)
    {
        var superTiles = Runtime.Current.World.Require<SuperTilesManager>();
        if ((superTiles.GetSuperTileInWorldCoord(anchor) ?? superTiles.CurrentSuperTile.Value)?.Model is { } model && IsBuiltOver(anchor))
            SendHome(actor => IsBuiltOver(actor.GridPos));

        bool IsBuiltOver(HexCoord place) =>
            model.GetLocalHexCoord(place, out HexCoord local) && model.GetLocalHexState(local) == SuperTileHexStates.Success;
    }

    private void CheckBlockedPaths()
    {
        int before = _blockedEntities.Count;
        foreach (NavMeshQuestActorHex actor in _actors.Keys)
        {
            SetBlocked(actor.HexCoord, GetAreaAt(actor.HexCoord) is { IsClosed: true } area
                && OpenTargets.Any(target => target.CoverType == actor.CoverType && GetAreaAt(target.HexCoord) != area));
        }

        foreach (NavMeshQuestTargetHex target in OpenTargets)
        {
            SetBlocked(target.HexCoord, GetAreaAt(target.HexCoord) is { IsClosed: true } area
                && Model.Actors.Keys.All(home => GetAreaAt(home) != area));
        }

        if (_blockedEntities.Count > before)
            SoundManager.Instance.PlaySound(SoundPlacements.SHIP_MOVEMENT_BLOCKED);
    }

    private void SetBlocked(HexCoord place, bool isBlocked)
    {
        if (!isBlocked)
            _blockedEntities.Remove(place);
        else if (!_blockedEntities.Contains(place))
            _blockedEntities.Add(place);
    }
}
