using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Sounds;

/// <summary>
/// Records notes one over the other. What rings beyond the end is heard at the beginning, so that music can loop seamlessly.
/// </summary>
internal sealed class Tape(float[] samples, int channels)
{
    /// <summary>Samples per second. The game's sounds have nothing above 6000 Hz, where it gets shrill.</summary>
    public const int Rate = 24000;

    private const float Highest = 5000;

    /// <summary>How far the two strings of a note lie apart.</summary>
    private const float Width = 0.3f;

    private int Frames => samples.Length / channels;

    public void Add(Note note, Instrument instrument)
    {
        int first = (int)(note.At * Rate);
        float pitch = note.Pitch.Frequency;
        foreach (Partial partial in instrument.Partials)
        {
            float frequency = pitch * partial.Ratio;
            if (frequency > Highest)
                continue;

            float strength = partial.Strength * MathF.Pow(note.Strength, MathF.Sqrt(partial.Ratio));
            float seconds = instrument.IsHeld ? instrument.Duration(note) : partial.Seconds;
            if (instrument.Beating == 0)
            {
                Ring(instrument, first, frequency, seconds, strength, note.Side, note.Bend);
                continue;
            }

            float beating = instrument.Beating * frequency / Pitch.Concert;
            Ring(instrument, first, frequency - beating / 2, seconds, strength * 0.65f, note.Side - Width, note.Bend);
            Ring(instrument, first, frequency + beating / 2, seconds, strength * 0.35f, note.Side + Width, note.Bend);
        }

        if (instrument.Thud > 0)
            Thud(instrument, first, instrument.Thud * note.Strength, note.Side);
    }

    private void Ring(Instrument instrument, int first, float frequency, float seconds, float strength, float side, float bend)
    {
        // A damped oscillator: each sample advances the phase by the same angle and decays by the same factor.
        double angle = Math.Tau * frequency / Rate;
        double kept = instrument.IsHeld ? 1 : Math.Pow(0.001, 1 / (seconds * Rate));
        double now = 0, next = kept * Math.Sin(angle);
        double turn = 2 * kept * Math.Cos(angle), loss = kept * kept;

        int length = (int)(seconds * Rate), attack = (int)(instrument.Attack * Rate);
        double rise = Math.Pow(2, bend / 12 / length), phase = 0, level = 1;
        int fall = instrument.IsHeld ? length - attack : length;
        (float left, float right) = Sides(strength, side);
        int at = first % Frames;
        for (int i = 0; i < length; i++)
        {
            float sample = (float)now;
            if (i < attack || i > fall)
            {
                float share = Math.Min(i, length - i) / (float)attack;
                sample *= share * share * (3 - 2 * share);
            }

            Add(at, sample, left, right);
            if (bend == 0)
            {
                (now, next) = (next, turn * next - loss * now);
            }
            else
            {
                // The short cut above holds only for a steady pitch.
                (angle, phase, level) = (angle * rise, phase + angle, level * kept);
                now = level * Math.Sin(phase);
            }

            if (++at == Frames)
                at = 0;
        }
    }

    private void Thud(Instrument instrument, int first, float strength, float side)
    {
        var noise = new RandomSource((ulong)first);
        float softness = 1 - MathF.Exp(-MathF.Tau * instrument.ThudTone / Rate);
        float kept = MathF.Pow(0.001f, 1 / (instrument.ThudSeconds * Rate));
        int length = (int)(instrument.ThudSeconds * Rate);
        float rise = 1 / (instrument.Attack * Rate);
        // The duller the noise, the less is left of it.
        (float left, float right) = Sides(strength / MathF.Sqrt(softness), side);
        float soft = 0, softer = 0, softest = 0;
        int at = first % Frames;
        for (int i = 0; i < length; i++)
        {
            soft += softness * (noise.Range(-1f, 1f) - soft);
            softer += softness * (soft - softer);
            softest += softness * 0.2f * (softer - softest);
            Add(at, (softer - softest) * Math.Min(1, i * rise), left, right);
            (left, right) = (left * kept, right * kept);
            if (++at == Frames)
                at = 0;
        }
    }

    private void Add(int at, float sample, float left, float right)
    {
        samples[at * channels] += sample * left;
        if (channels == 2)
            samples[at * 2 + 1] += sample * right;
    }

    private (float Left, float Right) Sides(float strength, float side) =>
        channels == 1 ? (strength, 0) : (strength * MathF.Sqrt((1 - side) / 2), strength * MathF.Sqrt((1 + side) / 2));

    /// <summary>Adds reverb to all that is recorded.</summary>
    /// <param name="loops">Whether the tail wraps around to the beginning.</param>
    public void AddRoom(float strength, bool loops)
    {
        Room[] ears = [.. Enumerable.Range(0, channels).Select(static ear => new Room(ear))];
        int lead = loops ? Math.Min(Frames, 2 * Rate) : 0;
        float[] dry = [.. samples];
        for (int i = -lead; i < Frames; i++)
        {
            int at = (i < 0 ? i + Frames : i) * channels;
            for (int ear = 0; ear < channels; ear++)
            {
                float answer = ears[ear].Answer(channels == 1 ? dry[at] : 0.5f * (dry[at] + dry[at + 1]));
                if (i >= 0)
                    samples[at + ear] += strength * answer;
            }
        }
    }

    /// <summary>Fades the last samples out, so that the sound doesn't end in a click.</summary>
    public void FadeEnd()
    {
        int length = Math.Min(samples.Length, Rate / 50 * channels);
        for (int i = 0; i < length; i++)
            samples[^(i + 1)] *= i / (float)length;
    }

    /// <summary>Scales the loudest part to a perceived level, in decibels.</summary>
    public void SetLoudness(float decibels)
    {
        // Loudness is perceived over about this long, and low tones count less.
        const int Window = Rate / 5;
        const float Lowest = 500;
        const float HighestPeak = 0.6f;
        const float Slowness = MathF.Tau * Lowest / Rate;

        var heard = new float[Frames];
        double energy = 0, loudest = 0;
        float low = 0, peak = 0;
        for (int i = 0; i < heard.Length; i++)
        {
            float sample = samples[i * channels];
            peak = Math.Max(peak, Math.Abs(sample));
            if (channels == 2)
            {
                float right = samples[i * 2 + 1];
                peak = Math.Max(peak, Math.Abs(right));
                sample = (sample + right) / 2;
            }

            low += Slowness * (sample - low);
            heard[i] = (sample - low) * (sample - low);
            energy += heard[i] - (i < Window ? 0 : heard[i - Window]);
            loudest = Math.Max(loudest, energy);
        }

        if (peak == 0)
            return;

        float level = (float)Math.Sqrt(loudest / Window);
        float gain = Math.Min(MathF.Pow(10, decibels / 20) / level, HighestPeak / peak);
        for (int i = 0; i < samples.Length; i++)
            samples[i] *= gain;
    }
}
