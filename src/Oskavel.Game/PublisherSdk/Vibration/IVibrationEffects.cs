namespace Oskavel.Game.PublisherSdk.Vibration;

/// <summary>Makes the effects that a vibrator plays. Each method returns a handle, or null when the system makes no effect.</summary>
public interface IVibrationEffects : IDisposable
{
    /// <summary>The system's ids of the three primitives that compositions use.</summary>
    (int Click, int Thud, int QuickRise) ReadPrimitives();

    /// <inheritdoc cref="IVibrator.Vibrate(IReadOnlyList{long}, int)"/>
    IDisposable? CreateWaveform(IReadOnlyList<long> timings, int repeat);

    /// <param name="amplitudes">One for each timing, from 0 to 255.</param>
    IDisposable? CreateWaveform(IReadOnlyList<long> timings, IReadOnlyList<int> amplitudes, int repeat);

    IDisposable? Compose(IReadOnlyList<(int Primitive, float Scale, int DelayMs)> primitives);
}
