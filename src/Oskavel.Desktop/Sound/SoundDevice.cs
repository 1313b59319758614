using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Oskavel.Engine.App;
using Oskavel.Engine.Audio;
using SDL;
using static SDL.SDL3;

namespace Oskavel.Desktop.Sound;

/// <summary>Plays what the game's mixer mixes. Where there is no device the game goes on in silence.</summary>
internal sealed unsafe class SoundDevice : IDisposable
{
    /// <summary>In this time the device has played what it was given before the mixer fell silent.</summary>
    private const uint MillisecondsToFade = 60;

    private readonly AudioMixer _mixer;
    private readonly AppEvents _events;
    private readonly float[] _samples = new float[2048];
    private readonly GCHandle _self;
    private readonly SDL_AudioStream* _stream;

    public SoundDevice(AudioMixer mixer, AppEvents events)
    {
        _mixer = mixer;
        _events = events;
        _self = GCHandle.Alloc(this);
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = AudioMixer.Rate };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, GCHandle.ToIntPtr(_self));
        if (_stream == null)
        {
            Log.Info($"The game is silent: {SDL_GetError()}");
            return;
        }

        mixer.HasDevice = true;
        events.Paused += Pause;
        Pause(events.IsPaused);
    }

    public void Dispose()
    {
        _events.Paused -= Pause;
        if (_stream != null)
        {
            // What still sounds fades, as it does when the window is minimised.
            _mixer.IsPaused = true;
            SDL_Delay(MillisecondsToFade);
            SDL_DestroyAudioStream(_stream);
        }

        _mixer.HasDevice = false;
        _self.Free();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private void Pause(bool paused)
    {
        if (!paused)
        {
            SDL_ResumeAudioStreamDevice(_stream);
            return;
        }

        SDL_Delay(MillisecondsToFade);
        SDL_PauseAudioStreamDevice(_stream);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(nint self, SDL_AudioStream* stream, int wanted, int total)
    {
        var device = (SoundDevice)GCHandle.FromIntPtr(self).Target!;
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
