using System.Numerics;
using Oskavel.Engine.Physics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Features.NavMeshQuests;

/// <summary>The part of a target's tile that notices an actor, through the <see cref="SphereVolume"/> on its object, and shows that it came.</summary>
public sealed class NavMeshQuestTarget : Component
{
    private static readonly Vector3 Hop = new(0.1f, 0.3f, 0.1f);

    private readonly ReactiveValue<bool> _completed = new();

    /// <summary>Turns true when an actor first comes near.</summary>
    public ReadOnlyReactiveValue<bool> Completed => _completed;

    public ITemplate<PoolableFx>? CompletionFx { get; init; }

    /// <summary>What is seen until it is reached.</summary>
    public IReadOnlyList<SceneObject> HideObjects { get; init; } = [];

    /// <summary>What is seen once it is reached.</summary>
    public IReadOnlyList<SceneObject> ShowObjects { get; init; } = [];

    /// <param name="completedAtStart">It was reached before the level was resumed, so nothing is celebrated.</param>
    public void HandleCompletedState(bool completedAtStart)
    {
        foreach (SceneObject hidden in HideObjects)
            hidden.SetActive(false);
        foreach (SceneObject shown in ShowObjects)
        {
            shown.SetActive(true);
            if (!completedAtStart)
                shown.PunchScale(Hop, 0.6f);
        }

        if (CompletionFx != null && !completedAtStart)
            Pool.Instance.CreateObject(CompletionFx, Object, Object.Position, Quaternion.Identity);
    }

    /// <summary>Makes it wait for an actor again, before its cover is used for another tile.</summary>
    public void ResetState()
    {
        _completed.Value = false;
        foreach (SceneObject hidden in HideObjects)
            hidden.SetActive(true);
        foreach (SceneObject shown in ShowObjects)
            shown.SetActive(false);
    }

    protected override void OnWake() =>
        Require<SphereVolume>().Entered += collider => _completed.Value |= collider.Get<NavMeshQuestActor>() != null;
}
