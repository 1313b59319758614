using System.Numerics;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Sounds;

/// <summary>
/// Records notes one over the other. What rings beyond the end is heard at the beginning, so that music can loop seamlessly.
/// </summary>
internal sealed class Tape(float[] samples, int channels)
{
    /// <summary>Samples per second.</summary>
    public const int Rate = 24000;

    /// <summary>Above this many hertz it gets shrill.</summary>
    private const float Highest = 7000;

    /// <summary>How far the two strings of a note lie apart.</summary>
    private const float Width = 0.3f;

    /// <summary>A shorter note has no time to swell from nothing.</summary>
    private const float SwellSeconds = 1;

    /// <summary>How often a second a held note trembles and sways.</summary>
    private const float TrembleRate = 5;

    // One note, for each ear.
    private float[] _left = [], _right = [];

    /// <summary>How far a held note has swelled: 1 in its middle, and less towards its ends the longer it is.</summary>
    private float[] _swell = [];

    private int Frames => samples.Length / channels;

    public void Add(Note note, Instrument instrument)
    {
        int length = (int)(instrument.Duration(note) * Rate);
        int room = length + Vector<float>.Count; // The last step of a vector may go beyond the note.
        if (_left.Length < room)
            (_left, _right, _swell) = (new float[room], new float[room], new float[room]);
        Array.Clear(_left, 0, room);
        Array.Clear(_right, 0, room);
        float depth = Math.Min(1, length / (SwellSeconds * Rate));
        for (int i = 0; i < length && instrument.Swell > 0; i++)
            _swell[i] = 1 - depth * (1 - MathF.Sin(MathF.PI * i / length));

        foreach (Partial partial in instrument.PartialsOf(note.Pitch))
        {
            float frequency = note.Pitch.Frequency * partial.Ratio;
            if (frequency > Highest)
                continue;

            // What is struck softly also sounds duller.
            float strength = partial.Strength * MathF.Pow(note.Strength, MathF.Pow(partial.Ratio, 0.25f));
            float beating = instrument.Beating * frequency / Pitch.Concert;
            int ringing = instrument.IsHeld ? length : Math.Min(length, (int)(partial.Seconds * Rate));
            double kept = instrument.IsHeld ? 1 : Math.Pow(0.001, 1 / (partial.Seconds * Rate));
            float opening = instrument.Swell * (1 - 1 / partial.Ratio);
            if (beating == 0)
            {
                Sound(frequency, strength, note.Side);
                continue;
            }

            Sound(frequency - beating / 2, strength * 0.65f, note.Side - Width);
            Sound(frequency + beating / 2, strength * 0.35f, note.Side + Width);

            void Sound(float frequency, float strength, float side)
            {
                if (note.Bend == 0)
                    Ring(frequency, ringing, kept, opening, Sides(strength, side));
                else
                    Glide(frequency, note.Bend, ringing, kept, Sides(strength, side));
            }
        }

        int first = (int)(note.At * Rate);
        if (instrument.Thud > 0)
            Thud(instrument, length, new RandomSource((ulong)first), Sides(instrument.Thud * note.Strength, note.Side));
        if (instrument.Vibrato > 0)
            Sway(instrument.Vibrato, length);
        Shape(instrument, length);
        if (instrument.IsDamped(note))
            Damp((int)(note.Length * Rate), length);
        Mix(first % Frames, length);
    }

    /// <param name="opening">The part of it that comes with the swell.</param>
    private void Ring(double frequency, int length, double kept, float opening, (float Left, float Right) sides)
    {
        // Each lane holds one of several neighbouring samples, as a point on a circle. All turn by the same angle at once.
        int lanes = Vector<float>.Count;
        double angle = Math.Tau * frequency / Rate;
        Span<float> heights = stackalloc float[lanes], widths = stackalloc float[lanes];
        for (int i = 0; i < lanes; i++)
            (heights[i], widths[i]) = ((float)(Math.Pow(kept, i) * Math.Sin(angle * i)), (float)(Math.Pow(kept, i) * Math.Cos(angle * i)));
        var height = new Vector<float>(heights);
        var width = new Vector<float>(widths);
        double step = Math.Pow(kept, lanes);
        float sin = (float)(step * Math.Sin(angle * lanes)), cos = (float)(step * Math.Cos(angle * lanes));

        for (int i = 0; i < length; i += lanes)
        {
            Vector<float> now = opening > 0 ? height * (new Vector<float>(1 - opening) + opening * new Vector<float>(_swell, i)) : height;
            (new Vector<float>(_left, i) + now * sides.Left).CopyTo(_left, i);
            (new Vector<float>(_right, i) + now * sides.Right).CopyTo(_right, i);
            (height, width) = (height * cos + width * sin, width * cos - height * sin);
        }
    }

