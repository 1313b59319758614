using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Tweens;

/// <summary>A path that oscillates around its start and ends there.</summary>
internal sealed class Wobble
{
    private readonly Vector3[] _points;

    private Wobble(float duration, int vibrato) => _points = new Vector3[Math.Max(2, (int)(vibrato * duration)) + 1];

    /// <summary>Swings about every axis, in alternating directions, less each time.</summary>
    /// <param name="randomness">Degrees by which a swing may turn away from its axis; at 0 all axes swing together.</param>
    public static Wobble Shake(Vector3 strength, float duration, int vibrato, float randomness)
    {
        var wobble = new Wobble(duration, vibrato);
        int last = wobble._points.Length - 1;
        float side = 1;
        RandomSource random = GlobalRandom.Fork();
        for (int i = 1; i < last; i++, side = -side)
        {
            Quaternion turn = Quaternion.CreateFromAxisAngle(
                random.Direction(), random.Range(-randomness, randomness) * Rotations.DegreesToRadians);
            Vector3 swing = Vector3.Clamp(Vector3.Transform(Vector3.One, turn), -Vector3.One, Vector3.One);
            wobble._points[i] = strength * swing * side * (1 - (float)i / last);
        }

        return wobble;
    }

    /// <summary>Is pushed one way and springs back, less each time.</summary>
    /// <param name="elasticity">How far it springs to the other side, from 0 (not at all) to 1 (as far).</param>
    public static Wobble Punch(Vector3 push, float duration, int vibrato, float elasticity)
    {
        var wobble = new Wobble(duration, vibrato);
        int last = wobble._points.Length - 1;
        for (int i = 1; i < last; i++)
            wobble._points[i] = push * (i % 2 == 1 ? 1 : -elasticity) * (1 - (i - 1f) / last);
        return wobble;
    }

    public Vector3 At(float part)
    {
        float place = Math.Clamp(part, 0, 1) * (_points.Length - 1);
        int point = Math.Min((int)place, _points.Length - 2);
        return Vector3.Lerp(_points[point], _points[point + 1], Ease.InOutSine.At(place - point));
    }
}
