/*
 * Judges the game's sounds and music by numbers: peaks, loudness, estimated pitch, stereo width
 * and the notes of arrangements. Some tests take the finished clips from SoundConfig, while others
 * make their own SoundLibrary with a fixed seed, so that the random arrangements are the same in
 * each run. Notes are checked on what Arrange returns and tone on the samples of the clips. Tests
 * that change content files do so in the folder from ContentCopy and before the library or game
 * that reads them starts.
 */
using System.Numerics;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Sounds;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Art.Sounds;

/// <summary>Measures what makes sounds tiring, since a test can't listen to them.</summary>
public sealed class SoundLibraryTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Every_moment_has_its_clips_once()
    {
        SoundConfiguration set = SoundConfig.Current.SoundConfigurations.ShouldHaveSingleItem();
        set.CheckForDuplicates().ShouldBeFalse();
        set.SoundPlacementConfiguration.Where(entry => entry.CheckForDuplicates()).ShouldBeEmpty();
        // Enum.GetValues repeats a value that has two names, hence Distinct. The other side isn't
        // thinned out, so a moment that is listed twice fails.
        set.SoundPlacementConfiguration.Select(entry => entry.SoundPlacement).ShouldBe(Enum.GetValues<SoundPlacements>().Distinct(), ignoreOrder: true);
        _game.Lines.ShouldBeEmpty();
    }

    [Fact]
    public void A_game_without_the_common_sounds_starts_and_names_their_file()
    {
        File.Delete(Path.Combine(ContentCopy.Use(), "sounds/common.json"));
        _game.StartFirstLevel();
        _game.TakeErrors()[0].ShouldContain("content/sounds/common.json can't be read");
    }

    [Fact]
    public void Nothing_is_shrill_or_clicks_or_leaps_out()
    {
        // A clip may serve several moments, and Distinct has it measured once.
        AudioClip[] clips = [.. SoundConfig.Current.SoundConfigurations[0].SoundPlacementConfiguration
            .SelectMany(entry => entry.AudioClips).Distinct()];
        Parallel.ForEach(clips, clip =>
        {
            // The samples of the channels alternate, so a step of Channels stays on the first one.
            float[] left = [.. Enumerable.Range(0, clip.Frames).Select(i => clip.Samples[i * clip.Channels])];
            float peak = left.Max(Math.Abs);
            double energy = left.Sum(sample => (double)sample * sample);
            peak.ShouldBeInRange(0.05f, 0.61f, clip.Name);
            // An average away from zero would mean that the wave sits off centre, which is heard
            // as a click at start and stop.
            Math.Abs(left.Average()).ShouldBeLessThan(0.001f, clip.Name);

            // The difference between neighbouring samples estimates the pitch.
            double steps = left.Zip(left.Skip(1), (now, next) => (double)(next - now) * (next - now)).Sum();
            // For a plain tone, the root of this ratio is nearly the angle it turns by in one
            // sample. A root of 0.1 at 44100 samples a second means about 702 Hz. High overtones
            // and noise raise the figure, so it measures shrillness too.
            double pitch = Math.Sqrt(steps / energy) * clip.Rate / Math.Tau;
            pitch.ShouldBeLessThan(1600, clip.Name);

            // Two channels mark the long pieces, which are judged by loudness and length. Clips
            // with one channel are judged as short effects.
            if (clip.Channels == 2)
            {
                Loudness loudness = Loudness.Of(clip.Samples, clip.Rate, clip.Channels);
                loudness.Whole.ShouldBeInRange(-20, -17, clip.Name);
                loudness.Loudest.ShouldBeLessThan(loudness.Whole + 8, clip.Name);
                clip.Length.ShouldBeInRange(60, 120, clip.Name);
                float highestStep = left.Zip(left.Skip(1), (now, next) => Math.Abs(next - now)).Max();
                // The jump from the last sample back to the first has to be smaller than the
                // greatest step within the clip, so a repeat makes no click.
                Math.Abs(left[0] - left[^1]).ShouldBeLessThan(highestStep, clip.Name);
            }
            else
            {
                // LoudestPart averages neighbouring tenths of a second and pads both ends with
                // silence, so a sound of one tenth counts at half its power instead of being left
                // out.
                LoudestPart(left, clip.Rate).ShouldBeInRange(-34, -15, clip.Name);
                // The first millisecond, 44 samples at a rate of 44100, has to stay under half the
                // peak, so the sound swells instead of starting with a crack.
                left.Take(clip.Rate / 1000).Max(Math.Abs).ShouldBeLessThan(peak / 2, clip.Name);
                Math.Abs(left[^1]).ShouldBeLessThan(0.0001f, clip.Name);
            }
        });
    }

    [Fact]
    public void Music_is_arranged_anew_each_time_and_its_tune_never_sticks_to_one_note()
    {
        var sounds = new SoundLibrary(_game.Runtime.Content, new RandomSource(1));
        // Arrange gives null for names that are no music, which sorts the pieces from the effects.
        string[] pieces = [.. sounds.Names.Where(name => sounds.Arrange(name) != null)];
        pieces.Length.ShouldBeGreaterThan(5);
        foreach (string piece in pieces)
        {
            Pitch[][] melodies = [.. Enumerable.Range(0, 50).Select(_ => sounds.Arrange(piece)!.Melody.ToArray())];
            melodies.Select(melody => string.Join(' ', melody)).Distinct().Count().ShouldBeGreaterThan(20, piece);
            // Takes the share of the commonest note in the worst of the 50 melodies. In a melody
            // of 16 notes, four alike make 0.25 and pass, while five make 0.31 and fail.
            melodies.Max(melody => melody.CountBy(note => note).Max(count => count.Value) / (double)melody.Length).ShouldBeLessThanOrEqualTo(0.26, piece);
        }
    }

    [Fact]
    public void No_long_note_of_music_rubs_against_another_instrument()
    {
        const float Long = 0.5f;
        var sounds = new SoundLibrary(_game.Runtime.Content, new RandomSource(1));
        foreach (string piece in sounds.Names.Where(name => sounds.Arrange(name) != null))
        {
            // Arrangements differ from one call to the next, so a clash may turn up only in some
            // of them.
            for (int i = 0; i < 200; i++)
            {
                Note[] notes = [.. sounds.Arrange(piece)!.Notes.Where(note => note.Length >= Long).OrderBy(note => note.At)];
                // As the notes are sorted by start, each pair is looked at once, and the search
                // can stop at the first note that starts too late to share the time Long. A note
                // from 0 to 2 is compared with those that start up to 1.5. Distances of 1, 11 and
                // 13 semitones all count as rubbing.
                notes.SelectMany((note, at) => notes.Skip(at + 1).TakeWhile(other => other.At + Long <= note.At + note.Length).Where(other => Rubs(note, other)).Select(other => (note, other)))
                    .ShouldBeEmpty(piece);
            }
        }

        // A semitone apart, or its octaves, for long.
        static bool Rubs(Note note, Note other) =>
            note.By != other.By && Math.Abs(note.Pitch - other.Pitch) % 12 is 1 or 11 && other.Length >= Long;
    }

    [Fact]
    public void A_win_is_followed_by_music_in_the_key_of_its_fanfare()
    {
        var sounds = new SoundLibrary(_game.Runtime.Content, new RandomSource(1));
        // The clip bears the name of its piece, which leads back to the notes behind it.
        string piece = SoundManager.Instance.GetAudioClips(SoundPlacements.LEVEL_RESULT_MUSIC).ShouldHaveSingleItem().Name;
        Arrangement music = sounds.Arrange(piece)!;
        ToneOf(music.Notes[0].Pitch).ShouldBe(0);
        ToneOf(music.Melody[^1]).ShouldBe(0);
        // Counted in semitones above D, these are the steps of the major scale, so no note of the
        // music may leave D major.
        music.Notes.Select(note => ToneOf(note.Pitch)).Except([0, 2, 4, 5, 7, 9, 11]).ShouldBeEmpty();

        static int ToneOf(Pitch pitch) => (pitch - Pitch.Parse("D0")) % 12;
    }

    [Fact]
    public void Every_half_minute_of_music_is_bright_and_wide_and_it_ends_on_its_root()
    {
        // The root is taken from an arrangement asked for apart from the clip, so the check of the
        // bass needs the arrangements of a piece to end on the same tone.
        var sounds = new SoundLibrary(_game.Runtime.Content, new RandomSource(1));
        (string Name, Pitch Root, AudioClip Clip)[] pieces =
            [.. sounds.Names.Select(name => (name, sounds.Arrange(name))).Where(piece => piece.Item2 != null).Select(piece => (piece.name, piece.Item2!.Melody[^1], sounds.Find(piece.name)![0]))];
        foreach ((_, _, AudioClip clip) in pieces)
            clip.Samples.Length.ShouldBeGreaterThan(0); // Made one after the other, they are arranged the same in every run.
        Parallel.ForEach(pieces, piece =>
        {
            (string name, Pitch root, AudioClip clip) = piece;
            float[] left = [.. Enumerable.Range(0, clip.Frames).Select(i => clip.Samples[i * 2])], right = [.. Enumerable.Range(0, clip.Frames).Select(i => clip.Samples[i * 2 + 1])];
            // Energy of the difference between the channels over that of their sum. Equal channels
            // give 0, and the range below allows about 0.05 to 0.2: wide, yet still whole when
            // played on one speaker.
            double sides = left.Zip(right, (one, other) => Math.Pow(one - other, 2)).Sum() / left.Zip(right, (one, other) => Math.Pow(one + other, 2)).Sum();
            Decibels(sides).ShouldBeInRange(-13, -7, name);

            double[] low = Octave(250), high = Octave(2000), highest = Octave(4000);
            // The window of 30 seconds moves on by one second at a time, so 75 seconds of music
            // are checked in 46 windows and a dull stretch can't hide in the average.
            for (int from = 0; from + 30 <= low.Length; from++)
            {
                // The octave around 2000 Hz needs more than a hundredth of the energy around 250
                // Hz, and the one around 4000 Hz more than a thousandth.
                Decibels(high[from..(from + 30)].Sum() / low[from..(from + 30)].Sum()).ShouldBeGreaterThan(-20, $"{name} from second {from}");
                Decibels(highest[from..(from + 30)].Sum() / low[from..(from + 30)].Sum()).ShouldBeGreaterThan(-30, $"{name} from second {from}");
            }

            // The lowest note of the last chord. For a moment, players who share a note can cancel each other out.
            float[][] end = [.. new[] { left, right }.SelectMany(side => side[^(int)(5.5f * clip.Rate)..^(4 * clip.Rate)].Chunk(clip.Rate / 2))];
            (Pitch Pitch, double Strength)[] tones =
                [.. Enumerable.Range(0, 24).Select(interval => Pitch.Parse("D2") + interval).Select(pitch => (pitch, end.Max(part => Strength(part, clip.Rate, pitch))))];
            // The tones rise from D2 by semitones, so First finds the lowest that is more than a
            // fifth as strong as the strongest. With strengths 3, 50 and 100 the limit is 20 and
            // the second is the bass. The octave doesn't matter to the comparison with the root.
            Pitch bass = tones.First(tone => tone.Strength > 0.2 * tones.Max(other => other.Strength)).Pitch;
            ((root - bass) % 12).ShouldBe(0, name);

            // The energy of each second.
            double[] Octave(int centre)
            {
                // The filter carries its state from sample to sample, so each octave needs a new
                // one.
                Biquad band = Biquad.BandPass(clip.Rate, centre, 1.414);
                return [.. left.Select(sample => Math.Pow(band.Next(sample), 2)).Chunk(clip.Rate).Select(second => second.Sum())];
            }
        });

        static double Strength(float[] samples, int rate, Pitch pitch)
        {
            // Turns the samples against a wave of the wanted pitch. What has that pitch adds up
            // and the rest largely cancels out, and taking the magnitude makes the phase
            // irrelevant.
            Complex sum = 0;
            for (int i = 0; i < samples.Length; i++)
                sum += samples[i] * Complex.FromPolarCoordinates(1, Math.Tau * pitch.Frequency * i / rate);
            return sum.Magnitude;
        }
    }

    [Fact]
    public void A_pianos_note_ends_under_the_damper_and_a_flutes_begins_to_sway()
    {
        // The file must be there before the library is made. Room is 0 in both effects, so that no
        // echo lengthens the note or blurs its pitch.
        File.WriteAllText(Path.Combine(ContentCopy.Use(), "sounds/notes.json"), """
            { "Effects": {
                "Short": { "Room": 0, "Notes": [{ "By": "Piano", "Pitch": "A4", "Length": 0.4 }] },
                "Long": { "Room": 0, "Notes": [{ "By": "Flute", "Pitch": "A4", "Length": 2 }] }
            } }
            """);
        var sounds = new SoundLibrary(_game.Runtime.Content, new RandomSource(1));
        // The note lasts 0.4 seconds, so at most a quarter of a second is left for the string to
        // fade.
        sounds.Find("Short")![0].Length.ShouldBeInRange(0.4f, 0.65f);

        AudioClip flute = sounds.Find("Long")![0];
        // A4 is 440 Hz. The band around it keeps overtones and breath from adding crossings of
        // zero that aren't waves of the note.
        Biquad tone = Biquad.BandPass(flute.Rate, 440, 4);
        double[] wave = [.. flute.Samples.ToArray().Select(sample => tone.Next(sample))];
        // Where the wave rises through zero, in seconds.
        double[] rises = [.. Enumerable.Range(1, wave.Length - 1).Where(i => wave[i - 1] < 0 && wave[i] >= 0).Select(i => (i - wave[i] / (wave[i] - wave[i - 1])) / flute.Rate)];
        // The pitch has to hold still at first and sway by 20 to 40 cents later.
        Cents(0.1, 0.25).ShouldBeLessThan(5);
        Cents(0.8, 1.8).ShouldBeInRange(20, 40);

        // From the lowest to the highest pitch. Ten waves at a time leave little of the breath's noise.
        double Cents(double from, double to)
        {
            // Pairs each rise with the tenth one after it, about 23 milliseconds at 440 Hz, and
            // keeps the pairs that lie wholly within the given time.
            double[] tens = [.. rises.Zip(rises.Skip(10)).Where(ten => ten.First > from && ten.Second < to).Select(ten => ten.Second - ten.First)];
            // The ratio of the longest to the shortest time is that of the highest to the lowest
            // pitch, with 1200 cents to an octave. A ratio of 1.0175 makes 30 cents.
            return 1200 * Math.Log2(tens.Max() / tens.Min());
        }
    }

    /// <summary>
    /// Takes a ratio of energies, not of amplitudes, hence 10 and not 20: a hundredth is -20.
    /// </summary>
    private static double Decibels(double ratio) => 10 * Math.Log10(ratio);

    /// <summary>The loudest fifth of a second, in decibels.</summary>
    private static double LoudestPart(float[] samples, int rate) =>
        10 * Math.Log10(samples.Chunk(rate / 10).Select(part => part.Sum(sample => (double)sample * sample) / part.Length)
            .Prepend(0).Append(0).ToArray() is var parts
            ? parts.Zip(parts.Skip(1), (one, other) => (one + other) / 2).Max()
            : 0);
}
