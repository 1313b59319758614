namespace Oskavel.Game.PublisherSdk.Vibration;

/// <summary>A handle to the system's vibrator.</summary>
public interface IVibrator : IDisposable
{
    bool HasVibrator();

    bool HasAmplitudeControl();

    bool AreAllPrimitivesSupported(params int[] primitives);

    /// <param name="timings">Milliseconds: off, on, off, on and so on.</param>
    /// <param name="repeat">The index from which the timings repeat; -1 plays them once.</param>
    void Vibrate(IReadOnlyList<long> timings, int repeat);

    /// <param name="effect">Made by <see cref="IVibrationEffects"/>.</param>
    void Vibrate(IDisposable effect);

    void Cancel();
}
