using System.Globalization;

namespace Oskavel.Game.Core;

public static class TimeExt
{
    public static DateTime UnixSecondsToDateTime(int unixSeconds) => DateTime.UnixEpoch.AddSeconds(unixSeconds);

    /// <summary>
    /// Takes the date as it reads, so a local one must be converted to UTC first. Clamped to the range of an int.
    /// </summary>
    public static int DateTimeToUnixSeconds(DateTime dateTime) => (int)Math.Clamp(
        (dateTime.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond, int.MinValue, int.MaxValue);

    public static string DateTimeToString(DateTime dateTime) =>
        dateTime.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    /// <summary>The time in its largest whole unit; a full minute still reads "60s".</summary>
    public static string SecondsToStringHours(int seconds) => seconds switch
    {
        >= 3600 => $"{seconds / 3600}h",
        > 60 => $"{seconds / 60}m",
        _ => $"{seconds}s",
    };
}
