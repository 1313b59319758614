/*
 * Plays haptic patterns on an Android vibrator. Detect, run by the constructor and by Prepare,
 * picks a tier from the API level and the vibrator's abilities and keeps the open handles. Play
 * turns the pattern into the form that the tier needs and hands it over. Release disposes the
 * handles but keeps the tier, so Prepare has to come before the next Play. The handles, the tier
 * and the reused lists are shared without a lock, so calls must not overlap.
 */
using Oskavel.Engine.App;

namespace Oskavel.Game.PublisherSdk.Vibration;

/// <summary>Plays patterns in the best of four ways that the device offers. After a failed call it plays nothing more.</summary>
public sealed class AndroidHapticBackend : IHapticBackend
{
    /// <summary>
    /// The Android levels that brought effects, compositions and the vibrator manager. Detect
    /// compares the level before it uses any of them, because older systems lack the classes.
    /// </summary>
    private const int VibrationEffectApi = 26, CompositionApi = 30, VibratorManagerApi = 31;

    /// <summary>A pulse of this length or more begins with a softer part.</summary>
    private const int SwellThresholdMs = 90;

    /// <summary>A pulse of this sharpness or more is a click, a softer one a thud.</summary>
    private const float SharpEnough = 0.5f;

    private const int NoRepeat = -1;

    private readonly IVibratorPlatform _platform;
    /// <summary>
    /// The three lists are reused from pattern to pattern. Each builder clears them first, and they
    /// are handed over without a copy, so their content holds only until the next pattern.
    /// </summary>
    private readonly List<long> _timings = [];
    private readonly List<int> _amplitudes = [];
    private readonly List<(int Primitive, float Scale, int DelayMs)> _composition = [];
    private int _primitiveClick = -1, _primitiveThud = -1, _primitiveQuickRise = -1;
    /// <summary>
    /// None is final: Prepare detects again only while another tier is set.
    /// </summary>
    private Tier _tier;
    private IVibrator? _vibrator;
    private IVibrationEffects? _effectClass;
    private bool _released;

    public AndroidHapticBackend(IVibratorPlatform platform)
    {
        _platform = platform;
        _tier = Detect();
    }

    private enum Tier
    {
        None,

        /// <summary>On and off timings, handed to the vibrator itself.</summary>
        Legacy,

        /// <summary>The same timings as an effect.</summary>
        OnOff,

        /// <summary>Timings with amplitudes.</summary>
        Waveform,

        /// <summary>The system's own clicks and thuds.</summary>
        Composition,
    }

    public bool IsSupported => _tier != Tier.None;

    /// <summary>
    /// Opens the device again after a Release. The first call normally finds the vibrator that the
    /// constructor opened, and then only clears the flag.
    /// </summary>
    public void Prepare()
    {
        _released = false;
        if (_vibrator == null && IsSupported)
            _tier = Detect();
    }

    public void Play(HapticPattern pattern)
    {
        if (_released || _vibrator == null || !IsSupported || pattern.IsSilent)
            return;

        try
        {
            if (_tier == Tier.Legacy)
            {
                _vibrator.Vibrate(OnOffTimings(pattern), NoRepeat);
                return;
            }

            using IDisposable? effect = CreateEffect(_effectClass!, pattern);
            // Without an effect this pattern is skipped, but the tier stays and later patterns are
            // tried.
            if (effect != null)
                _vibrator.Vibrate(effect);
        }
        catch (Exception error)
        {
            Log.Warning($"[QuenHaptics] Native Android call failed ({error.Message}). Vibration is off for the rest of the session; "
                + "one plain device vibration is made as the last resort.");
            _tier = Tier.None;
            Release();
            _platform.VibrateOnce();
        }
    }

    public void Release()
    {
        _released = true;
        try
        {
            _vibrator?.Cancel();
        }
        catch (Exception)
        {
            // The vibrator is given back either way.
        }

        Discard();
    }

    /// <summary>The pulses that can be felt, each with the pause since the end of the one before.</summary>
    private static IEnumerable<(HapticPulse Pulse, int PauseMs)> WithPauses(HapticPattern pattern)
    {
        // Success has pulses at 0 to 20 ms and 110 to 145 ms, which gives the pauses 0 and 90. A
        // pulse that starts before the last one ended gets the pause 0 and is played after it at
        // full length.
        int cursor = 0;
        foreach (HapticPulse pulse in pattern.Pulses.Where(pulse => !pulse.IsSilent))
        {
            yield return (pulse, Math.Max(0, pulse.StartMs - cursor));
            cursor = pulse.EndMs;
        }
    }

