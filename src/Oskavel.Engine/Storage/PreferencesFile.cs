using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Oskavel.Engine.Storage;

/// <summary>The SQLite file behind <see cref="Preferences"/>. A failed read or write throws a <see cref="SqliteException"/>.</summary>
internal sealed class PreferencesFile : IDisposable
{
    // SQLite's result codes for a file with another schema, one that is in use (three ways to say it), one that can only be read, a
    // corrupt one, one that can't be opened or lacks its log, and one that is no database.
    public const int Error = 1, Busy = 5, Locked = 6, ReadOnly = 8, Corrupt = 11, CantOpen = 14, Protocol = 15, NotADatabase = 26;

    /// <summary>Milliseconds that a call may wait for another program to let go of the file.</summary>
    private const int LongestWait = 1000;

    /// <summary>
    /// The changes are counted by triggers, which count those of older releases and other programs too. Only this class can seal
    /// what it has stored.
    /// </summary>
    private const string Schema = """
        BEGIN;
        CREATE TABLE IF NOT EXISTS preferences (name TEXT PRIMARY KEY, value);
        CREATE TABLE IF NOT EXISTS state (saves INTEGER, seal INTEGER);
        INSERT INTO state SELECT (SELECT count(*) FROM preferences), NULL WHERE NOT EXISTS (SELECT * FROM state);
        CREATE TRIGGER IF NOT EXISTS count_insert AFTER INSERT ON preferences BEGIN UPDATE state SET saves = saves + 1, seal = NULL; END;
        CREATE TRIGGER IF NOT EXISTS count_update AFTER UPDATE ON preferences BEGIN UPDATE state SET saves = saves + 1, seal = NULL; END;
        CREATE TRIGGER IF NOT EXISTS count_delete AFTER DELETE ON preferences BEGIN UPDATE state SET saves = saves + 1, seal = NULL; END;
        COMMIT;
        """;

    private readonly SqliteConnection _connection;
    private readonly SqliteCommand _read, _store, _delete, _deleteAll, _readSeal, _storeSeal, _commit, _rollBack;

    private PreferencesFile(SqliteConnection connection, PreferencesContent content)
    {
        _connection = connection;
        SavesAtOpening = content.Saves;
        _read = Prepare("SELECT value FROM preferences WHERE name = $name", "$name");
        _store = Prepare(
            "INSERT INTO preferences VALUES ($name, $value) ON CONFLICT (name) DO UPDATE SET value = excluded.value RETURNING value",
            "$name", "$value");
        _delete = Prepare("DELETE FROM preferences WHERE name = $name", "$name");
        _deleteAll = Prepare("DELETE FROM preferences");
        _readSeal = Prepare("SELECT seal FROM state");
        _storeSeal = Prepare("UPDATE state SET seal = $seal", "$seal");
        _commit = Prepare("COMMIT");
        _rollBack = Prepare("ROLLBACK");
        if (_readSeal.ExecuteScalar() is not long)
            StoreSeal(content.Seal);
    }

    /// <summary>How many changes the file had seen when it was opened.</summary>
    public long SavesAtOpening { get; }

    /// <summary>Opens the file for reading and writing; creates it and its folder where they are missing.</summary>
    /// <param name="mayWait">Whether to wait a moment for another program that is using the file.</param>
    public static PreferencesFile Open(string path, bool mayWait = true)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        // Looked up before, because SQLite deletes an empty one as it closes the file.
        FileInfo? lockedLog = new[] { new FileInfo($"{path}-wal"), new FileInfo($"{path}-shm") }
            .FirstOrDefault(static file => file is { Exists: true, IsReadOnly: true });
        try
        {
            return Open(SqliteExtensions.Connect(path, SqliteOpenMode.ReadWriteCreate), mayWait);
        }
        catch (SqliteException error) when (error.SqliteErrorCode == ReadOnly && CanBeWritten(path))
        {
            throw lockedLog != null
                ? new SqliteException($"{lockedLog} can only be read", ReadOnly)
                : new SqliteException("its header says that it can only be read", Corrupt);
        }
    }

    public static PreferencesFile InMemory() => Open(SqliteExtensions.Connect(":memory:", SqliteOpenMode.ReadWriteCreate), mayWait: true);

    public static bool IsDamage(SqliteException error) =>
        error.SqliteErrorCode is Error or Corrupt or NotADatabase;

    /// <summary>Another program is using the file; later it can be opened.</summary>
    public static bool IsInUse(SqliteException error) => error.SqliteErrorCode is Busy or Locked or Protocol;

    /// <summary>The file or its folder can't be written to, as far as SQLite can say.</summary>
    public static bool IsProtected(SqliteException error) => error.SqliteErrorCode is ReadOnly or CantOpen;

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
    /// <param name="mayWait">Whether to wait a moment for another program that is writing.</param>
    public void Store(Dictionary<string, object?> changes, bool deletesAllFirst, bool mayWait)
    {
        Begin(_connection, mayWait);
        try
        {
            Write(changes, deletesAllFirst);
            _commit.ExecuteNonQuery();
        }
        catch (SqliteException)
        {
            // A full disk may have ended the transaction already.
            if (raw.sqlite3_get_autocommit(_connection.Handle) == 0)
                _rollBack.ExecuteNonQuery();
            throw;
        }
    }

    public void Dispose() => _connection.Dispose();

    private void Write(Dictionary<string, object?> changes, bool deletesAllFirst)
    {
        long? seal = _readSeal.ExecuteScalar() as long?;
        if (deletesAllFirst)
        {
            _deleteAll.ExecuteNonQuery();
            seal = 0;
        }

        foreach ((string name, object? value) in changes)
        {
            seal ^= PreferencesContent.SealOf(name, Read(name));
            SqliteCommand command = value == null ? _delete : _store;
            command.Parameters[0].Value = name;
            if (value != null)
                command.Parameters[1].Value = value;
            // A text can come back in another form than it was stored in.
            seal ^= PreferencesContent.SealOf(name, command.ExecuteScalar());
        }

        if (seal is { } known)
            StoreSeal(known);
    }

    private void StoreSeal(long seal)
    {
        _storeSeal.Parameters[0].Value = seal;
        _storeSeal.ExecuteNonQuery();
    }

    private static bool CanBeWritten(string path)
    {
        try
        {
            File.OpenWrite(path).Dispose();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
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

    /// <summary>Begins to write. A command would wait for at least a second.</summary>
    private static void Begin(SqliteConnection connection, bool mayWait)
    {
        raw.sqlite3_busy_timeout(connection.Handle, mayWait ? LongestWait : 0);
        int result = raw.sqlite3_exec(connection.Handle, "BEGIN IMMEDIATE");
        raw.sqlite3_busy_timeout(connection.Handle, LongestWait);
        SqliteException.ThrowExceptionForRC(result, connection.Handle);
    }

    private static PreferencesFile Open(SqliteConnection connection, bool mayWait)
    {
        try
        {
            Begin(connection, mayWait);
            connection.Run("ROLLBACK");
            // With a write-ahead log, a change is in the file system before the call returns, which outlives a killed
            // process. Only a power cut can take the last changes back, never half of one; waiting for the disk each
            // time would cost frames.
            connection.Run("PRAGMA journal_mode = WAL");
            connection.Run("PRAGMA synchronous = NORMAL");
            PreferencesContent content = PreferencesContent.Read(connection);
            connection.Run(Schema);
            return new PreferencesFile(connection, content);
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }
}
