using System.Globalization;

namespace Oskavel.Game.Core.Collections;

/// <summary>Random picks from tables of weights, and typed reads from tables of texts.</summary>
public static class DictionaryExt
{
    /// <summary>Picks a random key, weighted by its value; returns the default when all weights are 0.</summary>
    public static TKey? RandomElementByWeight<TKey>(this IEnumerable<KeyValuePair<TKey, float>>? dict) =>
        Pick(dict, WeightedPick.DrawIndex);

    /// <inheritdoc cref="RandomElementByWeight{TKey}(IEnumerable{KeyValuePair{TKey, float}}?)"/>
    public static TKey? RandomElementByWeight<TKey>(this IEnumerable<KeyValuePair<TKey, int>>? dict) =>
        Pick(dict, WeightedPick.DrawIndex);

    /// <summary>Returns false and 0 when the key is missing or its text is not an integer.</summary>
    public static bool GetIntValue(this IReadOnlyDictionary<string, string>? dict, string key, out int val)
    {
        dict.GetStringValue(key, out string text);
        return int.TryParse(text, CultureInfo.InvariantCulture, out val);
    }

    /// <summary>Returns false and 0 when the key is missing or its text is not a number in the invariant culture.</summary>
    public static bool GetFloatValue(this IReadOnlyDictionary<string, string>? dict, string key, out float val)
    {
        dict.GetStringValue(key, out string text);
        return float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out val);
    }

    /// <summary>False and an empty text when the key is missing.</summary>
    public static bool GetStringValue(this IReadOnlyDictionary<string, string>? dict, string key, out string val)
    {
        string? found = null;
        bool isThere = dict != null && dict.TryGetValue(key, out found);
        val = found ?? "";
        return isThere;
    }

    private static TKey? Pick<TKey, TWeight>(
        IEnumerable<KeyValuePair<TKey, TWeight>>? dict, Func<ReadOnlySpan<TWeight>, int> drawIndex)
    {
        KeyValuePair<TKey, TWeight>[] pairs = [.. dict ?? []];
        int index = drawIndex([.. pairs.Select(static pair => pair.Value)]);
        return index < 0 ? default : pairs[index].Key;
    }
}
