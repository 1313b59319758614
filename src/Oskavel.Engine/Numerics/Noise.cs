/*
 * Blends pseudo-random values hashed from the whole numbers on either side of a place, so nothing
 * is stored and equal arguments give equal results.
 */
namespace Oskavel.Engine.Numerics;

/// <summary>Smooth, deterministic noise between -1 and 1.</summary>
public static class Noise
{
    /// <param name="line">Different lines are uncorrelated.</param>
    public static float At(float place, int line = 0)
    {
        float from = MathF.Floor(place);
        float part = place - from;
        // The weight has slope 0 at both ends, so the curve has no kink at whole numbers; a part
        // of 0.25 weighs 0.15625.
        float way = part * part * (3 - 2 * part);
        return Point((int)from, line) * (1 - way) + Point((int)from + 1, line) * way;
    }

    private static float Point(int place, int line)
    {
        uint hash = (uint)place * 0x9E3779B1 ^ (uint)line * 0x85EBCA77;
        hash = (hash ^ hash >> 15) * 0x2C1B3C6D;
        hash = (hash ^ hash >> 12) * 0x297A2D39;
        hash ^= hash >> 15;
        return hash / (float)uint.MaxValue * 2 - 1;
    }
}
