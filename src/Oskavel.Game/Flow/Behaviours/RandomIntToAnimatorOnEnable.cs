using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>Sets an int parameter to a random number each time it is enabled.</summary>
public sealed class RandomIntToAnimatorOnEnable : ParamsToAnimatorBase
{
    public Vector2Int RandomRange { get; set; } = new(0, 1);

    public bool IncludeEndValue { get; set; } = true;

    protected override void OnEnable() =>
        Animator?.SetInt(KeyName, GlobalRandom.Range(RandomRange.X, RandomRange.Y + (IncludeEndValue ? 1 : 0)));
}
