using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Shapes;

internal static class NamedRandom
{
    /// <summary>The same draws for the same name, in every run: a tile must look tomorrow as it does today.</summary>
    public static RandomSource Of(string name)
    {
        ulong seed = 14695981039346656037;
        foreach (char letter in name)
            seed = (seed ^ letter) * 1099511628211;
        return new RandomSource(seed);
    }
}
