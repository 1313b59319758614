using Oskavel.Engine.App;

namespace Oskavel.Engine.Audio;

/// <summary>A recorded or computed sound, in one or two channels.</summary>
public sealed class AudioClip
{
    private readonly Lazy<float[]> _samples;
    private bool _isPrepared;

    /// <param name="samples">From -1 to 1; of two channels, left and right take turns.</param>
    public AudioClip(string name, int rate, int channels, float[] samples)
        : this(name, rate, channels, samples.Length / Math.Max(channels, 1), new Lazy<float[]>(samples))
    {
    }

    /// <summary>A sound that is computed when it is first heard. Its length is known before.</summary>
    /// <param name="fill">Fills the samples, silent until then, on any thread.</param>
    public AudioClip(string name, int rate, int channels, int frames, Action<float[]> fill)
        : this(name, rate, channels, frames, new Lazy<float[]>(() => Compute(frames * channels, fill)))
    {
    }

    private AudioClip(string name, int rate, int channels, int frames, Lazy<float[]> samples)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(rate, 1);
        if (channels is not (1 or 2))
            throw new ArgumentOutOfRangeException(nameof(channels), channels, "A clip has one channel or two.");

        Name = name;
        Rate = rate;
        Channels = channels;
        Frames = frames;
        _samples = samples;
    }

    public string Name { get; }

    /// <summary>Moments a second.</summary>
    public int Rate { get; }
    public int Channels { get; }

    /// <summary>Sampled moments, each with a value for every channel.</summary>
    public int Frames { get; }

    /// <summary>Seconds.</summary>
    public float Length => Frames / (float)Rate;

    /// <summary>Computed now where that has not happened yet.</summary>
    public ReadOnlySpan<float> Samples => _samples.Value;

    /// <summary>Whether <see cref="Samples"/> answers at once.</summary>
    public bool IsReady => _samples.IsValueCreated;

    /// <summary>Reads a WAV file. One that can't be read is named in the log, and the answer is none.</summary>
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

    /// <summary>Has the samples computed on another thread.</summary>
    public void Prepare()
    {
        if (_isPrepared || IsReady)
            return;

        _isPrepared = true;
        Task.Run(() => _samples.Value);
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
            // Nobody waits for the worker thread, and silence harms no one.
            Log.Exception(error);
        }

        return samples;
    }
}
