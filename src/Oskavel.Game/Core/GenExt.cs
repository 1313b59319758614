namespace Oskavel.Game.Core;

public static class GenExt
{
    /// <summary>A table of weights in one line of the log: "[Forest:1.0][Town:0.5]".</summary>
    public static string ToWeightString<TKey, T>(this IReadOnlyDictionary<TKey, T> sourceWeights) =>
        string.Concat(sourceWeights.Select(static pair => $"[{pair.Key}:{pair.Value:0.0}]"));
}
