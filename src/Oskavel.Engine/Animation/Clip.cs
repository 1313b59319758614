using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Animation;

/// <summary>
/// A movement of an object's parts, by curves over time, made by code: <c>new Clip("Walk", 0.8f, loops: true)
/// .Swing("Left leg", 30).Swing("Right leg", -30).Bob("Body", 0.05f)</c>. It starts from the pose in which the parts were
/// built, so curves say how far they leave it. A part is found by its name, however deep it lies; the empty name is the
/// animated object itself.
/// </summary>
public sealed class Clip(string name, float length, bool loops = false)
{
    private readonly List<ClipTrack> _tracks = [];
    private readonly List<ClipEvent> _events = [];

    public string Name { get; } = name;
    public float Length { get; } = Math.Max(0.001f, length);
    public bool Loops { get; } = loops;

    internal IReadOnlyList<ClipTrack> Tracks => _tracks;
    internal IReadOnlyList<ClipEvent> Events => _events;

    /// <summary>Turns a part about an axis by degrees.</summary>
    public Clip Turn(string part, Vector3 axis, Curve degrees) =>
        Add(new ClipTrack(part, ClipTrackKind.Turn, Vector3.Normalize(axis), degrees));

    /// <summary>Moves a part along a vector, multiplied by the curve.</summary>
    public Clip Move(string part, Vector3 way, Curve amount) =>
        Add(new ClipTrack(part, ClipTrackKind.Move, way, amount));

    /// <summary>Makes a part larger or smaller, on all axes or on those that are 1.</summary>
    public Clip Scale(string part, Curve factor, Vector3? axes = null) =>
        Add(new ClipTrack(part, ClipTrackKind.Scale, axes ?? Vector3.One, factor));

    /// <summary>Swings a limb forwards and back once per loop; a negative angle swings back first.</summary>
    public Clip Swing(string part, float degrees, float phase = 0, Vector3? axis = null) =>
        Turn(part, axis ?? Vector3.UnitX, Curve.Wave(-degrees, Length, phase));

    /// <summary>Lifts and lowers a part that many times per loop: twice for a walk, once for each step.</summary>
    public Clip Bob(string part, float height, int times = 2)
    {
        var points = new (float, float)[2 * times + 1];
        for (int i = 0; i < points.Length; i++)
            points[i] = (Length * i / (2 * times), i % 2 == 0 ? 0 : height);
        return Move(part, Vector3.UnitY, Curve.Smooth(points));
    }

    /// <summary>Raises an event with this name on the animator each time the clip reaches this time.</summary>
    public Clip Call(float time, string name)
    {
        _events.Add(new ClipEvent(Math.Clamp(time, 0, Length), name));
        _events.Sort(static (a, b) => a.Time.CompareTo(b.Time));
        return this;
    }

    public Clip CallAtEnd(string name) => Call(Length, name);

    private Clip Add(ClipTrack track)
    {
        _tracks.Add(track);
        return this;
    }
}
