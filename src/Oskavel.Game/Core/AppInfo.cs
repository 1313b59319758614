namespace Oskavel.Game.Core;

/// <summary>What this program is called, and which release it is.</summary>
public static class AppInfo
{
    public const string Product = "Oskavel";
    public const string Identifier = "oskavel.game";

    /// <summary>Three parts, such as "1.27.0".</summary>
    public static string Version { get; } = typeof(AppInfo).Assembly.GetName().Version!.ToString(3);

    public static string Text { get; } = $"{Product} ({Identifier}) v.{Version}";
}
