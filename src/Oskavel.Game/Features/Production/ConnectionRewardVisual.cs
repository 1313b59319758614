using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Flow.Sessions;

namespace Oskavel.Game.Features.Production;

/// <summary>Stands on an edge between two tiles with a small model for each thing that the edge pays.</summary>
public sealed class ConnectionRewardVisual : PoolableObject
{
    private const float Spacing = 0.35f;

    private readonly List<ConnectionRewardVisualView> _rewards = [];

    /// <summary>The parent of the models, which stand in a row along the edge.</summary>
    public required SceneObject RewardRoot { get; init; }

    /// <summary>The model for each resource. One without a model isn't shown.</summary>
    public required IReadOnlyDictionary<SessionResourceTypes, ITemplate<ConnectionRewardVisualView>> Models { get; init; }

    /// <summary>How high the models float.</summary>
    public float Height { get; init; } = 0.169f;

    // Each model pulses once when it comes
    public float PulseDelay { get; init; } = 0.2f;
    public float PulseScale { get; init; } = 2;
    public float GrowDuration { get; init; } = 0.2f;
    public float ShrinkDuration { get; init; } = 0.1f;

    /// <param name="rotation">How the models stand at first.</param>
    public void Init(int rewardAmount, SessionResourceTypes resource, Quaternion rotation)
    {
        if (!Models.TryGetValue(resource, out ITemplate<ConnectionRewardVisualView>? template))
            return;

        for (int i = 0; i < rewardAmount; i++)
        {
            ConnectionRewardVisualView model = Pool.Instance.CreateObject(template, RewardRoot)!;
            model.Object.Rotation = rotation;
            model.Object.LocalPosition = new Vector3(Spacing * (i - (rewardAmount - 1) / 2f), Height, 0);
            model.Pulse(PulseDelay, PulseScale, GrowDuration, ShrinkDuration);
            _rewards.Add(model);
        }
    }

    /// <summary>How the first model stands now; null where there is no model.</summary>
    public Quaternion? GetResourceCurRotation() => _rewards.Count > 0 ? _rewards[0].GetCurViewRotation() : null;

    public override void OnBeforeReturnToPool()
    {
        base.OnBeforeReturnToPool();
        foreach (ConnectionRewardVisualView model in _rewards)
            model.ReturnToPool();
        _rewards.Clear();
    }
}
