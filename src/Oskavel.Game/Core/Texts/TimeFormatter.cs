namespace Oskavel.Game.Core.Texts;

public static class TimeFormatter
{
    private static readonly (int Seconds, string Code)[] Units =
        [(86400, "time_day"), (3600, "time_hour"), (60, "time_minute"), (1, "time_second")];

    /// <summary>A time for players: its largest unit and, where there is some of it, the next smaller one, like "2d 5h".</summary>
    public static string FormatRemainingTime(int totalSeconds)
    {
        int left = Math.Max(0, totalSeconds);
        int largest = LargestUnitOf(left);
        string text = Take(Units[largest]);
        return largest + 1 < Units.Length && left >= Units[largest + 1].Seconds
            ? $"{text} {Take(Units[largest + 1])}"
            : text;

        string Take((int Seconds, string Code) unit)
        {
            (int count, left) = Math.DivRem(left, unit.Seconds);
            return count + Localization.LocalizeCode(unit.Code);
        }
    }

    /// <summary>Cuts off the seconds that <see cref="FormatRemainingTime"/> doesn't show: the text changes only when this result does.</summary>
    public static int RoundDownToShown(int totalSeconds) =>
        totalSeconds - totalSeconds % Units[Math.Min(LargestUnitOf(totalSeconds) + 1, Units.Length - 1)].Seconds;

    private static int LargestUnitOf(int seconds)
    {
        int index = 0;
        while (index < Units.Length - 1 && seconds < Units[index].Seconds)
            index++;
        return index;
    }
}
