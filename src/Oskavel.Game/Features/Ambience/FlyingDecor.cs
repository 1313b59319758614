using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Features.Ambience;

/// <summary>Something that crosses the level in a straight line.</summary>
public sealed class FlyingDecor : PoolableObject
{
    // A player who has moved to the edge of a large board can see where it begins, so it grows from nothing.
    private const float GrowSeconds = 1.5f;

    private Vector3 _velocity;
    private float _age;

    public FloatRange Speed { get; set; }

    public FloatRange Height { get; set; }

    public string Id { get; private set; } = "";

    public bool WasNearLevelCenter { get; set; }

    public void Init(string id, Vector3 startPosition, Vector3 direction)
    {
        (Id, WasNearLevelCenter, _age) = (id, false, 0);
        _velocity = direction * GlobalRandom.Range(Speed.Min, Speed.Max);
        Object.SetPlace(startPosition with { Y = GlobalRandom.Range(Height.Min, Height.Max) }, Rotations.LookAlong(direction));
        Object.LocalScale = new Vector3(0.01f);
    }

    protected override void OnFrame()
    {
        float deltaTime = Runtime.Current.Clock.DeltaTime;
        _age += deltaTime;
        Object.Position += _velocity * deltaTime;
        Object.LocalScale = new Vector3(Math.Clamp(_age / GrowSeconds, 0.01f, 1));
    }
}
