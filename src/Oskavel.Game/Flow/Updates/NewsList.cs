namespace Oskavel.Game.Flow.Updates;

/// <summary>The news of one release.</summary>
public sealed class NewsList
{
    /// <summary>Compared exactly with the version of the program.</summary>
    public string VersionName { get; set; } = "";

    /// <summary>The codes of the lines, from the top down.</summary>
    public string[] NewsLocalizationKeys { get; set; } = [];
}
