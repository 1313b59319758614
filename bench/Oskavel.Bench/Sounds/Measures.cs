using System.Numerics;
using Oskavel.Engine.Audio;

namespace Oskavel.Bench.Sounds;

/// <summary>What can be said about a recording without hearing it.</summary>
/// <param name="OnLaptop">The loudest 0.4 seconds through speakers that give nothing below 250 Hz.</param>
/// <param name="TruePeak">Of the wave between the samples too, in decibels below the limit.</param>
/// <param name="Octaves">Decibels that each of <see cref="OctaveCentres"/> is above the octave around 250 Hz.</param>
/// <param name="Darkest">The same, for each in the half minute in which it is weakest.</param>
/// <param name="Sides">Decibels that the difference of left and right is above their sum. The less, the narrower it sounds.</param>
internal sealed record Measures(Loudness Loudness, float OnLaptop, float TruePeak, float[] Octaves, float[] Darkest, float Sides)
{
    public static readonly int[] OctaveCentres = [125, 500, 1000, 2000, 4000];

    private const int WindowLength = 8192;

    public static Measures Of(float[] samples, int rate, int channels)
    {
        double[][] spectra = [.. TakeSpectra(samples, channels)];
        int halfMinute = Math.Min(spectra.Length, 30 * rate / (WindowLength / 2));
        float[][] parts = [.. Enumerable.Range(0, spectra.Length - halfMinute + 1).Select(from => WeighOctaves(spectra.AsSpan(from, halfMinute), rate))];
        return new Measures(
            Loudness.Of(samples, rate, channels),
            Loudness.Of(HearOnLaptop(samples, rate, channels), rate, channels).Loudest,
            (float)(20 * Math.Log10(FindPeak(samples, channels))),
            WeighOctaves(spectra, rate),
            [.. OctaveCentres.Select((_, i) => parts.Min(part => part[i]))],
            channels == 2 ? CompareSides(samples) : float.NegativeInfinity);
    }

    private static float CompareSides(float[] samples)
    {
        double difference = 0, sum = 0;
        for (int i = 0; i < samples.Length; i += 2)
        {
            difference += Math.Pow(samples[i] - samples[i + 1], 2);
            sum += Math.Pow(samples[i] + samples[i + 1], 2);
        }

        return (float)(10 * Math.Log10(difference / sum));
    }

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

    /// <summary>How strong each frequency is, in overlapping windows.</summary>
    private static IEnumerable<double[]> TakeSpectra(float[] samples, int channels)
    {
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
            yield return [.. window.Take(WindowLength / 2).Select(static value => value.Magnitude * value.Magnitude)];
        }
    }

    private static float[] WeighOctaves(ReadOnlySpan<double[]> spectra, int rate)
    {
        double below = PowerOf(spectra, 250);
        var octaves = new float[OctaveCentres.Length];
        for (int i = 0; i < octaves.Length; i++)
            octaves[i] = (float)(10 * Math.Log10(PowerOf(spectra, OctaveCentres[i]) / below));
        return octaves;

        double PowerOf(ReadOnlySpan<double[]> spectra, int centre)
        {
            (int from, int to) = (BinOf(centre / Math.Sqrt(2)), BinOf(centre * Math.Sqrt(2)));
            double sum = 0;
            foreach (double[] powers in spectra)
            {
                for (int bin = from; bin < to; bin++)
                    sum += powers[bin];
            }

            return sum;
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
