using System.Globalization;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>How full a bar is.</summary>
internal static class Progress
{
    /// <summary>From 0 to 1; 1 for a target of 0 or less.</summary>
    public static float Of(int value, int target) => target <= 0 ? 1 : Math.Clamp((float)value / target, 0, 1);

    /// <summary>The progress from one amount to another; 0 if they are equal.</summary>
    public static float Between(int from, int to, int value) => from == to ? 0 : Math.Clamp((float)(value - from) / (to - from), 0, 1);

    /// <summary>A part in whole percent.</summary>
    public static string Percent(float part) => (part * 100).ToString("0", CultureInfo.InvariantCulture) + "%";
}
