/*
 * Runs two fades side by side on one renderer: from the previous shape to the current one, and
 * from the constant shapes of the last track to those of this track. In each fade the incoming
 * weight and the outgoing weight add up to Full. A finished shape fade moves on to the next shape,
 * while a track ends by its duration and resets both fades.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>Makes a face talk: it plays its tracks in a loop and cross-fades from one blend shape to the next.</summary>
public sealed class BlendShapeSpeech : Component
{
    private const float Full = BlendShapeRenderer.FullWeight;

    private string[] _prevConstantShapes = [];
    private string _prevShape = "";
    private int _trackIndex;
    private int _blendShapeIndex;
    private float _elapsed;
    private float _curWeight;
    private float _curConstantWeight;

    public required BlendShapeRenderer Renderer { get; init; }

    public IReadOnlyList<SpeechTrack> SpeechTracks { get; init; } = [];

    protected override void OnFrame()
    {
        if (SpeechTracks.Count == 0)
            return;

        float deltaTime = Runtime.Current.Clock.DeltaTime;
        SpeechTrack track = SpeechTracks[_trackIndex];
        _elapsed += deltaTime;
        // Speed is weight per second, so a speed of twice Full completes a fade in half a second.
        _curWeight = Math.Clamp(_curWeight + track.Speed * deltaTime, 0, Full);

        // A track without shapes leaves the mouth as it is.
        string shape = track.BlendShapes.Length > 0 ? track.BlendShapes[_blendShapeIndex] : _prevShape;
        // When a track repeats its only shape, both writes would hit the same shape and the second
        // would undo the first.
        if (shape != _prevShape)
        {
            Renderer.SetWeight(shape, _curWeight);
            Renderer.SetWeight(_prevShape, Full - _curWeight);
        }

        if (_curConstantWeight < Full)
        {
            _curConstantWeight = Math.Clamp(_curConstantWeight + track.Speed * deltaTime, 0, Full);
            // Shapes that both tracks hold are skipped in both calls and so keep their weight.
            SetWeights(track.ConstantBlendShapes, except: _prevConstantShapes, _curConstantWeight);
            SetWeights(_prevConstantShapes, except: track.ConstantBlendShapes, Full - _curConstantWeight);
        }

        if (_elapsed > track.Duration)
        {
            (_prevConstantShapes, _prevShape) = (track.ConstantBlendShapes, shape);
            (_curConstantWeight, _curWeight, _elapsed, _blendShapeIndex) = (0, 0, 0, 0);
            _trackIndex = (_trackIndex + 1) % SpeechTracks.Count;
        }
        else if (Floats.Approximately(_curWeight, Full) && track.BlendShapes.Length > 0)
        {
            (_prevShape, _curWeight) = (shape, 0);
            // Three shapes run 0, 1, 2, 0 until the track's time is up.
            _blendShapeIndex = (_blendShapeIndex + 1) % track.BlendShapes.Length;
        }
    }

    private void SetWeights(string[] shapes, string[] except, float weight)
    {
        foreach (string shape in shapes)
        {
            if (!except.Contains(shape))
                Renderer.SetWeight(shape, weight);
        }
    }
}
