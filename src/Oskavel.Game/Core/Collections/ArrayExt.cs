using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Core.Collections;

public static class ArrayExt
{
    /// <summary>Moves all elements towards the front; the first ones drop out, and the places at the end become empty.</summary>
    public static void ShiftLeft<T>(this Span<T> arr, int shifts)
    {
        arr[shifts..].CopyTo(arr);
        arr[^shifts..].Clear();
    }

    /// <summary>Moves all elements towards the back; the last ones drop out, and the places at the front become empty.</summary>
    public static void ShiftRight<T>(this Span<T> arr, int shifts)
    {
        arr[..^shifts].CopyTo(arr[shifts..]);
        arr[..shifts].Clear();
    }

    /// <summary>
    /// A copy turned towards the back, or with a negative count towards the front; what leaves at one end returns at the other.
    /// </summary>
    public static T[] Rotate<T>(this T[] array, int shiftCount)
    {
        var rotated = new T[array.Length];
        for (int i = 0; i < array.Length; i++)
            rotated[MathExt.NormalizeCycledIndex(i + shiftCount % array.Length, array.Length)] = array[i];
        return rotated;
    }
}
