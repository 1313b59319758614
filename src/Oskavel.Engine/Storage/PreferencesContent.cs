using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Oskavel.Engine.Storage;

/// <summary>All values of a preferences file at one moment.</summary>
/// <param name="Saves">Rises with every change, so the newest of several files has the most.</param>
/// <param name="Seal">Depends on every name and value, so damage that SQLite doesn't notice breaks it.</param>
internal sealed record PreferencesContent(Dictionary<string, object?> Values, long Saves, long Seal)
{
    /// <summary>Reads an open file. Throws a <see cref="SqliteException"/> when it is damaged.</summary>
    public static PreferencesContent Read(SqliteConnection connection)
    {
        if (connection.Run("PRAGMA integrity_check(1)") is string found and not "ok")
            throw new SqliteException(found, PreferencesFile.Corrupt);

        Dictionary<string, object?> values = [];
        if (!HasTable("preferences"))
            return new PreferencesContent(values, 0, 0);

        long seal = 0;
        using (var command = new SqliteCommand("SELECT name, value FROM preferences", connection))
        using (SqliteDataReader row = command.ExecuteReader())
        {
            while (row.Read())
            {
                (string name, object value) = (row.GetString(0), row.GetValue(1));
                values[name] = value;
                seal ^= SealOf(name, value);
            }
        }

        // Earlier releases have kept no state.
        if (!HasTable("state"))
            return new PreferencesContent(values, values.Count, seal);
        // A program that knows of no seal has removed it with its changes.
        if (connection.Run("SELECT seal FROM state") is long stored && stored != seal)
            throw new SqliteException("the values don't match their seal", PreferencesFile.Corrupt);
        return new PreferencesContent(values, connection.Run("SELECT saves FROM state") as long? ?? values.Count, seal);

        bool HasTable(string name) => connection.Run($"SELECT name FROM sqlite_schema WHERE name = '{name}'") != null;
    }

    /// <summary>What a single value adds to the seal, by XOR. A missing one, which is null, adds nothing.</summary>
    public static long SealOf(string name, object? value)
    {
        if (value == null)
            return 0;

        ulong seal = 14695981039346656037; // FNV-1a
        foreach (char letter in name)
            seal = (seal ^ letter) * 1099511628211;
        foreach (char letter in Convert.ToString(value, CultureInfo.InvariantCulture)!)
            seal = (seal ^ letter) * 1099511628211;
        return (long)seal;
    }

    /// <summary>Reads a file without writing to it.</summary>
    /// <param name="isNewest">False when the file may hold newer values than those returned.</param>
    /// <returns>Null when the file is damaged or can't be read.</returns>
    public static PreferencesContent? TryRead(string path, out bool isNewest)
    {
        isNewest = true;
        if (!File.Exists(path))
            return new PreferencesContent([], 0, 0);

        // The exclusive locking mode reads the write-ahead log without the index file, for which a full disk has no room.
        if (TryRead(path, SqliteOpenMode.ReadWrite, out SqliteException? fault) is { } whole)
            return whole;
        if (fault != null && !PreferencesFile.IsDamage(fault) && TryReadCopy(path) is { } current)
            return current;

        // An immutable file can be read in a read-only folder too, but its write-ahead log is ignored.
        string immutable = $"{new Uri(Path.GetFullPath(path)).AbsoluteUri}?immutable=1";
        PreferencesContent? content = TryRead(immutable, SqliteOpenMode.ReadOnly, out fault);
        isNewest = (fault == null || PreferencesFile.IsDamage(fault)) && new FileInfo($"{path}-wal") is not { Exists: true, Length: > 0 };
        return content;
    }

    private static PreferencesContent? TryRead(string source, SqliteOpenMode mode, out SqliteException? fault)
    {
        fault = null;
        try
        {
            using SqliteConnection connection = SqliteExtensions.Connect(source, mode);
            connection.Run("PRAGMA locking_mode = EXCLUSIVE");
            return Read(connection);
        }
        catch (SqliteException error)
        {
            fault = error;
            return null;
        }
    }

    /// <summary>
    /// Reads a copy of a file that another program has locked, or whose folder can't be written to: its log is only read where it could
    /// be changed.
    /// </summary>
    private static PreferencesContent? TryReadCopy(string path)
    {
        DirectoryInfo? folder = null;
        try
        {
            folder = Directory.CreateTempSubdirectory("oskavel-");
            string draft = Path.Combine(folder.FullName, "preferences.db");
            // The log goes first: what is moved from it into the database meanwhile is then in both.
            if (File.Exists($"{path}-wal"))
                Copy("-wal");
            Copy("");
            return TryRead(draft, SqliteOpenMode.ReadWrite, out _);

            void Copy(string part)
            {
                using var source = new FileStream(path + part, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
                using FileStream target = File.Create(draft + part);
                source.CopyTo(target);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
        finally
        {
            folder?.Delete(recursive: true);
        }
    }
}
