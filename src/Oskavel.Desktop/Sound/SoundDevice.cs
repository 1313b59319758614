using Oskavel.Engine.App;
using Oskavel.Engine.Audio;
using static SDL.SDL3;

namespace Oskavel.Desktop.Sound;

/// <summary>
/// Plays what the game's mixer mixes. Where there is no device the game goes on in silence, until one is found: another thread looks
/// for it now and then, because that takes longer than a frame.
/// </summary>
internal sealed class SoundDevice : IDisposable
{
    /// <summary>In this time the device has played what it was given before the mixer fell silent.</summary>
    private const uint MillisecondsToFade = 90;

    private static readonly TimeSpan Interval = TimeSpan.FromSeconds(5);

    private readonly AudioMixer _mixer;
    private readonly AppEvents _events;
    private SoundStream? _stream;
    private Task<SoundStream?>? _opening;

    public SoundDevice(AudioMixer mixer, AppEvents events)
    {
        _mixer = mixer;
        _events = events;
        events.Paused += Pause;
        Connect(SoundStream.TryOpen(mixer, out string? error));
        if (_stream == null)
            Log.Info($"The game is silent until there is a sound device: {error}");
        _ = WatchAsync();
    }

    public void Dispose()
    {
        _events.Paused -= Pause;
        if (_stream != null)
        {
            // What still sounds fades, as it does when the window is minimised.
            _mixer.IsPaused = true;
            SDL_Delay(MillisecondsToFade);
            _stream.Dispose();
        }

        _opening?.Result?.Dispose();
        _mixer.HasDevice = false;
    }

    /// <summary>Goes on between the game's frames, and so ends with the game.</summary>
    private async Task WatchAsync()
    {
        while (true)
        {
            await Task.Delay(Interval);
            if (_stream?.HasLostDevice() == false)
                continue;

            SoundStream? lost = _stream;
            _stream = null;
            _opening = Task.Run(() =>
            {
                lost?.Dispose();
                return SoundStream.TryOpen(_mixer, out _);
            });
            Connect(await _opening);
            if (_stream != null)
                Log.Info("The game has found a sound device.");
            else if (lost != null)
                Log.Info("The game is silent until there is a sound device again.");
        }
    }

    private void Connect(SoundStream? stream)
    {
        _opening = null;
        _stream = stream;
        _mixer.HasDevice = stream != null;
        stream?.Pause(_events.IsPaused);
    }

    private void Pause(bool paused)
    {
        if (paused && _stream != null)
            SDL_Delay(MillisecondsToFade);
        _stream?.Pause(paused);
    }
}
