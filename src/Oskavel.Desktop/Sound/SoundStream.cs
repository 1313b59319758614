using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Oskavel.Engine.Audio;
using SDL;
using static SDL.SDL3;

namespace Oskavel.Desktop.Sound;

/// <summary>The way from the game's mixer to the sound device that the system plays on. It opens paused.</summary>
internal sealed unsafe class SoundStream : IDisposable
{
    /// <summary>
    /// At 48,000 a second these last 43 milliseconds. A garbage collection, which holds up the mixing for 3 to 20, is not heard then,
    /// and a tap still is at once. The system's own choice is a quarter of it or less.
    /// </summary>
    private const string BufferedFrames = "2048";

    private readonly AudioMixer _mixer;
    private readonly float[] _samples = new float[2048];
    private readonly GCHandle _self;
    private readonly SDL_AudioStream* _stream;
    private SDL_AudioDeviceID[] _devices;

    private SoundStream(AudioMixer mixer)
    {
        _mixer = mixer;
        _self = GCHandle.Alloc(this);
        _devices = ListDevices();
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = AudioMixer.Rate };
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, GCHandle.ToIntPtr(_self));
    }

    /// <summary>Null where there is no device. May be called on any thread.</summary>
    public static SoundStream? TryOpen(AudioMixer mixer, out string? error)
    {
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, BufferedFrames);
        SoundStream? stream = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) ? new SoundStream(mixer) : null;
        if (stream != null && stream._stream != null)
        {
            error = null;
            return stream;
        }

        error = SDL_GetError();
        stream?.Dispose();
        SilenceAlsa();
        return null;
    }

    public void Dispose()
    {
        if (_stream != null)
            SDL_DestroyAudioStream(_stream);
        _self.Free();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    public void Pause(bool paused)
    {
        if (paused)
            SDL_PauseAudioStreamDevice(_stream);
        else
            SDL_ResumeAudioStreamDevice(_stream);
    }

    /// <summary>
    /// Whether a device has gone since the last time. It may be the one that played: when a sound server ends, its devices go, and
    /// SDL plays on into nothing, also after the server has come back.
    /// </summary>
    public bool HasLostDevice()
    {
        SDL_AudioDeviceID[] before = _devices;
        _devices = ListDevices();
        return before.Except(_devices).Any();
    }

    private static SDL_AudioDeviceID[] ListDevices()
    {
        using SDLArray<SDL_AudioDeviceID>? devices = SDL_GetAudioPlaybackDevices();
        return devices == null ? [] : [.. Enumerable.Range(0, devices.Count).Select(i => devices[i])];
    }

    /// <summary>On a machine without a sound card, ALSA would write several lines to the terminal at each try.</summary>
    private static void SilenceAlsa()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out nint alsa) && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out nint setHandler))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore()
    {
    }

    /// <summary>The device's thread can't wait, so nothing here allocates or takes a lock.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(nint self, SDL_AudioStream* stream, int wanted, int total)
    {
        var device = (SoundStream)GCHandle.FromIntPtr(self).Target!;
        for (int missing = wanted / sizeof(float); missing > 0;)
        {
            Span<float> samples = device._samples.AsSpan(0, Math.Min(missing, device._samples.Length));
            device._mixer.Mix(samples);
            fixed (float* first = samples)
                SDL_PutAudioStreamData(stream, (nint)first, samples.Length * sizeof(float));
            missing -= samples.Length;
        }
    }
}
