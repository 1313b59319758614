namespace Oskavel.Engine.Audio;

/// <summary>A filter of second order, for one channel.</summary>
public struct Biquad
{
    private readonly double _b0, _b1, _b2, _a1, _a2;
    private double _first, _second;

    private Biquad(double b0, double b1, double b2, double a0, double a1, double a2) =>
        (_b0, _b1, _b2, _a1, _a2) = (b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);

    /// <summary>Takes away what lies below a frequency, in hertz.</summary>
    public static Biquad HighPass(int rate, double frequency, double quality = 0.7071)
    {
        double k = Math.Tan(Math.PI * frequency / rate), damping = k / quality;
        return new Biquad(1, -2, 1, 1 + damping + k * k, 2 * (k * k - 1), 1 - damping + k * k);
    }

    /// <summary>Keeps what lies around a frequency, in hertz.</summary>
    public static Biquad BandPass(int rate, double frequency, double quality = 0.7071)
    {
        double k = Math.Tan(Math.PI * frequency / rate), damping = k / quality;
        return new Biquad(damping, 0, -damping, 1 + damping + k * k, 2 * (k * k - 1), 1 - damping + k * k);
    }

    /// <summary>Raises what the shape of a head makes louder.</summary>
    public static Biquad HighShelf(int rate)
    {
        const double Frequency = 1681.97445, Gain = 1.5848647, MiddleGain = 1.2587209, Quality = 0.70717524;
        double k = Math.Tan(Math.PI * Frequency / rate), damping = k / Quality;
        return new Biquad(
            Gain + MiddleGain * damping + k * k, 2 * (k * k - Gain), Gain - MiddleGain * damping + k * k,
            1 + damping + k * k, 2 * (k * k - 1), 1 - damping + k * k);
    }

    public double Next(double sample)
    {
        double filtered = _b0 * sample + _first;
        _first = _b1 * sample - _a1 * filtered + _second;
        _second = _b2 * sample - _a2 * filtered;
        return filtered;
    }
}
