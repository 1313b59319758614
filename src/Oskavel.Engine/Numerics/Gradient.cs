namespace Oskavel.Engine.Numerics;

/// <summary>Colours at times in rising order, blended between and even beyond the ends.</summary>
public sealed class Gradient(params (float Time, Color Color)[] keys)
{
    public Color At(float time)
    {
        if (keys.Length == 0)
            return Color.White;

        int next = 0;
        while (next < keys.Length && keys[next].Time <= time)
            next++;
        if (next == 0)
            return keys[0].Color;
        if (next == keys.Length)
            return keys[^1].Color;

        (float start, Color from) = keys[next - 1];
        (float end, Color to) = keys[next];
        return Color.Lerp(from, to, (time - start) / (end - start));
    }
}
