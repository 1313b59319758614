using System.Runtime.InteropServices;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Core;

/// <summary>Random picks from lists, and small operations on them.</summary>
public static class ListExt
{
    /// <summary>Any element, each as likely as the other; the default of an empty or missing list.</summary>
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
    /// An element, as likely as its weight says; the first when none has any, the default of an empty or missing list.
    /// </summary>
    public static T? RandomElementByWeight<T>(this IReadOnlyList<T>? list) where T : IWeighedElement =>
        Pick(list, static item => item.GetWeight(), WeightedPick.DrawIndex);

    /// <inheritdoc cref="RandomElementByWeight"/>
    public static T? RandomElementByIntWeight<T>(this IReadOnlyList<T>? list) where T : IWeighedIntElement =>
        Pick(list, static item => item.GetWeight(), WeightedPick.DrawIndex);

    /// <summary>The sum, wrapping around where a whole number ends. No extension, so that LINQ's own stays in reach.</summary>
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
