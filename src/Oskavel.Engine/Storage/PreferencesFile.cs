using Microsoft.Data.Sqlite;

namespace Oskavel.Engine.Storage;

/// <summary>The SQLite file behind <see cref="Preferences"/>. A failed read or write throws a <see cref="SqliteException"/>.</summary>
internal sealed class PreferencesFile : IDisposable
{
    // SQLite's result codes for a file with another schema, a corrupt file, and a file that is not a database.
    private const int Error = 1, Corrupt = 11, NotADatabase = 26;

    private readonly SqliteConnection _connection;
    private readonly SqliteCommand _read, _store, _delete, _deleteAll, _begin, _commit, _rollBack;

    private PreferencesFile(SqliteConnection connection)
    {
        _connection = connection;
        _read = Prepare("SELECT value FROM preferences WHERE name = $name", "$name");
        _store = Prepare(
            "INSERT INTO preferences VALUES ($name, $value) ON CONFLICT (name) DO UPDATE SET value = excluded.value",
            "$name", "$value");
        _delete = Prepare("DELETE FROM preferences WHERE name = $name", "$name");
        _deleteAll = Prepare("DELETE FROM preferences");
        _begin = Prepare("BEGIN IMMEDIATE");
        _commit = Prepare("COMMIT");
        _rollBack = Prepare("ROLLBACK");
        CountAtOpening = (long)Run(connection, "SELECT count(*) FROM preferences")!;
    }

    /// <summary>How many values the file held when it was opened.</summary>
    public long CountAtOpening { get; }

    /// <summary>Opens the file for reading and writing; creates it and its folder where they are missing.</summary>
    public static PreferencesFile Open(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        return Open(Connect(path, SqliteOpenMode.ReadWriteCreate));
    }

    public static PreferencesFile InMemory() => Open(Connect(":memory:", SqliteOpenMode.ReadWriteCreate));

    /// <summary>Copies the values out of a file that can't be opened for writing.</summary>
    /// <returns>False when the file may hold other or newer values than those that were copied.</returns>
    public static bool TryCopyValues(string path, Dictionary<string, object?> values)
    {
        if (!File.Exists(path))
            return true;

        // The exclusive locking mode reads the write-ahead log without the index file, for which a full disk has no room.
        if (TryCopy(path, SqliteOpenMode.ReadWrite))
            return true;

        // An immutable file can be read in a read-only folder too, but its write-ahead log is ignored.
        return TryCopy($"{new Uri(Path.GetFullPath(path)).AbsoluteUri}?immutable=1", SqliteOpenMode.ReadOnly)
            && new FileInfo($"{path}-wal") is not { Exists: true, Length: > 0 };

        bool TryCopy(string source, SqliteOpenMode mode)
        {
            try
            {
                using SqliteConnection connection = Connect(source, mode);
                Run(connection, "PRAGMA locking_mode = EXCLUSIVE");
                if (Run(connection, "SELECT name FROM sqlite_schema WHERE name = 'preferences'") == null)
                    return true;

                using var command = new SqliteCommand("SELECT name, value FROM preferences", connection);
                using SqliteDataReader rows = command.ExecuteReader();
                while (rows.Read())
                    values[rows.GetString(0)] = rows.GetValue(1);
                return true;
            }
            catch (SqliteException)
            {
                return false;
            }
        }
    }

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

    /// <summary>Returns null for a name without a value.</summary>
    public object? Read(string name)
    {
        _read.Parameters[0].Value = name;
        return _read.ExecuteScalar();
    }

    /// <summary>Stores all changes or, when it throws, none of them. A null value deletes its name.</summary>
    /// <param name="deletesAllFirst">Empties the file before the changes are stored.</param>
    public void Store(Dictionary<string, object?> changes, bool deletesAllFirst)
    {
        // A single change is a transaction by itself.
        if (changes.Count + (deletesAllFirst ? 1 : 0) <= 1)
        {
            Write(changes, deletesAllFirst);
            return;
        }

        _begin.ExecuteNonQuery();
        try
        {
            Write(changes, deletesAllFirst);
            _commit.ExecuteNonQuery();
        }
        catch (SqliteException)
        {
            // A full disk may have ended the transaction already.
            if (SQLitePCL.raw.sqlite3_get_autocommit(_connection.Handle) == 0)
                _rollBack.ExecuteNonQuery();
            throw;
        }
    }

    public void Dispose() => _connection.Dispose();

    private void Write(Dictionary<string, object?> changes, bool deletesAllFirst)
    {
        if (deletesAllFirst)
            _deleteAll.ExecuteNonQuery();
        foreach ((string name, object? value) in changes)
        {
            SqliteCommand command = value == null ? _delete : _store;
            command.Parameters[0].Value = name;
            if (value != null)
                command.Parameters[1].Value = value;
            command.ExecuteNonQuery();
        }
    }

    private SqliteCommand Prepare(string sql, params ReadOnlySpan<string> parameters)
    {
        SqliteCommand command = _connection.CreateCommand();
        command.CommandText = sql;
        foreach (string parameter in parameters)
            command.Parameters.Add(new SqliteParameter { ParameterName = parameter });
        command.Prepare();
        return command;
    }

    private static PreferencesFile Open(SqliteConnection connection)
    {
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
            return new PreferencesFile(connection);
        }
        catch
        {
            connection.Dispose();
            throw;
        }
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
