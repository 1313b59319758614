/*
 * Pins down the texts and numbers that the time helpers give, mostly at the borders where a unit
 * changes. The rows cover Unix seconds, a short debug form, the localized remaining time, spans
 * written in configurations, and play time. Only the remaining time needs a running game, because
 * its unit letters come from localization entries.
 */
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Core.Texts;

namespace Oskavel.Game.Tests.Core;

public class TimeTextTests
{
    [Theory]
    [InlineData("1970-01-01 00:00:00", 0)]
    [InlineData("2024-02-29 12:00:01", 1709208001)]
    [InlineData("1969-12-31 23:59:59", -1)]
    [InlineData("2038-01-19 03:14:07", int.MaxValue)]
    public void Dates_and_unix_seconds_convert_both_ways(string text, int seconds)
    {
        DateTime date = TimeExt.UnixSecondsToDateTime(seconds);
        date.Kind.ShouldBe(DateTimeKind.Utc);
        TimeExt.DateTimeToString(date).ShouldBe(text);
        TimeExt.DateTimeToUnixSeconds(date).ShouldBe(seconds);
    }

    [Fact]
    public void A_date_beyond_the_range_is_held_at_its_end()
    {
        // Both dates lie far outside what an int of seconds can hold, so the result is clamped and
        // does not wrap around.
        TimeExt.DateTimeToUnixSeconds(DateTime.MaxValue).ShouldBe(int.MaxValue);
        TimeExt.DateTimeToUnixSeconds(DateTime.MinValue).ShouldBe(int.MinValue);
    }

    /// <summary>
    /// A unit is used only above its size: 60 is still "60s" while 61 is "1m". The rest is cut off,
    /// so 3599 gives 59 minutes.
    /// </summary>
    [Theory]
    [InlineData(60, "60s")]
    [InlineData(61, "1m")]
    [InlineData(3599, "59m")]
    [InlineData(7199, "1h")]
    public void A_debug_time_is_its_largest_whole_unit(int seconds, string expected) =>
        TimeExt.SecondsToStringHours(seconds).ShouldBe(expected);

    /// <summary>
    /// Only the unit next to the largest may follow it. A day and a minute give "1d", since the
    /// hours between are zero.
    /// </summary>
    [Theory]
    [InlineData(-5, "0s")]
    [InlineData(59, "59s")]
    [InlineData(60, "1m")]
    [InlineData(61, "1m 1s")]
    [InlineData(3601, "1h")]
    [InlineData(3660, "1h 1m")]
    [InlineData(86400 + 3600 + 60 + 1, "1d 1h")]
    [InlineData(86400 + 60, "1d")]
    public void A_remaining_time_shows_two_neighbouring_units_at_most(int seconds, string expected)
    {
        using var game = new TestGame();
        game.Runtime.World.Scene.Add("texts").Add<LocalizationManager>(manager => manager.Config = new LocalizationManagerConfig
        {
            Entries = [new("time_day", "d"), new("time_hour", "h"), new("time_minute", "m"), new("time_second", "s")],
        });
        TimeFormatter.FormatRemainingTime(seconds).ShouldBe(expected);
        TimeFormatter.FormatRemainingTime(TimeFormatter.RoundDownToShown(seconds)).ShouldBe(expected);
    }

    /// <summary>
    /// The first of two equal units wins, a capital M is no unit, and a minus sign is ignored.
    /// </summary>
    [Theory]
    [InlineData("1d 2h 3m 4s", "1d 2h 3m 4s")]
    [InlineData("90m", "1h 30m")]
    [InlineData("5s, then 1d", "1d 5s")]
    [InlineData("2d 5d", "2d")]
    [InlineData("5M", "0s")]
    [InlineData("", "0s")]
    [InlineData("-3h", "3h")]
    public void Spans_in_configurations_are_read_leniently_and_written_strictly(string text, string written) =>
        TimeSpanExtensions.FromConfigString(text).ToConfigString().ShouldBe(written);

    /// <summary>
    /// Minutes start again after an hour: 3700 seconds are 61 minutes and 40 seconds, shown as
    /// 01:40:00. The last row must not be cut down to 2 hundredths.
    /// </summary>
    [Theory]
    [InlineData(75.5f, "01:15:50")]
    [InlineData(3700f, "01:40:00")]
    [InlineData(0.0299999f, "00:00:03")]
    public void Play_time_reads_in_minutes_seconds_and_hundredths(float seconds, string expected) =>
        Ext.FormatTime(seconds).ShouldBe(expected);
}
