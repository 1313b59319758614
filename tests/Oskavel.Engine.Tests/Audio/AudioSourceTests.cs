/*
 * Plays clips of constant loudness and reads the volume directly from the mixed samples. The mixer
 * hands each mix to a listener that appends it to `_heard`, left and right in turn, while
 * `_game.Step` and `_game.Play` move time on. A change made on the source, its group or the mixer
 * is therefore heard only after a step. One test acts as the audio device instead and calls `Mix`
 * itself.
 */
using System.Numerics;
using Oskavel.Engine.Audio;

namespace Oskavel.Engine.Tests.Audio;

public class AudioSourceTests : IDisposable
{
    // Constant, so that what is heard is the volume.
    private static readonly AudioClip Second = Constant(0.5f, seconds: 1f);

    private readonly TestGame _game = new();
    private readonly List<float> _heard = [];
    private readonly AudioSource _source;

    public AudioSourceTests()
    {
        AudioMixer.Current.Mixed += samples => _heard.AddRange(samples);
        _source = _game.Runtime.World.Scene.Add("Source").Add<AudioSource>(source => source.Clip = Second);
    }

    /// <summary>
    /// The latest left sample; the right one comes last. Both need a step beforehand, as an empty
    /// list has no end to read.
    /// </summary>
    private float Left => _heard[^2];
    private float Right => _heard[^1];

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_clip_is_heard_and_ends_by_the_clock()
    {
        _source.Play();
        _game.Step(59);
        _source.IsPlaying.ShouldBeTrue();
        Left.ShouldBe(0.5f, 0.001f);

        _game.Step();
        _source.IsPlaying.ShouldBeFalse();
        // The frame in which the clip ran out may still end with sound, so silence is looked for
        // one frame later.
        _game.Step();
        Left.ShouldBe(0f);
        // One second gives 48000 samples for each of two sides, though the clip has only 24000.
        // The margin leaves room for its edges.
        _heard.Count(sample => sample != 0).ShouldBeInRange(2 * 47990, 2 * 48010);
    }

    [Fact]
    public void A_looping_clip_goes_on_until_it_is_stopped()
    {
        _source.IsLooping = true;
        _source.Play();
        // Ends in the middle of the third round, away from the seam.
        _game.Play(2.5f);
        Left.ShouldBe(0.5f, 0.001f);

        _source.Stop();
        _source.IsPlaying.ShouldBeFalse();
        _game.Step();
        Left.ShouldBe(0f);
    }

    [Fact]
    public void Single_sounds_overlap_and_never_leave_the_limits()
    {
        AudioClip quiet = Constant(0.25f, seconds: 0.1f);
        _source.PlayOnce(quiet);
        _source.PlayOnce(quiet, volume: 0.5f);
        _game.Step();
        // 0.25 and half of 0.25 add up to 0.375.
        Left.ShouldBe(0.375f, 0.001f);

        // Simply added, these would reach 50, so the mix has to be held below 1 while staying
        // loud.
        for (int i = 0; i < 100; i++)
            _source.PlayOnce(Second);
        _game.Step();
        Left.ShouldBeInRange(0.8f, 1f);
    }

    [Fact]
    public void Groups_fades_pauses_and_stops_are_heard_without_a_click()
    {
        var music = new AudioGroup("Music");
        _source.Group = music;
        _source.IsLooping = true;
        _source.Play();
        _game.Step();
        _heard.Clear();

        // -6.02 decibels halve the amplitude, which makes 0.25 of 0.5. Each change starts from the
        // loudness the one before it left.
        Change(() => music.Decibels = -6.02f, 0.25f);
        Change(() => music.Decibels = AudioGroup.Silent, 0f);
        Change(() => music.Decibels = 0f, 0.5f);
        Change(() => _source.Volume = 0.1f, 0.05f);
        Change(() => _source.Volume = 1f, 0.5f);
        Change(_source.Pause, 0f);
        Change(_source.Resume, 0.5f);
        Change(() => AudioMixer.Current.IsPaused = true, 0f);
        Change(() => AudioMixer.Current.IsPaused = false, 0.5f);
        Change(() => _game.Runtime.Events.Pause(true), 0f);
        Change(() => _game.Runtime.Events.Pause(false), 0.5f);
        Change(() => _source.Object.SetActive(false), 0f);

        // Sides alternate, so the sample two places back is the previous one of the same side. A
        // sudden stop would show here as a leap of 0.5.
        for (int i = 2; i < _heard.Count; i++)
            MathF.Abs(_heard[i] - _heard[i - 2]).ShouldBeLessThan(0.01f);

        void Change(Action change, float loudness)
        {
            change();
            // Gives the fade to the new loudness time to finish before it is measured.
            _game.Step(2);
            Left.ShouldBe(loudness, 0.001f);
        }
    }

    [Fact]
    public void Time_stands_still_for_a_sound_that_is_held()
    {
        _source.Play();
        _game.Play(0.5f);
        _source.Pause();
        _source.IsPlaying.ShouldBeFalse();
        _game.Play(1f);
        _source.Resume();
        // Now the mixer is held and not the source. The ten sounds asked for meanwhile last a
        // second and run out unheard; otherwise they would add to the 0.5 below.
        AudioMixer.Current.IsPaused = true;
        for (int i = 0; i < 10; i++)
            _source.PlayOnce(Second);
        _game.Play(1f);
        AudioMixer.Current.IsPaused = false;

        // The clip itself has played 0.5 + 0.4 seconds here and passes its end with the next 0.2.
        _game.Play(0.4f);
        Left.ShouldBe(0.5f, 0.001f, "What was asked for in the silence is over.");
        _source.IsPlaying.ShouldBeTrue();
        _game.Play(0.2f);
        _source.IsPlaying.ShouldBeFalse();
    }

