namespace Oskavel.Engine.Audio;

/// <summary>How loud samples are for people, in LUFS: as ITU-R BS.1770 measures it, so that it compares with any recording.</summary>
/// <param name="Whole">Over the whole sound, without its pauses. Minus infinity is silence.</param>
/// <param name="Loudest">Of the loudest 0.4 seconds, which tells more about a short sound.</param>
public readonly record struct Loudness(float Whole, float Loudest)
{
    private const int StepsPerSecond = 10, StepsPerBlock = 4;

    /// <summary>Quieter blocks are pauses: below the first always, and by so much below the mean of the others.</summary>
    private const float Silence = -70, Pause = -10;

    /// <param name="channels">One channel is heard with both ears, as the mixer plays it.</param>
    public static Loudness Of(ReadOnlySpan<float> samples, int rate, int channels)
    {
        double[] steps = new double[samples.Length / channels * StepsPerSecond / rate + 1 + 2 * (StepsPerBlock - 1)];
        for (int channel = 0; channel < channels; channel++)
        {
            Biquad head = Biquad.HighShelf(rate), low = Biquad.HighPass(rate, 38.13547, 0.500327);
            for (int i = channel; i < samples.Length; i += channels)
            {
                double heard = low.Next(head.Next(samples[i]));
                steps[StepsPerBlock - 1 + (int)((long)(i / channels) * StepsPerSecond / rate)] += heard * heard * 2 / channels;
            }
        }

        double[] blocks = new double[steps.Length - StepsPerBlock + 1];
        for (int i = 0; i < blocks.Length; i++)
            blocks[i] = steps[i..(i + StepsPerBlock)].Sum() * StepsPerSecond / StepsPerBlock / rate;
        double pause = Mean(blocks, Power(Silence)) * Math.Pow(10, Pause / 10);
        return new Loudness(Level(Mean(blocks, Math.Max(pause, Power(Silence)))), Level(blocks.Max()));
    }

    private static double Mean(double[] blocks, double least) => blocks.Where(block => block > least).DefaultIfEmpty().Average();

    private static float Level(double power) => (float)(10 * Math.Log10(power) - 0.691);

    private static double Power(double level) => Math.Pow(10, (level + 0.691) / 10);
}
