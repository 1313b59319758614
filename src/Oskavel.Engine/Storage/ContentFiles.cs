using Newtonsoft.Json;
using Oskavel.Engine.App;

namespace Oskavel.Engine.Storage;

/// <summary>
/// The authored files: settings, levels, texts, pictures, shaders, by their name below the content folder. A file that can't be
/// read is logged, with the line where its JSON breaks, and the read returns null.
/// </summary>
public sealed class ContentFiles(string folder)
{
    public string Folder { get; } = Path.GetFullPath(folder);

    /// <summary>The "content" folder beside the program or, in development, in the nearest folder above it.</summary>
    public static ContentFiles Find()
    {
        for (DirectoryInfo? place = new(AppContext.BaseDirectory); place != null; place = place.Parent)
        {
            string folder = Path.Combine(place.FullName, "content");
            if (Directory.Exists(folder))
                return new ContentFiles(folder);
        }

        Log.Error($"There is no content folder in {AppContext.BaseDirectory} or above it.");
        return new ContentFiles(Path.Combine(AppContext.BaseDirectory, "content"));
    }

    /// <summary>
    /// Throws a <see cref="ContentException"/> where the folder is missing, or a JSON file in it is empty or broken. A game that began without
    /// that file would drop from the player's saves what it lists.
    /// </summary>
    public void Check()
    {
        if (!Directory.Exists(Folder))
            throw new ContentException($"The game can't begin, because its files are missing. They belong in {Folder}.");

        string place = "content";
        try
        {
            // Macs and editors leave hidden files beside others, such as "._English.json".
            foreach (string name in List(pattern: "*.json").Where(static name => !$"/{name}".Contains("/.")))
            {
                place = $"content/{name}";
                string text = File.ReadAllText(FolderPath.Below(Folder, name));
                if (text.AsSpan().Trim("\0 \t\r\n").IsEmpty) // A power cut can leave zeros.
                    throw new IOException("It is empty.");
                Json.CheckSyntax(text);
            }
        }
        catch (Exception error) when (error is JsonReaderException or IOException or UnauthorizedAccessException)
        {
            throw new ContentException($"The game can't begin, because {place} can't be read:\n{error.Message}");
        }
    }

    public bool Exists(string name) => File.Exists(FolderPath.Below(Folder, name));

    /// <summary>An invalid value is logged with its position; the rest is read.</summary>
    public T? ReadJson<T>(string name, params IList<JsonConverter> converters) =>
        Json.ReadAuthored<T>(ReadText(name), $"content/{name}", converters);

    public string? ReadText(string name) => Read(name, File.ReadAllText);

    public Stream? OpenStream(string name) => Read(name, File.OpenRead);

    /// <summary>The names of the content files in a folder and below that match a pattern such as "*.png", in order.</summary>
    public IReadOnlyList<string> List(string folder = "", string pattern = "*") => FolderPath.List(Folder, folder, pattern);

    private T? Read<T>(string name, Func<string, T> read)
        where T : class
    {
        try
        {
            return read(FolderPath.Below(Folder, name));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"content/{name} can't be read: {error.Message}");
            return null;
        }
    }
}
