using System.Numerics;
using Oskavel.Engine.Audio;

namespace Oskavel.Bench.Sounds;

/// <summary>What can be said about a recording without hearing it.</summary>
/// <param name="OnLaptop">The loudest 0.4 seconds through speakers that give nothing below 250 Hz.</param>
/// <param name="TruePeak">Of the wave between the samples too, in decibels below the limit.</param>
/// <param name="Octaves">Decibels that each of <see cref="OctaveCentres"/> is above the octave around 250 Hz.</param>
internal sealed record Measures(Loudness Loudness, float OnLaptop, float TruePeak, float[] Octaves)
{
    public static readonly int[] OctaveCentres = [125, 500, 1000, 2000, 4000];

    private const int WindowLength = 8192;

    public static Measures Of(float[] samples, int rate, int channels) => new(
        Loudness.Of(samples, rate, channels),
        Loudness.Of(HearOnLaptop(samples, rate, channels), rate, channels).Loudest,
        (float)(20 * Math.Log10(FindPeak(samples, channels))),
        WeighOctaves(samples, rate, channels));

    private static float[] HearOnLaptop(float[] samples, int rate, int channels)
    {
        var heard = new float[samples.Length];
        for (int channel = 0; channel < channels; channel++)
        {
            // Two in a row fall by 24 decibels an octave.
            Biquad first = Biquad.HighPass(rate, 250, 0.5412), second = Biquad.HighPass(rate, 250, 1.3066);
            for (int i = channel; i < samples.Length; i += channels)
                heard[i] = (float)second.Next(first.Next(samples[i]));
        }

        return heard;
    }

    /// <summary>Computes three values between each two samples.</summary>
    private static double FindPeak(float[] samples, int channels)
    {
        const int Reach = 8, Parts = 4;
        double[][] weights = [.. Enumerable.Range(0, Parts).Select(part =>
            Enumerable.Range(1 - Reach, 2 * Reach).Select(at => Weight(at - part / (double)Parts)).ToArray())];
        double peak = 0;
        for (int i = (Reach - 1) * channels; i < samples.Length - Reach * channels; i++)
        {
            foreach (double[] part in weights)
            {
                double sum = 0;
                for (int at = 0; at < part.Length; at++)
                    sum += part[at] * samples[i + (at + 1 - Reach) * channels];
                peak = Math.Max(peak, Math.Abs(sum));
            }
        }

        return peak;

        static double Weight(double x) =>
            x == 0 ? 1 : Math.Sin(Math.PI * x) / (Math.PI * x) * (0.5 + 0.5 * Math.Cos(Math.PI * x / Reach));
    }

    private static float[] WeighOctaves(float[] samples, int rate, int channels)
    {
        double[] powers = new double[WindowLength / 2];
        var window = new Complex[WindowLength];
        for (int start = 0; start < samples.Length; start += WindowLength / 2 * channels)
        {
            for (int i = 0; i < WindowLength; i++)
            {
                int at = start + i * channels;
                double sample = at + channels <= samples.Length ? samples[at] + samples[at + channels - 1] : 0;
                window[i] = sample * (1 - Math.Cos(Math.Tau * i / WindowLength));
            }

            Transform(window);
            for (int i = 0; i < powers.Length; i++)
                powers[i] += window[i].Magnitude * window[i].Magnitude;
        }

        return [.. OctaveCentres.Select(centre => (float)(10 * Math.Log10(PowerOf(centre) / PowerOf(250))))];

        double PowerOf(int centre)
        {
            (int from, int to) = (BinOf(centre / Math.Sqrt(2)), BinOf(centre * Math.Sqrt(2)));
            return powers[from..to].Sum();
        }

        int BinOf(double frequency) => (int)Math.Round(frequency / rate * WindowLength);
    }

    /// <summary>The fast Fourier transform, in place.</summary>
    private static void Transform(Span<Complex> values)
    {
        if (values.Length == 1)
            return;

        int half = values.Length / 2;
        var sorted = new Complex[values.Length];
        for (int i = 0; i < half; i++)
            (sorted[i], sorted[half + i]) = (values[2 * i], values[2 * i + 1]);
        Transform(sorted.AsSpan(0, half));
        Transform(sorted.AsSpan(half));
        for (int i = 0; i < half; i++)
        {
            Complex turned = sorted[half + i] * Complex.FromPolarCoordinates(1, -Math.Tau * i / values.Length);
            (values[i], values[half + i]) = (sorted[i] + turned, sorted[i] - turned);
        }
    }
}
