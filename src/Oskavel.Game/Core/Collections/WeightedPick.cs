using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Core.Collections;

/// <summary>
/// The one rule of every weighted pick: each weight is a stretch of a line, a point of the line is drawn, and the last stretch
/// that begins at or before it wins. Items without weight have no stretch.
/// </summary>
internal static class WeightedPick
{
    /// <returns>The index of the winner, or -1 when no item has any weight. Without items nothing is drawn.</returns>
    public static int DrawIndex(ReadOnlySpan<float> weights) =>
        weights.IsEmpty ? -1 : IndexAt(weights, GlobalRandom.Range(0f, Sum(weights)), static weight => !Floats.Approximately(weight, 0));

    /// <inheritdoc cref="DrawIndex(ReadOnlySpan{float})"/>
    public static int DrawIndex(ReadOnlySpan<int> weights) =>
        weights.IsEmpty ? -1 : IndexAt(weights, GlobalRandom.Range(0, Sum(weights)), static weight => weight > 0);

    private static TWeight Sum<TWeight>(ReadOnlySpan<TWeight> weights) where TWeight : INumber<TWeight>
    {
        TWeight sum = TWeight.Zero;
        foreach (TWeight weight in weights)
            sum += weight;
        return sum;
    }

    private static int IndexAt<TWeight>(ReadOnlySpan<TWeight> weights, TWeight drawn, Func<TWeight, bool> counts)
        where TWeight : INumber<TWeight>
    {
        int chosen = -1;
        TWeight start = TWeight.Zero;
        for (int i = 0; i < weights.Length; i++)
        {
            if (counts(weights[i]))
            {
                if (start > drawn)
                    break;

                chosen = i;
            }

            start += weights[i];
        }

        return chosen;
    }
}
