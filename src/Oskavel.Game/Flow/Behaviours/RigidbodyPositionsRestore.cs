using Oskavel.Engine.Physics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>Remembers where bodies are at wake, and puts them back on request.</summary>
public sealed class RigidbodyPositionsRestore : Component
{
    private readonly Dictionary<Body, PositionRotation> _rigidTransforms = [];

    public IReadOnlyList<Body> Rigidbodies { get; set; } = [];

    /// <summary>Restores local positions and rotations. Velocities stay as they are.</summary>
    public void RestoreRigidbodies()
    {
        foreach (Body body in Rigidbodies)
        {
            if (_rigidTransforms.TryGetValue(body, out PositionRotation place))
                (body.Object.LocalPosition, body.Object.LocalRotation) = place;
        }
    }

    protected override void OnWake()
    {
        foreach (Body body in Rigidbodies)
            _rigidTransforms[body] = new PositionRotation(body.Object.LocalPosition, body.Object.LocalRotation);
    }
}
