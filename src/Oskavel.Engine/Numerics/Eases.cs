namespace Oskavel.Engine.Numerics;

public static class Eases
{
    /// <summary>How far "back" swings beyond its end before it comes to rest.</summary>
    private const float Overshoot = 1.70158f;

    /// <summary>The eased progress at a fraction of the time, both from 0 to 1.</summary>
    public static float At(this Ease ease, float t)
    {
        // The ends are exact, whatever the formulas round.
        if (t <= 0)
            return 0;
        return t >= 1 ? 1 : Between(ease, t);
    }

    private static float Between(Ease ease, float t) => ease switch
    {
        Ease.Linear => t,
        Ease.InQuad => t * t,
        Ease.OutQuad => 1 - (1 - t) * (1 - t),
        Ease.InOutQuad => InOut(Ease.InQuad, t),
        Ease.InCubic => t * t * t,
        Ease.OutCubic => 1 - Between(Ease.InCubic, 1 - t),
        Ease.InOutCubic => InOut(Ease.InCubic, t),
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.OutSine => MathF.Sin(t * MathF.PI / 2),
        Ease.InOutSine => (1 - MathF.Cos(t * MathF.PI)) / 2,
        Ease.InBack => Back(t, Overshoot),
        Ease.OutBack => 1 - Back(1 - t, Overshoot),
        // Each half covers half the distance, so the overshoot is enlarged to look the same.
        Ease.InOutBack => t < 0.5f ? Back(2 * t, Overshoot * 1.525f) / 2 : 1 - Back(2 - 2 * t, Overshoot * 1.525f) / 2,
        Ease.InBounce => 1 - Bounce(1 - t),
        Ease.OutBounce => Bounce(t),
        Ease.InOutBounce => InOut(Ease.InBounce, t),
        _ => throw new ArgumentOutOfRangeException(nameof(ease), ease, null),
    };

    private static float InOut(Ease half, float t) =>
        t < 0.5f ? Between(half, 2 * t) / 2 : 1 - Between(half, 2 - 2 * t) / 2;

    private static float Back(float t, float overshoot) => t * t * ((overshoot + 1) * t - overshoot);

    // Four parabolas, each a quarter as high as the one before it.
    private static float Bounce(float t)
    {
        const float Steepness = 7.5625f, Span = 2.75f;
        (float middle, float floor) = t switch
        {
            < 1 / Span => (0f, 0f),
            < 2 / Span => (1.5f / Span, 0.75f),
            < 2.5f / Span => (2.25f / Span, 0.9375f),
            _ => (2.625f / Span, 0.984375f),
        };
        return Steepness * (t - middle) * (t - middle) + floor;
    }
}
