using Oskavel.Engine.App;

namespace Oskavel.Engine.Audio;

/// <summary>A recorded or computed sound, in one or two channels.</summary>
public sealed class AudioClip
{
    private readonly float[] _samples;

    /// <param name="samples">From -1 to 1; of two channels, left and right take turns.</param>
    public AudioClip(string name, int rate, int channels, float[] samples)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(rate, 1);
        if (channels is not (1 or 2))
            throw new ArgumentOutOfRangeException(nameof(channels), channels, "A clip has one channel or two.");

        Name = name;
        Rate = rate;
        Channels = channels;
        _samples = samples;
    }

    public string Name { get; }

    /// <summary>Moments a second.</summary>
    public int Rate { get; }
    public int Channels { get; }

    /// <summary>Sampled moments, each with a value for every channel.</summary>
    public int Frames => _samples.Length / Channels;

    /// <summary>Seconds.</summary>
    public float Length => Frames / (float)Rate;

    public ReadOnlySpan<float> Samples => _samples;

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

    public override string ToString() => Name;
}
