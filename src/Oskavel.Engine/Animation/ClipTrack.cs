using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Animation;

internal enum ClipTrackKind
{
    Turn,
    Move,
    Scale,
}

/// <summary>One curve of a clip and what it does to which part.</summary>
internal sealed record ClipTrack(string Part, ClipTrackKind Kind, Vector3 Axis, Curve Curve);
