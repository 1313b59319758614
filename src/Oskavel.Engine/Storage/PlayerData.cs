using System.Text;
using Oskavel.Engine.App;
using R3;

namespace Oskavel.Engine.Storage;

/// <summary>Files in the player's own data folder, by their name below it. I/O errors are logged, never thrown.</summary>
public sealed class PlayerData(string folder)
{
    // The HResult of an IOException for a file that another process has locked.
    private const int LockedOnLinux = 11, LockedOnMac = 35, LockedOnWindows = unchecked((int)0x80070020);

    public string Folder { get; } = Path.GetFullPath(folder);

    /// <summary>Where the platform keeps the data of a user's programs; XDG_DATA_HOME on Linux.</summary>
    public static string DefaultFolder(string product) => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        product);

    /// <summary>
    /// The full path of a file, for callers that open it themselves. A name that leads out of the folder is refused.
    /// </summary>
    public string PathOf(string name) => FolderPath.Below(Folder, name);

    /// <summary>
    /// Reserves the folder until the result is disposed or the process ends, also by being killed. Returns null when another
    /// copy of the program has reserved it. A folder in which no lock file can be made counts as free.
    /// </summary>
    public IDisposable? TryLock()
    {
        try
        {
            Directory.CreateDirectory(Folder);
            return new FileStream(PathOf("running.lock"), FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return error.HResult is LockedOnLinux or LockedOnMac or LockedOnWindows ? null : Disposable.Empty;
        }
    }

    /// <summary>
    /// Replaces the whole file atomically: a reader finds the old text or the new one, never a part. It is done when the call returns,
    /// unless another program is using the file. Then the result comes within a second. Await it before you write the same file again, or the
    /// older text may stay.
    /// </summary>
    public Task<bool> Write(string name, string text) => Write(name, Encoding.UTF8.GetBytes(text));

    /// <inheritdoc cref="Write(string, string)"/>
    public async Task<bool> Write(string name, byte[] content)
    {
        string path = PathOf(name);
        string draft = $"{path}.{Guid.NewGuid():N}.part";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            try
            {
                File.WriteAllBytes(draft, content);
                await BusyFile.Replace(path, draft);
            }
            finally
            {
                File.Delete(draft);
            }

            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} can't be written: {error.Message}");
            return false;
        }
    }

    /// <summary>The text of a file; null when there is no such file.</summary>
    public string? ReadText(string name) => Read(name, static file =>
    {
        using var reader = new StreamReader(file);
        return reader.ReadToEnd();
    });

    /// <summary>The content of a file; null when there is no such file.</summary>
    public byte[]? ReadBytes(string name) => Read(name, static file =>
    {
        byte[] content = new byte[file.Length];
        file.ReadExactly(content);
        return content;
    });

    /// <summary>Does nothing when there is no such file.</summary>
    public void Delete(string name)
    {
        string path = PathOf(name);
        try
        {
            if (File.Exists(path))
                File.Delete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} can't be deleted: {error.Message}");
        }
    }

    /// <summary>The names of the files in a folder and below that match a pattern such as "*.png", in order.</summary>
    public IReadOnlyList<string> List(string folder = "", string pattern = "*") => FolderPath.List(Folder, folder, pattern);

    private T? Read<T>(string name, Func<FileStream, T> read)
        where T : class
    {
        string path = PathOf(name);
        try
        {
            if (!File.Exists(path))
                return null;

            // Windows refuses to open a file that is being written, such as a log, unless the reader lets others go on writing.
            using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
            return read(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} can't be read: {error.Message}");
            return null;
        }
    }
}