    /// <summary>At least 1, because 0 is a pause.</summary>
    private static int Amplitude(float intensity) => Math.Max(1, (int)MathF.Round(intensity * 255));

    private Tier Detect()
    {
        try
        {
            int api = _platform.ApiLevel;
            // The older service is asked only when there is no manager. When a manager answers
            // null, the result is None.
            if (api < VibratorManagerApi || !_platform.TryGetDefaultVibrator(out _vibrator))
                _vibrator = _platform.GetVibratorService();
            if (_vibrator?.HasVibrator() != true)
                return Tier.None;
            if (api < VibrationEffectApi)
                return Tier.Legacy;

            // Every tier above Legacy passes here, which is why Play may take the effects as not
            // null.
            _effectClass = _platform.LoadEffects();
            if (api >= CompositionApi && HasPrimitives(_vibrator, _effectClass))
                return Tier.Composition;
            return _vibrator.HasAmplitudeControl() ? Tier.Waveform : Tier.OnOff;
        }
        catch (Exception)
        {
            // A handle that was opened before the failure is given back here.
            Discard();
            return Tier.None;
        }
    }

    private bool HasPrimitives(IVibrator vibrator, IVibrationEffects effects)
    {
        try
        {
            (_primitiveClick, _primitiveThud, _primitiveQuickRise) = effects.ReadPrimitives();
            return vibrator.AreAllPrimitivesSupported(_primitiveClick, _primitiveThud, _primitiveQuickRise);
        }
        catch (Exception)
        {
            // A failure here rules out compositions only; Detect goes on to the waveform tiers.
            return false;
        }
    }

    /// <summary>
    /// The nulls matter as much as the disposal: they make Play return early and Prepare detect
    /// again.
    /// </summary>
    private void Discard()
    {
        _vibrator?.Dispose();
        _effectClass?.Dispose();
        (_vibrator, _effectClass) = (null, null);
    }

    /// <summary>
    /// The last case is Composition, as Play has already dealt with None and Legacy.
    /// </summary>
    private IDisposable? CreateEffect(IVibrationEffects effects, HapticPattern pattern) => _tier switch
    {
        Tier.OnOff => effects.CreateWaveform(OnOffTimings(pattern), NoRepeat),
        Tier.Waveform => CreateWaveform(effects, pattern),
        _ => Compose(effects, pattern),
    };

    /// <summary>
    /// Intensity and sharpness are lost here. The list must begin with a pause, even one of 0,
    /// because the first timing means off: Success becomes 0, 20, 90, 35.
    /// </summary>
    private List<long> OnOffTimings(HapticPattern pattern)
    {
        _timings.Clear();
        foreach ((HapticPulse pulse, int pause) in WithPauses(pattern))
            _timings.AddRange(pause, pulse.DurationMs);
        return _timings;
    }

    /// <summary>
    /// A long pulse is split into a softer third and the rest. HeavyImpact, 110 ms at intensity 1,
    /// gives the timings 0, 36, 74 with the amplitudes 0, 115, 255.
    /// </summary>
    private IDisposable? CreateWaveform(IVibrationEffects effects, HapticPattern pattern)
    {
        _timings.Clear();
        _amplitudes.Clear();
        foreach ((HapticPulse pulse, int pause) in WithPauses(pattern))
        {
            Add(pause, 0);
            int swell = pulse.DurationMs >= SwellThresholdMs ? pulse.DurationMs / 3 : 0;
            if (swell > 0)
                Add(swell, Amplitude(pulse.Intensity * 0.45f));
            Add(pulse.DurationMs - swell, Amplitude(pulse.Intensity));
        }

        return effects.CreateWaveform(_timings, _amplitudes, NoRepeat);

        void Add(int milliseconds, int amplitude)
        {
            _timings.Add(milliseconds);
            _amplitudes.Add(amplitude);
        }
    }

    /// <summary>
    /// A pulse's length isn't passed on; it only decides whether a quick rise comes first.
    /// HeavyImpact becomes a quick rise at scale 0.7 and a thud at 1. The pause goes to the first
    /// of the two, so that they join without a gap.
    /// </summary>
    private IDisposable? Compose(IVibrationEffects effects, HapticPattern pattern)
    {
        _composition.Clear();
        foreach ((HapticPulse pulse, int pause) in WithPauses(pattern))
        {
            bool swells = pulse.DurationMs >= SwellThresholdMs;
            if (swells)
                _composition.Add((_primitiveQuickRise, pulse.Intensity * 0.7f, pause));
            _composition.Add((pulse.Sharpness >= SharpEnough ? _primitiveClick : _primitiveThud, pulse.Intensity, swells ? 0 : pause));
        }

        return effects.Compose(_composition);
    }
}
