/*
 * Reads lists of integers from text, either split at a separator or written as a JSON array.
 */
using System.Globalization;
using Oskavel.Game.Core.Records;

namespace Oskavel.Game.Core.Texts;

public static class StringExt
{
    /// <summary>Parses the integers between the separators, skipping invalid pieces.</summary>
    public static List<int> ToIntList(this string str, char separator)
    {
        var numbers = new List<int>();
        foreach (string piece in str.Split(separator))
        {
            // Spaces around a number are accepted, and the culture is fixed so that the device's
            // language can't change the result: "1, x,,3" gives 1 and 3.
            if (int.TryParse(piece, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number))
                numbers.Add(number);
        }

        return numbers;
    }

    public static List<int>? FromJsonArrayToIntList(this string json) => JsonExt.DeserializeJson<List<int>>(json);
}
