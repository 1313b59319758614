using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Shapes;

internal static class NamedRandom
{
    /// <summary>The same draws for the same name, in every run: a tile must look the same after a restart.</summary>
    public static RandomSource Of(string name)
    {
        ulong seed = 14695981039346656037;
        foreach (char letter in name)
            seed = (seed ^ letter) * 1099511628211;
        return new RandomSource(seed);
    }

    /// <summary>Draws one of several by their shares.</summary>
    public static T Draw<T>(this RandomSource random, IReadOnlyDictionary<T, float> shares)
    {
        float place = random.Unit() * shares.Values.Sum();
        foreach ((T item, float share) in shares)
        {
            place -= share;
            if (place <= 0)
                return item;
        }

        return shares.Keys.Last();
    }
}
