using System.Text.RegularExpressions;

namespace Oskavel.Game.Core.Texts;

public static partial class StringExtensions
{
    /// <summary>An identifier as words: "My Feature Name 2" for "MyFeatureName_2".</summary>
    public static string Camelback(this string identifier) => CapitalsInsideWord().Replace(identifier.Replace('_', ' '), " $1");

    [GeneratedRegex(@"(\B([A-Z0-9]+))")]
    private static partial Regex CapitalsInsideWord();
}
