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
    /// played anew when it comes back.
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
    /// <param name="from">The second at which a clip begins that doesn't play yet.</param>
    public static IEnumerator<Pause> FadeOut(AudioSource source, float fadeTime, float from = 0)
    {
        if (!source.IsPlaying)
        {
            source.Volume = 0;
            source.Play(from);
        }

        while (source.Volume < 1 && fadeTime > 0)
        {
            if (!source.IsWaiting)
                source.Volume = Math.Min(1, source.Volume + FrameTime / fadeTime);
            yield return Pause.Frame;
        }

        source.Volume = 1;
    }

    /// <summary>Keeps the source in the background for a while, and then raises it to full volume.</summary>
    public static IEnumerator<Pause> StepBack(AudioSource source, float seconds)
    {
        const float Background = 0.15f, AwayTime = 0.3f, BackTime = 2;
        for (; seconds > 0; seconds -= FrameTime)
        {
            source.Volume = Math.Max(source.Volume - FrameTime / AwayTime, Math.Min(source.Volume, Background));
            yield return Pause.Frame;
        }

        yield return Pause.For(FadeOut(source, BackTime));
    }
}