    /// <summary>
    /// At half the reach a quarter of the loudness is left: 0.125 of 0.5. From the right, the left
    /// side gets 0.3 of that, 0.0375. Beyond 20 there is silence.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0.5f, 0.5f)]
    [InlineData(0, 10, 0.125f, 0.125f)]
    [InlineData(10, 0, 0.0375f, 0.125f)]
    [InlineData(0, 21, 0f, 0f)]
    public void A_spatial_source_is_heard_from_its_side_as_far_as_it_reaches(float x, float z, float left, float right)
    {
        var ear = _game.Runtime.World.Scene.Add("Ear");
        ear.Add<AudioListener>();
        // Away from the origin, so that only the place relative to the listener can give the right
        // result.
        ear.Position = new Vector3(5, 1, 5);
        _source.Object.Position = ear.Position + new Vector3(x, 0, z);
        _source.IsSpatial = true;
        _source.MaxDistance = 20f;
        _source.Play();
        _game.Step();

        Left.ShouldBe(left, 0.001f);
        Right.ShouldBe(right, 0.001f);
    }

    /// <summary>
    /// What is asked of a disabled source is dropped, not kept until it is enabled.
    /// </summary>
    [Fact]
    public void A_source_that_is_switched_off_plays_nothing()
    {
        _source.Enabled = false;
        _source.Play();
        _source.PlayOnce(Second);
        _source.Enabled = true;
        _game.Step();

        _source.IsPlaying.ShouldBeFalse();
        Left.ShouldBe(0f);
    }

    [Fact]
    public void A_clip_is_computed_when_it_is_first_heard()
    {
        int computed = 0;
        _source.Clip = new AudioClip("Computed", 24000, 1, 24000, samples =>
        {
            computed++;
            samples.AsSpan().Fill(0.5f);
        });
        // The length is known from the numbers given, without computing a sample.
        _source.Clip.Length.ShouldBe(1f);
        _source.IsLooping = true;
        _source.Volume = 0f;
        _source.Play();
        // At volume 0 nothing can be heard, so the clip plays on without being computed.
        _game.Step(2);
        computed.ShouldBe(0);

        _source.Volume = 1f;
        _game.Step(2);
        Left.ShouldBe(0.5f, 0.001f);
        _game.Play(2f);
        computed.ShouldBe(1);

        _source.Stop();
        // Gives up the samples, so the next time the clip is heard it is computed again.
        _source.Clip.Release();
        _game.Step();
        _source.Clip.IsReady.ShouldBeFalse();
        _source.Play();
        _game.Step();
        Left.ShouldBe(0.5f, 0.001f);
        computed.ShouldBe(2);
    }

    [Fact]
    public void A_device_is_kept_waiting_neither_for_a_clip_that_is_still_computed_nor_for_memory()
    {
        using var mayEnd = new ManualResetEventSlim();
        var mixer = AudioMixer.Current;
        mixer.HasDevice = true;
        _source.Clip = new AudioClip("Slow", 24000, 1, 2400, samples =>
        {
            // Holds the computation until the test allows it. `Mix` can return before that only if
            // the work is done on another thread.
            mayEnd.Wait();
            samples.AsSpan().Fill(0.5f);
        });
        _source.Play();
        float[] mix = new float[64];
        mixer.Mix(mix);
        mix.ShouldAllBe(sample => sample == 0f);
        _game.Step(10);
        // A clip that isn't ready doesn't advance, so its beginning isn't lost.
        _source.Time.ShouldBe(0f);

        mayEnd.Set();
        SpinWait.SpinUntil(() => _source.Clip.IsReady);
        mixer.Mix(mix);
        mix.ShouldAllBe(sample => sample == 0.5f);

        _source.PlayOnce(Second);
        TestGame.MemoryTaken(() => mixer.Mix(mix)).ShouldBe(0);
    }

    [Fact]
    public void Music_begins_also_among_more_effects_than_can_be_heard()
    {
        // Quiet and only a second long: after two seconds just the looping music can be left,
        // provided it found a place among them.
        for (int i = 0; i < 100; i++)
            _source.PlayOnce(Second, volume: 0.001f);
        _game.Step();
        var music = _game.Runtime.World.Scene.Add("Music").Add<AudioSource>(made => (made.Clip, made.IsLooping) = (Second, true));
        music.Play();
        _game.Play(2f);
        Left.ShouldBe(0.5f, 0.001f);
    }

    [Fact]
    public void A_clip_that_fails_to_be_computed_is_silent()
    {
        _source.Clip = new AudioClip("Broken", 24000, 1, 2400, _ => throw new InvalidOperationException("Out of tune"));
        _source.Play();
        _game.Step();
        Left.ShouldBe(0f);
        // The failure is logged once and doesn't reach the caller of `Step`.
        _game.TakeExceptions().ShouldHaveSingleItem().ShouldContain("Out of tune");
    }

    /// <summary>
    /// One channel, so without a place in space both sides are equally loud; 0.1 seconds make 2400
    /// samples.
    /// </summary>
    private static AudioClip Constant(float loudness, float seconds) =>
        new("Constant", 24000, 1, [.. Enumerable.Repeat(loudness, (int)(24000 * seconds))]);
}
