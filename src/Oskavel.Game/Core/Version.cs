using System.Globalization;
using System.Reflection;
using Oskavel.Engine.App;

namespace Oskavel.Game.Core;

/// <summary>
/// Which build this is. A release build is stamped through build properties of the same names:
/// <c>dotnet publish -p:BuildNumber=41 -p:Commit=… -p:Branch=master -p:BuildDate=…</c>.
/// </summary>
public static class Version
{
    private const string Unknown = "UNKNOWN";
    private const int ShortLength = 8;

    private static readonly string BuildId = typeof(Version).Module.ModuleVersionId.ToString("N");

    public static string BuildNumber { get; } = Stamp(nameof(BuildNumber)) ?? Unknown;
    public static string Commit { get; } = Stamp(nameof(Commit)) ?? Unknown;
    public static string Branch { get; } = Stamp(nameof(Branch)) ?? Unknown;

    /// <summary>In Unix seconds; −1 without a stamp.</summary>
    public static int BuildDate { get; } = int.TryParse(Stamp(nameof(BuildDate)), CultureInfo.InvariantCulture, out int seconds) ? seconds : -1;

    public static bool IsMaster() => Branch == "master";

    public static string? GetShortCommit(string? commit) => commit?.Length > ShortLength ? commit[..ShortLength] : commit;

    /// <summary>"1.27.0.3 [5f3a9c01]", where 3 is the player's segment; the full form adds build number, branch and date.</summary>
    public static string GetInfoString(bool full)
    {
        string version = QuendleExt.IsQuendleEnabled ? $"{AppInfo.Version}.{QuendleExt.GetRuntimeSegment()}" : AppInfo.Version;
        if (!full)
            return $"{version} [{GetShortCommit(BuildId)}]";

        DateTimeOffset date = BuildDate >= 1 ? DateTimeOffset.FromUnixTimeSeconds(BuildDate) : Runtime.Current.Clock.UtcNow.ToLocalTime();
        return string.Create(CultureInfo.InvariantCulture, $"{version}({BuildNumber}) {Branch} [{GetShortCommit(Commit)}] {date:yyyy-MM-dd HH:mm:ss}");
    }

    private static string? Stamp(string name) => typeof(Version).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .FirstOrDefault(stamp => stamp.Key == name && !string.IsNullOrEmpty(stamp.Value))?.Value;
}
