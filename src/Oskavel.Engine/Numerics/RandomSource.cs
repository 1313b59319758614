using System.Numerics;

namespace Oskavel.Engine.Numerics;

/// <summary>
/// Random draws: floats in [a, b] with both ends, whole numbers in [a, b). Tests seed it, or script the next results.
/// </summary>
public sealed class RandomSource(ulong seed)
{
    private readonly Queue<double> _script = new();
    private ulong _state = seed;
    private ulong _forks;

    public void Seed(ulong value) => _state = value;

    /// <summary>The next draws give just these values, whatever range is asked for.</summary>
    public void Script(params ReadOnlySpan<double> answers)
    {
        foreach (double answer in answers)
            _script.Enqueue(answer);
    }

    /// <summary>
    /// Another generator, for visual effects: repeatable with this one's seed, but it takes no draw from it, so that no rule
    /// depends on how many sparks fly.
    /// </summary>
    public RandomSource Fork() => new(_state ^ (++_forks * 0xD1342543DE82EF95));

    public float Range(float from, float to)
    {
        if (_script.TryDequeue(out double answer))
            return (float)answer;

        return from + (to - from) * ((Next() >> 40) / 16777215f);
    }

    /// <summary>The upper end is never drawn; an empty range gives its lower end.</summary>
    public int Range(int from, int to)
    {
        if (_script.TryDequeue(out double answer))
            return (int)answer;

        return to <= from ? from : (int)(from + (long)(((UInt128)Next() * (ulong)((long)to - from)) >> 64));
    }

    public float Unit() => Range(0f, 1f);

    public Vector2 InsideUnitDisc()
    {
        (float sin, float cos) = MathF.SinCos(Unit() * MathF.Tau);
        return new Vector2(cos, sin) * MathF.Sqrt(Unit());
    }

    public Vector3 Direction()
    {
        float height = Range(-1f, 1f);
        (float sin, float cos) = MathF.SinCos(Unit() * MathF.Tau);
        float radius = MathF.Sqrt(Math.Max(0, 1 - height * height));
        return new Vector3(cos * radius, height, sin * radius);
    }

    // SplitMix64: small, quick, and every seed is a good one.
    private ulong Next()
    {
        ulong z = _state += 0x9E3779B97F4A7C15;
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return z ^ (z >> 31);
    }
}
