using System.Diagnostics;
using Microsoft.Data.Sqlite;
using Oskavel.Engine.App;

namespace Oskavel.Engine.Storage;

/// <summary>A second file with the values that a preferences file held at some moment, to go on from when that file is damaged or lost.</summary>
internal sealed class PreferencesCopy(string path)
{
    /// <summary>A name of its own for each: another copy of the program may write one at the same time.</summary>
    private readonly string _draft = $"{path}.copy.{Guid.NewGuid():N}.part";

    private Task _writing = Task.CompletedTask;

    public string Path { get; } = $"{path}.copy";

    public bool IsWriting => !_writing.IsCompleted;

    /// <summary>Copies the file as it is stored now, on another thread.</summary>
    public void Write() => _writing = Task.Run(async () =>
    {
        try
        {
            DeleteLeftDrafts();
            await Replace(Path, CopyFile, mayWait: true);
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} can't be copied: {error.Message}");
        }
    });

    public void FinishWriting() => _writing.Wait();

    /// <summary>Puts the copy in the place of the file, and keeps it as well. No log of the old file may be left.</summary>
    /// <param name="mayWait">Whether to wait a moment for another program that is using the file.</param>
    public void PutBack(bool mayWait) =>
        // File.Copy would also copy that a file can only be read.
        Replace(path, () => File.WriteAllBytes(_draft, File.ReadAllBytes(Path)), mayWait).GetAwaiter().GetResult();

    /// <summary>Deletes the drafts of programs that were killed while they wrote one: those from before this program began.</summary>
    private void DeleteLeftDrafts()
    {
        using var program = Process.GetCurrentProcess();
        DateTime start = program.StartTime.ToUniversalTime();
        var copy = new FileInfo(Path);
        // SQLite may have kept a log beside one.
        foreach (FileInfo draft in copy.Directory!.EnumerateFiles($"{copy.Name}*.part*").Where(draft => draft.LastWriteTimeUtc < start))
            draft.Delete();
    }

    private void CopyFile()
    {
        using (SqliteConnection source = SqliteExtensions.Connect(path, SqliteOpenMode.ReadWrite))
        using (var command = new SqliteCommand("VACUUM INTO $draft", source))
        {
            command.Parameters.AddWithValue("$draft", _draft);
            command.ExecuteNonQuery();
        }

        // The file may have been damaged since it was opened. The last copy is worth more then.
        if (PreferencesContent.TryRead(_draft, out _) == null)
            throw new IOException("it is damaged");
    }

    /// <summary>A process that is killed meanwhile leaves the old file.</summary>
    private async Task Replace(string target, Action writeDraft, bool mayWait)
    {
        File.Delete(_draft);
        try
        {
            writeDraft();
            await BusyFile.Replace(target, _draft, mayWait).ConfigureAwait(false);
        }
        finally
        {
            File.Delete(_draft);
        }
    }
}
