using System.Globalization;

namespace Oskavel.Game.Core;

/// <summary>
/// UTC times among the player's stored texts. Each key has one of two formats: round-trip ("O"), or the number of
/// <see cref="DateTime.ToBinary"/>. The getters return null when the stored text is missing or is not a date.
/// </summary>
public static class StoredTime
{
    /// <summary>The two highest bits of the binary format hold the <see cref="DateTimeKind"/>.</summary>
    private const long TicksMask = (1L << 62) - 1;

    public static DateTime? GetRoundTrip(string key) =>
        DateTime.TryParse(Text(key), CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out DateTime time)
            ? time
            : null;

    public static void SetRoundTrip(string key, DateTime time) => GameModel.SetStringParam(key, time.ToString("O", CultureInfo.InvariantCulture));

    public static DateTime? GetBinary(string key) =>
        long.TryParse(Text(key), CultureInfo.InvariantCulture, out long binary) && (binary & TicksMask) <= DateTime.MaxValue.Ticks
            ? new DateTime(binary & TicksMask, DateTimeKind.Utc)
            : null;

    public static void SetBinary(string key, DateTime time) =>
        GameModel.SetStringParam(key, DateTime.SpecifyKind(time, DateTimeKind.Utc).ToBinary().ToString(CultureInfo.InvariantCulture));

    private static string Text(string key) => GameModel.GetStringParam(key, "").Value;
}
