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
        AudioClip[] clips = [.. SoundConfig.Current.SoundConfigurations[0].SoundPlacementConfiguration
            .SelectMany(entry => entry.AudioClips).Distinct()];
        Parallel.ForEach(clips, clip =>
        {
            float[] left = [.. Enumerable.Range(0, clip.Frames).Select(i => clip.Samples[i * clip.Channels])];
            float peak = left.Max(Math.Abs);
            double energy = left.Sum(sample => (double)sample * sample);
            peak.ShouldBeInRange(0.05f, 0.61f, clip.Name);
            Math.Abs(left.Average()).ShouldBeLessThan(0.001f, clip.Name);

            // The difference between neighbouring samples estimates the pitch.
            double steps = left.Zip(left.Skip(1), (now, next) => (double)(next - now) * (next - now)).Sum();
            double pitch = Math.Sqrt(steps / energy) * clip.Rate / Math.Tau;
            pitch.ShouldBeLessThan(1600, clip.Name);

            if (clip.Channels == 2)
            {
                Loudness loudness = Loudness.Of(clip.Samples, clip.Rate, clip.Channels);
                loudness.Whole.ShouldBeInRange(-20, -17, clip.Name);
                loudness.Loudest.ShouldBeLessThan(loudness.Whole + 8, clip.Name);
                clip.Length.ShouldBeInRange(60, 120, clip.Name);
                float highestStep = left.Zip(left.Skip(1), (now, next) => Math.Abs(next - now)).Max();
                Math.Abs(left[0] - left[^1]).ShouldBeLessThan(highestStep, clip.Name);
            }
            else
            {
                LoudestPart(left, clip.Rate).ShouldBeInRange(-34, -15, clip.Name);
                left.Take(clip.Rate / 1000).Max(Math.Abs).ShouldBeLessThan(peak / 2, clip.Name);
                Math.Abs(left[^1]).ShouldBeLessThan(0.0001f, clip.Name);
            }
        });
    }

    [Fact]
    public void Music_is_arranged_anew_each_time_and_its_tune_never_sticks_to_one_note()
    {
        var sounds = new SoundLibrary(_game.Runtime.Content, new RandomSource(1));
        string[] pieces = [.. sounds.Names.Where(name => sounds.ArrangeMelody(name) != null)];
        pieces.Length.ShouldBeGreaterThan(5);
        foreach (string piece in pieces)
        {
            Pitch[][] melodies = [.. Enumerable.Range(0, 50).Select(_ => sounds.ArrangeMelody(piece)!.ToArray())];
            melodies.Select(melody => string.Join(' ', melody)).Distinct().Count().ShouldBeGreaterThan(20, piece);
            melodies.Max(melody => melody.CountBy(note => note).Max(count => count.Value) / (double)melody.Length).ShouldBeLessThanOrEqualTo(0.26, piece);
        }
    }

    /// <summary>The loudest fifth of a second, in decibels.</summary>
    private static double LoudestPart(float[] samples, int rate) =>
        10 * Math.Log10(samples.Chunk(rate / 10).Select(part => part.Sum(sample => (double)sample * sample) / part.Length)
            .Prepend(0).Append(0).ToArray() is var parts
            ? parts.Zip(parts.Skip(1), (one, other) => (one + other) / 2).Max()
            : 0);
}
