using Oskavel.Engine.App;

namespace Oskavel.Engine.Audio;

/// <summary>A recorded or computed sound, in one or two channels.</summary>
public sealed class AudioClip
{
    private readonly Func<int, Lazy<float[]>> _renew;
    private volatile Lazy<float[]> _samples;
    private bool _isPrepared;
    private int _version;

    /// <param name="samples">From -1 to 1; with two channels, left and right are interleaved.</param>
    public AudioClip(string name, int rate, int channels, float[] samples)
        : this(name, rate, channels, samples.Length / Math.Max(channels, 1), _ => new Lazy<float[]>(samples))
    {
    }

    /// <summary>A sound that is computed when it is first played. Its length is known in advance.</summary>
    /// <param name="fill">Fills the samples, silent until then, on any thread.</param>
    public AudioClip(string name, int rate, int channels, int frames, Action<float[]> fill)
        : this(name, rate, channels, frames, (samples, _) => fill(samples))
    {
    }

    /// <summary>The same, for one that has another version after each <see cref="Renew"/>.</summary>
    public AudioClip(string name, int rate, int channels, int frames, Action<float[], int> fill)
        : this(name, rate, channels, frames, version => new Lazy<float[]>(() => Compute(frames * channels, samples => fill(samples, version))))
    {
    }

    private AudioClip(string name, int rate, int channels, int frames, Func<int, Lazy<float[]>> renew)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(rate, 1);
        if (channels is not (1 or 2))
            throw new ArgumentOutOfRangeException(nameof(channels), channels, "A clip has one channel or two.");

        Name = name;
        Rate = rate;
        Channels = channels;
        Frames = frames;
        _renew = renew;
        _samples = renew(_version);
    }

    public string Name { get; }

    /// <summary>Sample frames per second.</summary>
    public int Rate { get; }
    public int Channels { get; }

    /// <summary>The number of sample frames, each with a value for every channel.</summary>
    public int Frames { get; }

    /// <summary>Seconds.</summary>
    public float Length => Frames / (float)Rate;

    /// <summary>Computed on first access.</summary>
    public ReadOnlySpan<float> Samples => _samples.Value;

    /// <summary>Whether <see cref="Samples"/> returns without computing or waiting.</summary>
    public bool IsReady => _samples.IsValueCreated;

    /// <summary>Reads a WAV file. Logs a warning and returns null if it can't be read.</summary>
    public static AudioClip? Load(string path)
    {
        try
        {
            return WavFile.Read(Path.GetFileNameWithoutExtension(path), File.ReadAllBytes(path));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warning($"The sound {path} can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>Starts computing the samples on a worker thread.</summary>
    public void Prepare()
    {
        if (_isPrepared || IsReady)
            return;

        _isPrepared = true;
        Task.Run(() => _samples.Value);
    }

    /// <summary>Frees the samples of a computed sound. They are computed anew when it is played again.</summary>
    public void Release()
    {
        _samples = _renew(_version);
        _isPrepared = false;
    }

    /// <summary>Frees the samples too. If the sound has several versions, the next one is computed then.</summary>
    public void Renew()
    {
        _version++;
        Release();
    }

    /// <summary>Its samples; none when they are still to be computed and the caller can't wait.</summary>
    internal ReadOnlySpan<float> Read(bool waits)
    {
        Lazy<float[]> samples = _samples;
        return waits || samples.IsValueCreated ? samples.Value : default;
    }

    public override string ToString() => Name;

    private static float[] Compute(int length, Action<float[]> fill)
    {
        var samples = new float[length];
        try
        {
            fill(samples);
        }
        catch (Exception error)
        {
            // No caller awaits the worker thread, so log the exception and leave the clip silent.
            Log.Exception(error);
        }

        return samples;
    }
}
