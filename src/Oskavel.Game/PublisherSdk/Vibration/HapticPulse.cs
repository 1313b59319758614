namespace Oskavel.Game.PublisherSdk.Vibration;

/// <summary>One stretch of vibration. The constructor clamps values that are out of range.</summary>
public readonly struct HapticPulse(float intensity, float sharpness, int durationMs, int startMs = 0)
{
    /// <summary>An intensity below this can't be felt.</summary>
    public const float SilenceThreshold = 0.01f;

    /// <summary>From 0 to 1.</summary>
    public float Intensity { get; } = Clamp01(intensity);

    /// <summary>From 0, soft, to 1, crisp.</summary>
    public float Sharpness { get; } = Clamp01(sharpness);

    public int DurationMs { get; } = Math.Max(0, durationMs);

    /// <summary>Counted from the start of the pattern.</summary>
    public int StartMs { get; } = Math.Max(0, startMs);

    public int EndMs => StartMs + DurationMs;

    public bool IsSilent => Intensity < SilenceThreshold || DurationMs < 1;

    /// <summary>Returns 0 for NaN, which <see cref="Math.Clamp(float, float, float)"/> would pass on.</summary>
    private static float Clamp01(float value) => value > 0 ? MathF.Min(value, 1) : 0;
}
