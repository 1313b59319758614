namespace Oskavel.Engine.Audio;

/// <summary>
/// One clip being played. The game's thread sets its volume and ends it; the mixing thread reads that and is the only one that
/// advances through the samples.
/// </summary>
internal sealed class Voice(AudioSource source, AudioClip clip, float volume, bool isOnce)
{
    // A sudden change of volume would click. From silence to full volume takes five milliseconds.
    public const float Ramp = 1f / (0.005f * AudioMixer.Rate);

    private volatile float _left, _right;
    private volatile bool _loops, _isPaused, _isStopped;
    private double _time;

    private double _position;
    private float _leftNow, _rightNow;

    private double Step => clip.Rate / (double)AudioMixer.Rate;

    public AudioSource Source => source;

    public AudioClip Clip => clip;

    /// <summary>True for a one-shot clip, false for the source's own clip.</summary>
    public bool IsOnce => isOnce;

    /// <summary>False while its source or its group is silent.</summary>
    public bool IsAudible => _left > 0f || _right > 0f;

    /// <summary>Ended for the game. Its last milliseconds may still be heard.</summary>
    public bool IsOver { get; private set; }

    public bool IsPaused => _isPaused;

    /// <summary>The seconds of the clip that have passed, all rounds of a loop together.</summary>
    public float Time => (float)_time;

    public void Pause(bool paused) => _isPaused = paused;

    public void Stop()
    {
        _isStopped = true;
        IsOver = true;
    }

    /// <summary>Advances by the game's clock.</summary>
    public void Advance(float seconds)
    {
        if (_isPaused)
            return;

        _time += seconds;
        // A rounding error of the summed frame times must not cost a whole frame.
        IsOver |= !_loops && _time >= clip.Length - 1e-4;
    }

    /// <summary>Updates the left and right volume from the source, its group and its position.</summary>
    public void Follow(AudioListener? listener)
    {
        _loops = source.IsLooping && !isOnce;
        (float left, float right) = source.HeardBy(listener);
        (_left, _right) = (volume * left, volume * right);
    }

    /// <summary>Starts at full volume without a ramp, to keep the clip's attack sharp.</summary>
    /// <param name="from">The second of the clip at which it begins.</param>
    public void Begin(AudioListener? listener, float from)
    {
        _time = from;
        _position = from * clip.Rate % clip.Frames;
        Follow(listener);
        _leftNow = _left;
        _rightNow = _right;
    }

    /// <summary>Advances without mixing. Returns false when the voice has finished.</summary>
    public bool Pass(int moments)
    {
        _leftNow = _isPaused ? 0f : _left;
        _rightNow = _isPaused ? 0f : _right;
        if (_isStopped || _isPaused)
            return !_isStopped;

        _position += moments * Step;
        if (_position < clip.Frames)
            return true;
        _position %= clip.Frames;
        return _loops;
    }

    /// <summary>Adds its next samples to the mix. Returns false when the voice has finished.</summary>
    /// <param name="waits">Whether samples that are still to be computed are waited for. Otherwise the voice begins when they are there.</param>
    public bool AddTo(Span<float> mix, bool waits)
    {
        if (_isStopped && _position == 0)
            return false;

        bool loops = _loops, isHeld = _isPaused || _isStopped;
        float left = isHeld ? 0f : _left, right = isHeld ? 0f : _right;
        if (left == 0f && right == 0f && _leftNow == 0f && _rightNow == 0f)
            return Pass(mix.Length / 2);

        ReadOnlySpan<float> samples = clip.Read(waits && !_isStopped);
        if (samples.IsEmpty)
            return !_isStopped;

        int frames = clip.Frames, channels = clip.Channels;
        double step = Step;

        for (int i = 0; i < mix.Length; i += 2)
        {
            _leftNow += Math.Clamp(left - _leftNow, -Ramp, Ramp);
            _rightNow += Math.Clamp(right - _rightNow, -Ramp, Ramp);
            if (isHeld && _leftNow == 0f && _rightNow == 0f)
                return !_isStopped;

            int at = (int)_position;
            int next = at + 1 < frames ? at + 1 : loops ? 0 : at;
            float part = (float)(_position - at);
            mix[i] += _leftNow * float.Lerp(samples[at * channels], samples[next * channels], part);
            mix[i + 1] += _rightNow * float.Lerp(samples[(at + 1) * channels - 1], samples[(next + 1) * channels - 1], part);

            _position += step;
            if (_position < frames)
                continue;
            if (!loops)
                return false;
            _position %= frames;
        }

        return true;
    }
}
