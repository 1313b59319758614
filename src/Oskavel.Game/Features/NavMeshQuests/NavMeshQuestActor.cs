using Oskavel.Engine.Physics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Walking;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.Walking;

namespace Oskavel.Game.Features.NavMeshQuests;

/// <summary>A traveller on the board, such as the boat. It faces along its z axis.</summary>
public sealed class NavMeshQuestActor : Component
{
    private const float BodyRadius = 0.15f;
    private const float WanderRadius = 20;
    private const float WanderRest = 0.1f;

    public required WalkingAgent NavMeshAgent { get; init; }
    public float SpeedNormal { get; set; } = 1;
    public float SpeedPatrolling { get; set; } = 0.5f;
    public CoverTypes CoverType { get; private set; }
    public bool FreeMoveStarted { get; private set; }

    /// <summary>The place on which it stands now.</summary>
    public HexCoord GridPos => HexCoordExt.GridPosFromWorld(Object.Position);

    /// <summary>Makes the root of a template an actor: it can walk, and targets notice it.</summary>
    public static NavMeshQuestActor AddTo(SceneObject root)
    {
        WalkingAgent agent = root.Add<WalkingAgent>();
        root.Add<SphereCollider>().Radius = BodyRadius;
        return root.Add(new NavMeshQuestActor { NavMeshAgent = agent });
    }

    public void Init(int agentTypeId, CoverTypes coverType)
    {
        NavMeshAgent.Kind = agentTypeId;
        NavMeshAgent.Speed = SpeedNormal;
        NavMeshAgent.Enabled = true;
        CoverType = coverType;
    }

    /// <summary>From now on it wanders over its surface.</summary>
    public void StartFreeMove()
    {
        FreeMoveStarted = true;
        NavMeshAgent.Speed = SpeedPatrolling;
        StartRoutine(Wander());
    }

    private IEnumerator<Pause> Wander()
    {
        while (true)
        {
            if (NavMeshAgent.TryWander(WanderRadius))
            {
                yield return Pause.Frame;
                if (NavMeshAgent.Path is { Status: WalkPathStatus.Complete } path)
                    yield return Pause.Seconds(path.Length / NavMeshAgent.Speed);
                else
                    NavMeshAgent.Stop();
            }

            yield return Pause.Seconds(WanderRest);
            yield return Pause.Frame;
        }
    }
}
