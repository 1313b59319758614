using System.Runtime.InteropServices;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Core.Collections;

/// <summary>Random picks from lists, and small operations on them.</summary>
public static class ListExt
{
    /// <summary>Picks an element uniformly at random; returns the default for an empty or null list.</summary>
    public static T? RandomElement<T>(this IReadOnlyList<T>? list) =>
        list is { Count: > 0 } ? list[GlobalRandom.Range(0, list.Count)] : default;

    /// <summary>
    /// The element that belongs to a seed. The game's generator stays seeded: every later draw goes on from there.
    /// </summary>
    public static T? RandomElement<T>(this IReadOnlyList<T>? list, int randomSeed)
    {
        if (list is not { Count: > 0 })
            return default;

        Runtime.Current.Random.Seed((ulong)randomSeed);
        return list.RandomElement();
    }

    /// <summary>
    /// Picks a random element by weight. Returns the first when all weights are 0, and the default for an empty or null list.
    /// </summary>
    public static T? RandomElementByWeight<T>(this IReadOnlyList<T>? list) where T : IWeighedElement =>
        Pick(list, static item => item.GetWeight(), WeightedPick.DrawIndex);

    /// <inheritdoc cref="RandomElementByWeight"/>
    public static T? RandomElementByIntWeight<T>(this IReadOnlyList<T>? list) where T : IWeighedIntElement =>
        Pick(list, static item => item.GetWeight(), WeightedPick.DrawIndex);

    /// <summary>A new list of the items in a uniformly random order.</summary>
    public static List<T> Shuffled<T>(IEnumerable<T> items)
    {
        List<T> list = [.. items];
        for (int i = list.Count - 1; i > 0; i--)
        {
            int other = GlobalRandom.Range(0, i + 1);
            (list[i], list[other]) = (list[other], list[i]);
        }

        return list;
    }

    /// <summary>The sum, wrapping around on overflow. Not an extension method, so that it doesn't hide LINQ's Sum.</summary>
    public static int Sum(IEnumerable<int> collection) => collection.Aggregate(0, static (sum, value) => unchecked(sum + value));

    /// <summary>The numbers joined by "-".</summary>
    public static string ToValuesString(this IEnumerable<int>? collection) => string.Join('-', collection ?? []);

    /// <inheritdoc cref="ArrayExt.ShiftLeft"/>
    public static void ShiftLeft<T>(this List<T> lst, int shifts) => CollectionsMarshal.AsSpan(lst).ShiftLeft(shifts);

    /// <inheritdoc cref="ArrayExt.ShiftRight"/>
    public static void ShiftRight<T>(this List<T> lst, int shifts) => CollectionsMarshal.AsSpan(lst).ShiftRight(shifts);

    private static T? Pick<T, TWeight>(
        IReadOnlyList<T>? list, Func<T, TWeight> weightOf, Func<ReadOnlySpan<TWeight>, int> drawIndex)
    {
        if (list is not { Count: > 0 })
            return default;

        int index = drawIndex([.. list.Select(weightOf)]);
        return list[Math.Max(0, index)];
    }
}
