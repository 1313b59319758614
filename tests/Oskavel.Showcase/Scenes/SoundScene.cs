/*
 * Plays a synthesised string note when the pointer is pressed, with pitch and place taken from how
 * far across the window it is. Build adds a camera, a listener and a PluckedString, which makes
 * its clips when constructed, adds its sound source on waking and listens to the pointer while
 * enabled.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Input;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Showcase.Scenes;

/// <summary>A click anywhere plucks a string: further right higher, and from where it is clicked.</summary>
public sealed class SoundScene : IShowcaseScene
{
    public string Name => "Sound";

    public void Build(Runtime runtime)
    {
        Scene scene = runtime.World.Scene;
        scene.Add("Camera").Add<Camera>(camera => camera.Background = new Color(0.93f, 0.85f, 0.72f));
        scene.Add("Ear").Add<AudioListener>();
        scene.Add("String").Add<PluckedString>();
    }

    private sealed class PluckedString : Component
    {
        private const int Rate = 44100;

        private static readonly float[] Scale = [220f, 246.94f, 277.18f, 329.63f, 369.99f, 440f, 493.88f, 554.37f, 659.26f];

        /// <summary>
        /// Two seconds of samples are computed for each note up front, so a press just picks a
        /// finished clip.
        /// </summary>
        private readonly AudioClip[] _notes = [.. Scale.Select(Pluck)];
        private AudioSource _source = null!;

        protected override void OnWake() => _source = Object.Add<AudioSource>(source => source.IsSpatial = true);

        protected override void OnEnable() => Runtime.Current.Input.Pointer += Play;

        /// <summary>
        /// Mirrors OnEnable, so a disabled string stays silent and enabling it again does not
        /// subscribe it twice.
        /// </summary>
        protected override void OnDisable() => Runtime.Current.Input.Pointer -= Play;

        private void Play(PointerEvent pointer)
        {
            if (pointer.Phase != PointerPhase.Pressed)
                return;

            // Stopping at 0.999 keeps the index in range: 0.999 * 9 gives 8, the last note,
            // whereas 1 would give 9. Pointers left of the window play note 0.
            float across = Math.Clamp(pointer.Position.X / Runtime.Current.Screen.Width, 0f, 0.999f);
            // Spans x from -3 to almost 3, in front of the listener, and moves before playing so
            // the note starts from there.
            Object.Position = new((across - 0.5f) * 6f, 0f, 3f);
            _source.PlayOnce(_notes[(int)(across * _notes.Length)]);
        }

        /// <summary>
        /// A plucked string: a burst of noise circulates in a delay line one wavelength long and is smoothed on each pass.
        /// </summary>
        private static AudioClip Pluck(float frequency)
        {
            var noise = new RandomSource(7);
            var samples = new float[Rate * 2];
            // The delay is cut to whole samples: 44100 / 220 = 200.45 becomes 200.
            int wave = (int)(Rate / frequency);
            for (int i = 0; i < samples.Length; i++)
            {
                samples[i] = i < wave
                    ? noise.Range(-0.7f, 0.7f)
                    : 0.498f * (samples[i - wave] + samples[Math.Max(0, i - wave - 1)]);
            }

            return new AudioClip($"{frequency} Hz", Rate, 1, samples);
        }
    }
}
