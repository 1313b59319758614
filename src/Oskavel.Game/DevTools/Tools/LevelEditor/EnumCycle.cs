namespace Oskavel.Game.DevTools.Tools.LevelEditor;

internal static class EnumCycle
{
    /// <summary>The next higher value; the last is followed by the first.</summary>
    public static T Next<T>(this T value)
        where T : struct, Enum
    {
        T[] values = Enum.GetValues<T>();
        return values[(Array.IndexOf(values, value) + 1) % values.Length];
    }
}
