namespace Oskavel.Game.PublisherSdk.Vibration;

/// <summary>An immutable series of pulses.</summary>
public sealed class HapticPattern
{
    private static readonly HapticPattern Light = Single(HapticPreset.LightImpact, 0.45f, 0.8f, 20);

    private static readonly Dictionary<HapticPreset, HapticPattern> Presets = new HapticPattern[]
    {
        Light,
        Single(HapticPreset.Selection, 0.35f, 0.9f, 12),
        Single(HapticPreset.MediumImpact, 0.7f, 0.5f, 45),
        Single(HapticPreset.HeavyImpact, 1, 0.2f, 110),
        Single(HapticPreset.RigidImpact, 0.8f, 1, 20),
        Single(HapticPreset.SoftImpact, 0.55f, 0.1f, 60),
        new(HapticPreset.Success, new(0.5f, 0.7f, 20), new(0.9f, 0.6f, 35, 110)),
        new(HapticPreset.Warning, new(0.85f, 0.5f, 40), new(0.55f, 0.5f, 30, 150)),
        new(HapticPreset.Failure, new(0.7f, 0.6f, 30), new(0.7f, 0.6f, 30, 100), new(1, 0.3f, 70, 200)),
    }.ToDictionary(pattern => pattern.Preset);

    public HapticPattern(HapticPreset preset, params HapticPulse[]? pulses)
    {
        Preset = preset;
        Pulses = [.. (pulses ?? []).OrderBy(pulse => pulse.StartMs)];
        Intensities = [.. Pulses.Select(pulse => pulse.Intensity)];
        Sharpnesses = [.. Pulses.Select(pulse => pulse.Sharpness)];
        DurationsMs = [.. Pulses.Select(pulse => pulse.DurationMs)];
        StartsMs = [.. Pulses.Select(pulse => pulse.StartMs)];

        IsSilent = true;
        foreach (HapticPulse pulse in Pulses.Where(pulse => !pulse.IsSilent))
        {
            IsSilent = false;
            PeakIntensity = MathF.Max(PeakIntensity, pulse.Intensity);
            TotalMs = Math.Max(TotalMs, pulse.EndMs);
        }
    }

    /// <summary><see cref="HapticPreset.None"/> for a custom pattern.</summary>
    public HapticPreset Preset { get; }

    /// <summary>In the order of their starts. The four lists below hold their fields in the same order.</summary>
    public IReadOnlyList<HapticPulse> Pulses { get; }

    public IReadOnlyList<float> Intensities { get; }
    public IReadOnlyList<float> Sharpnesses { get; }
    public IReadOnlyList<int> DurationsMs { get; }
    public IReadOnlyList<int> StartsMs { get; }

    /// <summary>The greatest intensity of the pulses that are not silent.</summary>
    public float PeakIntensity { get; }

    /// <summary>The latest end of the pulses that are not silent.</summary>
    public int TotalMs { get; }

    public bool IsSilent { get; }

    /// <summary>Returns the light impact for a value that is no preset.</summary>
    public static HapticPattern Of(HapticPreset preset) => Presets.GetValueOrDefault(preset, Light);

    public static HapticPattern Single(HapticPreset preset, float intensity, float sharpness, int durationMs) =>
        new(preset, new HapticPulse(intensity, sharpness, durationMs));

    /// <summary>Of two patterns whose peaks feel the same, the longer one is louder.</summary>
    public bool IsLouderThan(HapticPattern other) =>
        PeakIntensity > other.PeakIntensity
        || (MathF.Abs(PeakIntensity - other.PeakIntensity) < HapticPulse.SilenceThreshold && TotalMs > other.TotalMs);

    public override string ToString() => $"{Preset} peak={PeakIntensity:0.00} {Pulses.Count} pulse(s) {TotalMs}ms";
}
