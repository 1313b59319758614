/*
 * Evaluates cubic Hermite segments between keys sorted by time. Straight, Smooth and Wave derive
 * the slopes and pass finished keys to the constructor, which sorts them. At then finds the
 * segment around a time and blends its two keys, only reading the array.
 */
namespace Oskavel.Engine.Numerics;

/// <summary>An authored curve through keys with tangents, flat before the first and after the last one.</summary>
public sealed class Curve
{
    private readonly CurveKey[] _keys;

    /// <summary>
    /// The sort is stable, so keys with equal times keep the order given.
    /// </summary>
    public Curve(params CurveKey[] keys) => _keys = [.. keys.OrderBy(static key => key.Time)];

    public IReadOnlyList<CurveKey> Keys => _keys;

    /// <summary>Straight from point to point.</summary>
    public static Curve Straight(params ReadOnlySpan<(float Time, float Value)> points)
    {
        var keys = new CurveKey[points.Length];
        for (int i = 0; i < points.Length; i++)
        {
            // Neighbours are taken in the order given, before the constructor sorts, so points
            // should come in ascending time.
            float before = i > 0 ? Slope(points[i - 1], points[i]) : 0;
            float after = i < points.Length - 1 ? Slope(points[i], points[i + 1]) : 0;
            keys[i] = new CurveKey(points[i].Time, points[i].Value, before, after);
        }

        return new Curve(keys);
    }

    /// <summary>Softly through the points, level at both ends.</summary>
    public static Curve Smooth(params ReadOnlySpan<(float Time, float Value)> points)
    {
        var keys = new CurveKey[points.Length];
        for (int i = 0; i < points.Length; i++)
        {
            // An inner point takes the slope between its neighbours: with (0, 0), (1, 3), (4, 4)
            // the middle gets 4 / 4 = 1.
            float slope = i > 0 && i < points.Length - 1 ? Slope(points[i - 1], points[i + 1]) : 0;
            keys[i] = new CurveKey(points[i].Time, points[i].Value, slope, slope);
        }

        return new Curve(keys);
    }

    /// <summary>One full sine period around 0, which loops seamlessly.</summary>
    /// <param name="phase">The part of the swing, from 0 to 1, at which it begins.</param>
    public static Curve Wave(float height, float length, float phase = 0)
    {
        var keys = new CurveKey[9];
        for (int i = 0; i < keys.Length; i++)
        {
            float part = i / (keys.Length - 1f);
            (float sin, float cos) = MathF.SinCos((part + phase) * MathF.Tau);
            // The derivative of the sine by time, hence the division by length.
            float slope = height * cos * MathF.Tau / length;
            keys[i] = new CurveKey(part * length, height * sin, slope, slope);
        }

        return new Curve(keys);
    }

    public float At(float time)
    {
        if (_keys.Length == 0)
            return 0;
        if (time <= _keys[0].Time)
            return _keys[0].Value;

        int next = 1;
        // Passing keys at exactly this time keeps span above zero. Two later keys sharing a time
        // form a step, and the second one's value holds from there.
        while (next < _keys.Length && _keys[next].Time <= time)
            next++;
        if (next == _keys.Length)
            return _keys[^1].Value;

        CurveKey from = _keys[next - 1], to = _keys[next];
        float span = to.Time - from.Time;
        float t = (time - from.Time) / span;
        float rest = 1 - t;
        // Slopes are per unit of time, so span scales them to the segment. From (0, 0) to (2, 4)
        // with slopes 2, time 1 gives 0.5 + 1.5 = 2.
        return rest * rest * ((1 + 2 * t) * from.Value + t * span * from.Out)
               + t * t * ((3 - 2 * t) * to.Value - rest * span * to.In);
    }

    private static float Slope((float Time, float Value) from, (float Time, float Value) to) =>
        to.Time == from.Time ? 0 : (to.Value - from.Value) / (to.Time - from.Time);
}
