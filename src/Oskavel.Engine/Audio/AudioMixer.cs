using System.Collections.Concurrent;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;

namespace Oskavel.Engine.Audio;

/// <summary>
/// Mixes all that plays into one stereo sound. A sound device asks for it on its own thread; without one it is mixed
/// along the game's clock, so a test can listen to what a player would hear.
/// </summary>
public sealed class AudioMixer : IFrameSystem
{
    /// <summary>Sample frames per second, each with a left and a right value.</summary>
    public const int Rate = 48000;

    private const int MostVoices = 64;

    /// <summary>Loud sums are softened from the first level on and never reach the second, which leaves room for the wave between the samples.</summary>
    private const float Loud = 0.65f, Loudest = 0.88f;

    private readonly Clock _clock = Runtime.Current.Clock;
    private readonly World _world = Runtime.Current.World;
    private readonly AppEvents _events = Runtime.Current.Events;
    private readonly List<Voice> _playing = [];
    private readonly ConcurrentQueue<Voice> _begun = new();

    // Accessed only by the mixing thread.
    private readonly Voice?[] _heard = new Voice?[MostVoices];
    private int _heardCount;
    private float _gain = 1f;

    private float[] _frame = [];
    private double _due;
    private volatile bool _isPaused;

    public AudioMixer() => Runtime.Current.LateSystems.Add(this);

    /// <summary>The mixer of the game that runs on this thread.</summary>
    public static AudioMixer Current => Runtime.Current.Static<AudioMixer>();

    /// <summary>Set by a device while it calls <see cref="Mix"/>.</summary>
    public bool HasDevice { get; set; }

    /// <summary>Pauses every sound, as a minimised window does.</summary>
    public bool IsPaused
    {
        get => _isPaused;
        set => _isPaused = value;
    }

    private bool IsSilent => IsPaused || _events.IsPaused;

    /// <summary>Raised with each frame's samples while there is no device.</summary>
    public event Action<ReadOnlySpan<float>>? Mixed;

    internal Voice Play(AudioSource source, AudioClip clip, float volume = 1f, bool isOnce = false, float from = 0f)
    {
        var voice = new Voice(source, clip, volume, isOnce);
        // What happens while nothing is heard must not all be heard together afterwards.
        if (clip.Frames == 0 || (isOnce && IsSilent))
        {
            voice.Stop();
            return voice;
        }

        voice.Begin(_world.Find<AudioListener>(), from);
        Prepare(voice);
        _playing.Add(voice);
        _begun.Enqueue(voice);
        return voice;
    }

    internal bool IsPlaying(AudioSource source)
    {
        foreach (Voice voice in _playing)
        {
            if (voice.Source == source && !voice.IsOver && !voice.IsPaused)
                return true;
        }

        return false;
    }

    internal void Stop(AudioSource source)
    {
        foreach (Voice voice in _playing)
        {
            if (voice.Source == source)
                voice.Stop();
        }
    }

    void IFrameSystem.Step()
    {
        if (!IsSilent && _playing.Count > 0)
        {
            AudioListener? listener = _world.Find<AudioListener>();
            foreach (Voice voice in _playing)
            {
                if (!IsWaiting(voice))
                    voice.Advance(_clock.RealDeltaTime);
            }

            _playing.RemoveAll(static voice => voice.IsOver);
            foreach (Voice voice in _playing)
            {
                voice.Follow(listener);
                Prepare(voice);
            }
        }

        if (!HasDevice)
            MixFrame();
    }

    // A device can't wait for samples that are still to be computed, so the sound begins when they are there.
    internal bool IsWaiting(Voice voice) => HasDevice && voice.IsAudible && !voice.Clip.IsReady;

    private void Prepare(Voice voice)
    {
        if (HasDevice && voice.IsAudible)
            voice.Clip.Prepare();
    }

    private void MixFrame()
    {
        _due += _clock.RealDeltaTime * Rate;
        int moments = (int)_due;
        _due -= moments;
        if (Mixed == null)
        {
            if (!IsSilent)
                Pass(moments);
            return;
        }

        if (_frame.Length < moments * 2)
            _frame = new float[moments * 2];

        Span<float> frame = _frame.AsSpan(0, moments * 2);
        Mix(frame);
        Mixed(frame);
    }

    /// <summary>Fills the span with the next interleaved stereo samples. Never allocates or blocks.</summary>
    public void Mix(Span<float> output)
    {
        output.Clear();
        bool isPaused = IsSilent;
        if (isPaused && _gain == 0f)
            return;

        TakeBegun();
        for (int i = _heardCount - 1; i >= 0; i--)
        {
            if (!_heard[i]!.AddTo(output, waits: !HasDevice))
                Forget(i);
        }

        for (int i = 0; i < output.Length; i += 2)
        {
            _gain = Math.Clamp(_gain + (isPaused ? -Voice.Ramp : Voice.Ramp), 0f, 1f);
            output[i] = Soften(output[i] * _gain, Loud, Loudest);
            output[i + 1] = Soften(output[i + 1] * _gain, Loud, Loudest);
        }
    }

    // Advances the voices without mixing, for when there is no device and no subscriber.
    private void Pass(int moments)
    {
        TakeBegun();
        for (int i = _heardCount - 1; i >= 0; i--)
        {
            if (!_heard[i]!.Pass(moments))
                Forget(i);
        }
    }

    private void TakeBegun()
    {
        while (_begun.TryDequeue(out Voice? voice))
        {
            if (_heardCount < MostVoices)
                _heard[_heardCount++] = voice;
            else if (!voice.IsOnce)
                TakePlaceOfEffect(voice);
        }
    }

    // With all voices in use, replaces an effect and never the music, whose loss would be noticed.
    private void TakePlaceOfEffect(Voice voice)
    {
        int effect = Array.FindIndex(_heard, static heard => heard!.IsOnce);
        if (effect >= 0)
            _heard[effect] = voice;
    }

    private void Forget(int index)
    {
        _heard[index] = _heard[--_heardCount];
        _heard[_heardCount] = null;
    }

    /// <summary>Soft clipping: bends what is above the first level towards the second instead of cutting it off.</summary>
    public static float Soften(float sample, float from, float to)
    {
        float over = MathF.Abs(sample) - from;
        return over <= 0f ? sample : MathF.CopySign(from + (to - from) * MathF.Tanh(over / (to - from)), sample);
    }
}
