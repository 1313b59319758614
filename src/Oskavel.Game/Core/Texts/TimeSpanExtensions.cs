using System.Globalization;
using System.Text.RegularExpressions;

namespace Oskavel.Game.Core.Texts;

/// <summary>Time spans as configurations write them: "1d 2h 30m".</summary>
public static class TimeSpanExtensions
{
    public static string ToConfigString(this TimeSpan value)
    {
        var parts = new List<string>();
        AppendPart(parts, value.Days, 'd');
        AppendPart(parts, value.Hours, 'h');
        AppendPart(parts, value.Minutes, 'm');
        AppendPart(parts, value.Seconds, 's');
        return parts.Count > 0 ? string.Join(' ', parts) : "0s";
    }

    /// <summary>Reads the first number before each letter; order, separators and other text don't matter.</summary>
    public static TimeSpan FromConfigString(string s) =>
        new(ParsePart(s, 'd'), ParsePart(s, 'h'), ParsePart(s, 'm'), ParsePart(s, 's'));

    private static void AppendPart(List<string> parts, int count, char letter)
    {
        if (count != 0)
            parts.Add($"{count}{letter}");
    }

    private static int ParsePart(string s, char letter)
    {
        Match match = Regex.Match(s, $"([0-9]+){letter}");
        return match.Success ? int.Parse(match.Groups[1].ValueSpan, CultureInfo.InvariantCulture) : 0;
    }
}
