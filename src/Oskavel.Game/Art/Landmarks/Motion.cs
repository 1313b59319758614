using System.Numerics;

namespace Oskavel.Game.Art.Landmarks;

/// <summary>A movement that repeats.</summary>
/// <param name="seconds">How long one round takes.</param>
/// <param name="pose">The pose for a share of the round, from 0 to 1. Angles are in degrees.</param>
/// <param name="phase">The share of a round by which it is ahead.</param>
internal sealed class Motion(float seconds, Func<float, (Vector3 Offset, Vector3 Euler, Vector3 Scale)> pose, float phase = 0)
{
    /// <summary>What it moves leaves its place. That casts no shadow, because a slow machine would leave the shadow behind.</summary>
    public bool Travels { get; init; }

    /// <summary>Of a model that something else moves over the board.</summary>
    public static Motion Carried { get; } = new(1, static _ => (default, default, Vector3.One)) { Travels = true };

    public (Vector3 Offset, Vector3 Euler, Vector3 Scale) PoseAt(double time) => pose((float)((time / seconds + phase) % 1));

    /// <summary>Full turns about an axis. About +y, what stands in front of the axis moves towards -x.</summary>
    public static Motion Spin(Vector3 axis, float seconds, float phase = 0) =>
        new(seconds, t => (default, axis * (360 * t), Vector3.One), phase);

    /// <summary>A <see cref="Spin"/> that carries something around the building.</summary>
    public static Motion Orbit(Vector3 axis, float seconds, float phase = 0) =>
        new(seconds, t => (default, axis * (360 * t), Vector3.One), phase) { Travels = true };

    /// <summary>Rocks to both sides by the given angles.</summary>
    public static Motion Swing(Vector3 degrees, float seconds, float phase = 0) =>
        new(seconds, t => (default, degrees * Wave(t), Vector3.One), phase);

    /// <summary>Moves to both sides by the given way.</summary>
    public static Motion Bob(Vector3 way, float seconds, float phase = 0) =>
        new(seconds, t => (way * Wave(t), default, Vector3.One), phase);

    /// <summary>A <see cref="Bob"/> over a long way, as that of a train.</summary>
    public static Motion Shuttle(Vector3 way, float seconds) => new(seconds, t => (way * Wave(t), default, Vector3.One)) { Travels = true };

    /// <summary>Grows and shrinks by a share of its size along each axis.</summary>
    public static Motion Pulse(Vector3 share, float seconds, float phase = 0) =>
        new(seconds, t => (default, default, Vector3.One + share * Wave(t)), phase);

    /// <summary>Appears, travels the way and vanishes, as foam or a spark does.</summary>
    public static Motion Flow(Vector3 way, float seconds, float phase = 0) =>
        new(seconds, t => (way * t, default, new Vector3(Math.Clamp(6 * MathF.Min(t, 1 - t), 0.01f, 1))), phase) { Travels = true };

    /// <summary>Grows from nothing while it flies up and falls: a ring of drops becomes a fountain.</summary>
    public static Motion Spray(float rise, float fall, float seconds, float phase = 0) =>
        new(seconds, t => (new Vector3(0, 4 * rise * t * (1 - t) - fall * t * t, 0), default, new Vector3(0.05f + 0.95f * t)), phase) { Travels = true };

    private static float Wave(float t) => MathF.Sin(MathF.Tau * t);
}
