using System.Numerics;

namespace Oskavel.Game.Core.Collections;

/// <summary>Tables of weights. Results are tables of their own, in the order of the source.</summary>
public static class GenExt
{
    /// <summary>The weights as shares of the largest one, from 0 to 1; all 1 when none is above 0.</summary>
    public static Dictionary<TKey, float> NormalizedWeights<TKey, T>(this IReadOnlyDictionary<TKey, T> sourceWeights)
        where TKey : notnull
        where T : INumber<T>
    {
        float largest = sourceWeights.Values.Select(float.CreateChecked).DefaultIfEmpty().Max();
        return sourceWeights.ToDictionary(
            pair => pair.Key, pair => largest > 0 ? Math.Clamp(float.CreateChecked(pair.Value) / largest, 0, 1) : 1);
    }

    public static Dictionary<TKey, float> MultWeights<TKey>(this IReadOnlyDictionary<TKey, float> sourceWeights, float factor)
        where TKey : notnull =>
        sourceWeights.ToDictionary(pair => pair.Key, pair => pair.Value * factor);

    /// <summary>Each weight less the one of the same key in another table, from 0 to 1.</summary>
    public static Dictionary<TKey, float> SubstractWeights<TKey>(
        this IReadOnlyDictionary<TKey, float> sourceWeights, IReadOnlyDictionary<TKey, float> subtrahend)
        where TKey : notnull =>
        sourceWeights.ToDictionary(
            pair => pair.Key,
            pair => subtrahend.TryGetValue(pair.Key, out float less) ? Math.Clamp(pair.Value - less, 0, 1) : pair.Value);

    /// <summary>A table of weights in one line of the log: "[Forest:1.0][Town:0.5]".</summary>
    public static string ToWeightString<TKey, T>(this IReadOnlyDictionary<TKey, T> sourceWeights) =>
        string.Concat(sourceWeights.Select(static pair => $"[{pair.Key}:{pair.Value:0.0}]"));
}
