using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Walking;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Features.Creatures.Behaviours;

/// <summary>
/// Wanders over the walking surface of its cover, around the hex where it appeared, and stands between its walks. It leaves when
/// its time is over, or when the ground under it is taken away.
/// </summary>
public sealed class NavMeshLife(WalkingAgent agent) : LifeBase
{
    private const float SecondsBetweenGroundChecks = 0.5f;
    private const float FootReach = 0.2f;
    private const float BorderMargin = 0.3f;

    private readonly ReactiveValue<NavMeshLifeMovingStates> _movingState = new();
    private LifeManager _lifeManager = null!;
    private bool _wanders;
    private float _lifeLeft = float.PositiveInfinity;
    private float _stateLeft;
    private float _untilGroundCheck;

    public WalkingAgent Agent => agent;

    /// <summary>How far from the middle of its hex it looks for places to go.</summary>
    public float CircleRadiusOfRandomPoint { get; set; } = 0.8f;

    /// <summary>The seconds that it has for each walk.</summary>
    public float MovingTime { get; init; } = 10;

    public float StandingTime { get; init; } = 3;

    public HexCoord SpawnedPos { get; private set; }
    public CoverTypes CoverType { get; private set; }
    public ReadOnlyReactiveValue<NavMeshLifeMovingStates> MovingState => _movingState;

    private Vector3 Foot => Object.Position - new Vector3(0, agent.HeightOffset, 0);

    /// <summary>Without a surface nearby it stays where it is until its time is over.</summary>
    /// <param name="lifeTime">In seconds; below 1 it stays until it is removed.</param>
    public void Init(LifeManager manager, int agentTypeId, int lifeTime, HexCoord spawnedPos, CoverTypes coverType)
    {
        (_lifeManager, SpawnedPos, CoverType, agent.Kind) = (manager, spawnedPos, coverType, agentTypeId);
        _lifeLeft = lifeTime >= 1 ? lifeTime : float.PositiveInfinity;
        _wanders = agent.Warp(Object.Position);
        if (_wanders)
            SetOut();
    }

    public void StopMove()
    {
        Stand();
        _wanders = false;
        Leave(() => _lifeManager.Kill(this));
    }

    /// <summary>Sets its size at once. A larger creature also walks faster.</summary>
    public void ScaleForGallery(float scale)
    {
        StopScaling();
        Object.LocalScale = new Vector3(scale);
        agent.Speed *= scale;
    }

    protected override void OnFrame()
    {
        if (IsLeaving)
            return;

        float seconds = Runtime.Current.Clock.DeltaTime;
        _lifeLeft -= seconds;
        if (_lifeLeft <= 0 || (_wanders && HasLostGround(seconds)))
            StopMove();
        _stateLeft -= seconds;
        if (!_wanders || _stateLeft > 0)
            return;

        if (_movingState.Value == NavMeshLifeMovingStates.Moving)
            Stand();
        else
            SetOut();
    }

    protected override void OnReturnToPool()
    {
        Stand();
        _wanders = false;
        base.OnReturnToPool();
    }

    protected override void OnDestroy()
    {
        _movingState.Dispose();
        base.OnDestroy();
    }

    private void SetOut()
    {
        _stateLeft = MovingTime;
        Vector2 offset = LifeRandom.Source.InsideUnitDisc() * CircleRadiusOfRandomPoint;
        Vector3 candidate = (SpawnedPos.WorldPosition() with { Y = Foot.Y }) + new Vector3(offset.X, 0, offset.Y);
        if (!WalkingSurfaces.Current.TryFindNearest(candidate, CircleRadiusOfRandomPoint, agent.Kind, out Vector3 destination))
            return;

        // A candidate beside the surface gives a point on its border, which is on the bank of a lake.
        Vector3 inside = destination + candidate.DirectionTo(destination with { Y = candidate.Y }) * BorderMargin;
        agent.Destination = WalkingSurfaces.Current.TryFindNearest(inside, BorderMargin, agent.Kind, out Vector3 found) ? found : destination;
        _movingState.Value = NavMeshLifeMovingStates.Moving;
    }

    private void Stand()
    {
        _stateLeft = StandingTime;
        agent.Stop();
        _movingState.Value = NavMeshLifeMovingStates.Standing;
    }

    private bool HasLostGround(float seconds)
    {
        _untilGroundCheck -= seconds;
        if (_untilGroundCheck > 0)
            return false;

        _untilGroundCheck = SecondsBetweenGroundChecks;
        return !WalkingSurfaces.Current.TryFindNearest(Foot, FootReach, agent.Kind, out _);
    }
}
