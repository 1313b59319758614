/*
 * Plays a phone's vibrator in memory, so that vibration code can be tested by comparing text. One
 * object is platform, vibrator and effects library at once: each handle it gives out is itself,
 * counted on opening and on disposal. Creating an effect stores its description, and playing it
 * adds that text to the call list.
 */
using Oskavel.Game.PublisherSdk.Vibration;
using R3;

namespace Oskavel.Game.Tests.PublisherSdk;

/// <summary>A phone's vibrator that records what it is asked to play.</summary>
internal sealed class RecordingPhone : IVibratorPlatform, IVibrator, IVibrationEffects
{
    /// <summary>
    /// Holds the effect created last. Vibrate(effect) records this text whatever handle it is
    /// given, so a second effect created before playing replaces the first.
    /// </summary>
    private string _effect = "";

    public int ApiLevel { get; init; } = 33;
    public bool HasMotor { get; init; } = true;
    public bool HasAmplitudes { get; init; } = true;
    public bool HasPrimitives { get; init; } = true;
    public bool IsBroken { get; set; }
    public List<string> Calls { get; } = [];

    /// <summary>Handles that were handed out and not disposed.</summary>
    public int OpenHandles { get; private set; }

    public bool IsPhone => true;

    public bool TryGetDefaultVibrator(out IVibrator? vibrator)
    {
        // Fails the test when code below API level 31 takes this path instead of
        // GetVibratorService.
        ApiLevel.ShouldBeGreaterThanOrEqualTo(31);
        vibrator = Open();
        return true;
    }

    public IVibrator? GetVibratorService() => Open();
    public IVibrationEffects LoadEffects() => Open();
    public void VibrateOnce() => Calls.Add("once");
    public bool HasVibrator() => HasMotor;
    public bool HasAmplitudeControl() => HasAmplitudes;
    public bool AreAllPrimitivesSupported(params int[] primitives) => HasPrimitives;
    public void Vibrate(IReadOnlyList<long> timings, int repeat) => Play($"legacy {string.Join(' ', timings)}");
    public void Vibrate(IDisposable effect) => Play(_effect);
    public void Cancel() => Play("cancel");
    /// <summary>
    /// Letters serve as primitive ids so that Compose can cast them back: ('c', 0.5, 10) is
    /// recorded as "c 0.5 after 10".
    /// </summary>
    public (int Click, int Thud, int QuickRise) ReadPrimitives() => ('c', 't', 'r');
    public IDisposable? CreateWaveform(IReadOnlyList<long> timings, int repeat) => Effect($"on-off {string.Join(' ', timings)}");

    public IDisposable? CreateWaveform(IReadOnlyList<long> timings, IReadOnlyList<int> amplitudes, int repeat) =>
        Effect($"wave {string.Join(' ', timings)} at {string.Join(' ', amplitudes)}");

    public IDisposable? Compose(IReadOnlyList<(int Primitive, float Scale, int DelayMs)> primitives) =>
        Effect(string.Join(", ", primitives.Select(part => $"{(char)part.Primitive} {part.Scale:0.##} after {part.DelayMs}")));

    public void Dispose() => OpenHandles--;

    private RecordingPhone Open()
    {
        OpenHandles++;
        return this;
    }

    /// <summary>
    /// An effect counts as an open handle too, until the returned object is disposed.
    /// </summary>
    private IDisposable Effect(string description)
    {
        _effect = description;
        return Disposable.Create(Open().Dispose);
    }

    /// <summary>
    /// The throw happens while the argument is evaluated, so a broken motor leaves no entry.
    /// VibrateOnce bypasses this check.
    /// </summary>
    private void Play(string call) => Calls.Add(IsBroken ? throw new InvalidOperationException("The motor is stuck.") : call);
}
