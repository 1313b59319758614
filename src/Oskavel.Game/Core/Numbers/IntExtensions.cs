using System.Globalization;
using Oskavel.Game.Core.Texts;

namespace Oskavel.Game.Core.Numbers;

public static class IntExtensions
{
    private const int MostWithFraction = 99999;

    /// <summary>
    /// A count or a price as counters show it: 12345 reads "12 345", or "12.3K" where numbers of that many digits are
    /// shortened. Nothing is shortened with a length of 0, or below 1000.
    /// </summary>
    public static string UIFormat(this int number, int shortenAtLength)
    {
        float threshold = shortenAtLength switch
        {
            < 1 => float.PositiveInfinity,
            < 5 => 1000f,
            _ => MathF.Pow(10f, shortenAtLength - 1),
        };
        if (number < threshold)
            return Grouped(number);

        // In single precision, with halves to the even side: 1050 reads 1K and 1350 reads 1.4K.
        string thousands = number <= MostWithFraction
            ? (MathF.Round(number * 0.01f) / 10f).ToString("#.#", CultureInfo.InvariantCulture)
            : Grouped((int)MathF.Round(number * 0.001f));
        return Localization.LocalizeCode("shop_currency_short_form_k_format", thousands);
    }

    private static string Grouped(int number) => number.ToString("N0", CultureInfo.InvariantCulture).Replace(',', ' ');
}
