using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Animation;

/// <summary>A part of an animated object: the pose in which it was built, and the one that its clips give it now.</summary>
internal sealed class PosedPart(SceneObject thing)
{
    private readonly Vector3 _restPosition = thing.LocalPosition;
    private readonly Quaternion _restRotation = thing.LocalRotation;
    private readonly Vector3 _restScale = thing.LocalScale;
    private Vector3 _position;
    private Quaternion _rotation;
    private Vector3 _scale;
    private bool _moves;
    private bool _turns;
    private bool _scales;

    public void Rest()
    {
        _position = _restPosition;
        _rotation = _restRotation;
        _scale = _restScale;
    }

    public void Add(ClipTrack track, float time, float weight)
    {
        float value = track.Curve.At(time);
        switch (track.Kind)
        {
            case ClipTrackKind.Move:
                _moves = true;
                _position += track.Axis * (value * weight);
                break;
            case ClipTrackKind.Turn:
                _turns = true;
                _rotation *= Quaternion.CreateFromAxisAngle(track.Axis, value * weight * Rotations.DegreesToRadians);
                break;
            case ClipTrackKind.Scale:
                _scales = true;
                _scale *= Vector3.One + track.Axis * ((value - 1) * weight);
                break;
        }
    }

    /// <summary>Skips properties that no clip has touched yet, so that other code can set them.</summary>
    public void Apply()
    {
        if (_moves)
            thing.LocalPosition = _position;
        if (_turns)
            thing.LocalRotation = _rotation;
        if (_scales)
            thing.LocalScale = _scale;
    }
}
