/*
 * Takes the game's requests for vibration and decides which of them reach the device. The named
 * shortcuts and PlayCustom all end in the Play that takes a pattern, which counts the request,
 * checks the platform, the focus and the gate, and then prepares the backend if needed. Stop
 * undoes that preparation, and the next pattern that passes makes it anew. All state is in one
 * State object, taken from the current runtime.
 */
using Oskavel.Engine.App;

namespace Oskavel.Game.PublisherSdk.Vibration;

/// <summary>Vibrations of the device. On a desktop a request is counted and nothing moves.</summary>
public static class Haptics
{
    /// <summary>The device's vibrator service. The program sets it before the first pattern is played.</summary>
    public static IVibratorPlatform Platform
    {
        get => Current.Platform;
        set => Current.Platform = value;
    }

    public static bool Supported => Platform.IsPhone;

    public static bool Enabled
    {
        get => Current.Enabled;
        set
        {
            Current.Enabled = value;
            if (!value)
                Stop();
        }
    }

    /// <summary>The number of requests made while <see cref="Enabled"/>, whether or not the device played them.</summary>
    public static int Played => Current.Played;

    public static HapticPreset LastPreset => Current.LastPreset;

    private static State Current => Runtime.Current.Static<State>();

    public static void Selection() => Play(HapticPreset.Selection);
    public static void Success() => Play(HapticPreset.Success);
    public static void Warning() => Play(HapticPreset.Warning);
    public static void Failure() => Play(HapticPreset.Failure);
    public static void Light() => Play(HapticPreset.LightImpact);
    public static void Medium() => Play(HapticPreset.MediumImpact);
    public static void Heavy() => Play(HapticPreset.HeavyImpact);
    public static void Rigid() => Play(HapticPreset.RigidImpact);
    public static void Soft() => Play(HapticPreset.SoftImpact);

    public static void Play(HapticPreset preset)
    {
        // None has to be stopped here, because HapticPattern.Of would turn it into the light
        // impact.
        if (preset != HapticPreset.None)
            Play(HapticPattern.Of(preset));
    }

    public static void PlayCustom(float intensity, float sharpness, int durationMs) =>
        Play(HapticPattern.Single(HapticPreset.None, intensity, sharpness, durationMs));

    public static void Play(HapticPattern pattern)
    {
        State state = Current;
        if (!state.Enabled)
            return;

        state.Played++;
        state.LastPreset = pattern.Preset;
        if (!Supported || !Runtime.Current.Events.IsFocused || pattern.IsSilent)
            return;

        // The backend is created once and keeps the platform of that moment, so a platform set
        // later isn't used for playing.
        IHapticBackend backend = state.Backend ??= CreateBackend();
        // The gate is asked last because it remembers each pattern it allows; one that can't be
        // played must not start a new gap.
        if (!backend.IsSupported || !state.Gate.Allow(pattern, Runtime.Current.Clock.ExactRealTime))
            return;

        if (!state.IsPrepared)
        {
            state.IsPrepared = true;
            backend.Prepare();
        }

        backend.Play(pattern);
    }

    /// <summary>Ends the vibration and releases the device until the next pattern.</summary>
    public static void Stop()
    {
        State state = Current;
        if (!state.IsPrepared)
            return;

        // The next pattern will call Prepare again, and the reset gate won't compare it with one
        // from before the stop.
        state.IsPrepared = false;
        state.Backend?.Release();
        state.Gate.Reset();
    }

    private static AndroidHapticBackend CreateBackend()
    {
        // Subscribed along with the backend, so only once for each State. Losing the focus
        // releases the device, and nothing has to be done when it returns.
        Runtime.Current.Events.Focused += isFocused =>
        {
            if (!isFocused)
                Stop();
        };
        return new AndroidHapticBackend(Platform);
    }

    private sealed class State
    {
        public readonly HapticGate Gate = new();
        public IVibratorPlatform Platform = new DesktopVibratorPlatform();
        public IHapticBackend? Backend;
        public bool Enabled = true;
        public bool IsPrepared;
        public int Played;
        public HapticPreset LastPreset = HapticPreset.None;
    }
}
