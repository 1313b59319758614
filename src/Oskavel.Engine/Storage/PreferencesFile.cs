using Microsoft.Data.Sqlite;

namespace Oskavel.Engine.Storage;

/// <summary>Opens the file behind <see cref="Preferences"/>, and moves a damaged one out of the way.</summary>
internal static class PreferencesFile
{
    // SQLite's result codes for a file with another schema, a corrupt file, and a file that is not a database.
    private const int Error = 1, Corrupt = 11, NotADatabase = 26;

    public static SqliteConnection Open(string path)
    {
        SqliteConnection connection = Connect(path, SqliteOpenMode.ReadWriteCreate);
        try
        {
            // With a write-ahead log, a change is in the file system before the call returns, which outlives a killed
            // process. Only a power cut can take the last changes back, never half of one; waiting for the disk each
            // time would cost frames.
            Run(connection, "PRAGMA busy_timeout = 1000");
            Run(connection, "PRAGMA journal_mode = WAL");
            Run(connection, "PRAGMA synchronous = NORMAL");
            if (Run(connection, "PRAGMA integrity_check(1)") is string found and not "ok")
                throw new SqliteException(found, Corrupt);
            Run(connection, "CREATE TABLE IF NOT EXISTS preferences (name TEXT PRIMARY KEY, value)");
            Run(connection, "SELECT name, value FROM preferences LIMIT 1");
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    /// <summary>Opens a file for reading where nothing may be written, not even SQLite's lock files.</summary>
    public static SqliteConnection OpenUnchangeable(string path) =>
        Connect($"{new Uri(Path.GetFullPath(path)).AbsoluteUri}?immutable=1", SqliteOpenMode.ReadOnly);

    public static bool IsDamage(SqliteException error) =>
        error.SqliteErrorCode is Error or Corrupt or NotADatabase;

    /// <summary>Renames the file, with its log, to a name that is still free, and returns that name.</summary>
    public static string SetAside(string path)
    {
        string aside = $"{path}.damaged";
        for (int i = 2; File.Exists(aside) || File.Exists($"{aside}-wal"); i++)
            aside = $"{path}.damaged-{i}";

        // The log goes first: left behind, it would be replayed into the fresh file.
        if (File.Exists($"{path}-wal"))
            File.Move($"{path}-wal", $"{aside}-wal");
        File.Delete($"{path}-shm");
        File.Move(path, aside);
        return aside;
    }

    private static SqliteConnection Connect(string source, SqliteOpenMode mode)
    {
        // A pooled connection would hold the file after it is closed.
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = source,
            Mode = mode,
            Pooling = false,
            DefaultTimeout = 1,
        }.ToString());
        connection.Open();
        return connection;
    }

    private static object? Run(SqliteConnection connection, string sql)
    {
        using SqliteCommand command = connection.CreateCommand();
        command.CommandText = sql;
        return command.ExecuteScalar();
    }
}
