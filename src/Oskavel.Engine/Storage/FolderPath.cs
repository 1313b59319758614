namespace Oskavel.Engine.Storage;

/// <summary>Names below a folder, with "/" between their parts on every platform.</summary>
internal static class FolderPath
{
    /// <summary>The full path of a name below a folder; a name that leads out of it is refused.</summary>
    public static string Below(string folder, string name)
    {
        string path = Path.GetFullPath(Path.Combine(folder, name));
        // The root of a drive ends with its separator already.
        string inside = Path.EndsInDirectorySeparator(folder) ? folder : folder + Path.DirectorySeparatorChar;
        return $"{path}{Path.DirectorySeparatorChar}".StartsWith(inside, StringComparison.Ordinal)
            ? path
            : throw new ArgumentException($"'{name}' leads out of {folder}.");
    }

    /// <summary>The names of all files in a folder and below that match a pattern, sorted the same way everywhere.</summary>
    public static IReadOnlyList<string> List(string root, string folder, string pattern)
    {
        string place = Below(root, folder);
        return !Directory.Exists(place)
            ? []
            : Directory.EnumerateFiles(place, pattern, SearchOption.AllDirectories)
                .Select(path => Path.GetRelativePath(root, path).Replace('\\', '/'))
                .Order(StringComparer.Ordinal)
                .ToList();
    }
}