    private void Glide(double frequency, float semitones, int length, double kept, (float Left, float Right) sides)
    {
        double angle = Math.Tau * frequency / Rate, rise = Math.Pow(2, semitones / 12 / length), phase = 0, level = 1;
        for (int i = 0; i < length; i++)
        {
            float sample = (float)(level * Math.Sin(phase));
            _left[i] += sample * sides.Left;
            _right[i] += sample * sides.Right;
            (angle, phase, level) = (angle * rise, phase + angle, level * kept);
        }
    }

    private void Thud(Instrument instrument, int length, RandomSource noise, (float Left, float Right) sides)
    {
        const float Breath = 0.5f, Quality = 0.5f, GustSeconds = 0.12f;
        Biquad first = Biquad.BandPass(Rate, instrument.ThudTone, Quality), second = first;
        // The narrower the band, the less of the noise it lets through.
        float level = MathF.Sqrt(3 * Quality * Rate / (MathF.PI * instrument.ThudTone));
        float kept = MathF.Pow(0.001f, 1 / (instrument.ThudSeconds * Rate)), least = instrument.IsHeld ? Breath * level : 0;
        float gust = 1, breath = 1;
        if (!instrument.IsHeld)
            length = Math.Min(length, (int)(instrument.ThudSeconds * Rate));
        for (int i = 0; i < length; i++)
        {
            float sample = (float)second.Next(first.Next(noise.Range(-1f, 1f))) * level;
            if (instrument.Swell > 0)
            {
                // Nobody blows evenly.
                if (i % (int)(GustSeconds * Rate) == 0)
                    gust = noise.Range(1 - instrument.Swell, 1f);
                breath += (gust - breath) / (GustSeconds * Rate);
                sample *= breath * (1 - instrument.Swell + 2 * instrument.Swell * _swell[i]);
            }

            _left[i] += sample * sides.Left;
            _right[i] += sample * sides.Right;
            level = Math.Max(level * kept, least);
        }
    }

    /// <summary>Lets the pitch sway, by reading each sample from a little before its place.</summary>
    private void Sway(float cents, int length)
    {
        const float After = 0.25f, Growing = 0.35f;
        float furthest = (MathF.Pow(2, cents / 1200) - 1) / (MathF.Tau * TrembleRate) * Rate;
        for (int i = length - 1; i > After * Rate; i--) // Backwards, so that what is read hasn't changed yet.
        {
            float time = i / (float)Rate, strength = Math.Min(1, (time - After) / Growing);
            float from = i - furthest * strength * (1 - MathF.Cos(MathF.Tau * TrembleRate * (time - After)));
            int at = (int)from;
            _left[i] = float.Lerp(_left[at], _left[Math.Min(at + 1, i)], from - at);
            _right[i] = float.Lerp(_right[at], _right[Math.Min(at + 1, i)], from - at);
        }
    }

    /// <summary>Lets the note begin softly. A held one also ends so, and swells and trembles in between.</summary>
    private void Shape(Instrument instrument, int length)
    {
        const float TrembleAfter = 0.6f, Growing = 0.35f;
        int attack = (int)(instrument.Attack * Rate);
        for (int i = 0; i < (instrument.IsHeld ? length : Math.Min(attack, length)); i++)
        {
            int edge = instrument.IsHeld ? Math.Min(i, length - i) : i;
            if (edge >= attack && instrument.Tremble == 0)
                continue;

            float share = Math.Min(1, edge / (float)attack), time = i / (float)Rate;
            float gain = share * share * (3 - 2 * share)
                * (1 - Growing * instrument.Swell * (1 - _swell[i]))
                * (1 + instrument.Tremble * Math.Min(1, time / TrembleAfter) * MathF.Sin(MathF.Tau * TrembleRate * time));
            _left[i] *= gain;
            _right[i] *= gain;
        }
    }

    /// <summary>Lays the damper on the string: what still rings falls silent by the end of the note's sound.</summary>
    private void Damp(int from, int length)
    {
        for (int i = from; i < length; i++)
        {
            float share = (length - i) / (float)(length - from), gain = share * share * share;
            _left[i] *= gain;
            _right[i] *= gain;
        }
    }

    private void Mix(int at, int length)
    {
        for (int i = 0; i < length; i++)
        {
            samples[at * channels] += _left[i];
            if (channels == 2)
                samples[at * 2 + 1] += _right[i];
            if (++at == Frames)
                at = 0;
        }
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

    /// <summary>Makes the whole as loud as given, or for a short sound its loudest part, in LUFS.</summary>
    public void SetLoudness(float level, bool ofWhole)
    {
        // A few peaks are rounded off, which leaves room for what plays beside them.
        const float Loud = 0.35f, Loudest = 0.6f;
        Loudness loudness = Loudness.Of(samples, Rate, channels);
        float now = ofWhole ? loudness.Whole : loudness.Loudest;
        if (float.IsInfinity(now))
            return; // It is silent.

        float gain = MathF.Pow(10, (level - now) / 20);
        for (int i = 0; i < samples.Length; i++)
            samples[i] = AudioMixer.Soften(samples[i] * gain, Loud, Loudest);
    }
}
