using Oskavel.Engine.App;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Timing;

namespace Oskavel.Game.Flow.Sounds;

/// <summary>Routines that fade one source, in real time, as it is heard.</summary>
public static class FadeMixerGroup
{
    private static float FrameTime => Runtime.Current.Clock.RealDeltaTime;

    /// <summary>
    /// Lowers the source to silence and stops it. Then it has its volume again, and its clip takes no memory: music is large, and is
    /// arranged anew when it comes back.
    /// </summary>
    public static IEnumerator<Pause> FadeIn(AudioSource source, float fadeTime)
    {
        float volume = source.Volume;
        while (source.Volume > 0 && fadeTime > 0)
        {
            source.Volume = Math.Max(0, source.Volume - volume * FrameTime / fadeTime);
            yield return Pause.Frame;
        }

        source.Stop();
        source.Clip?.Release();
        source.Volume = volume;
    }

    /// <summary>Raises the source to full volume: from silence or, when it is still fading away, from where it is.</summary>
    public static IEnumerator<Pause> FadeOut(AudioSource source, float fadeTime)
    {
        if (!source.IsPlaying)
        {
            source.Volume = 0;
            source.Play();
        }

        while (source.Volume < 1 && fadeTime > 0)
        {
            source.Volume = Math.Min(1, source.Volume + FrameTime / fadeTime);
            yield return Pause.Frame;
        }

        source.Volume = 1;
    }
}
