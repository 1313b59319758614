using Microsoft.Data.Sqlite;
using Oskavel.Engine.App;

namespace Oskavel.Engine.Storage;

/// <summary>
/// The player's persistent values by name: whole numbers, floats and texts, in one SQLite file. A change survives a killed
/// process from the moment the call returns. What is changed while the preferences are held, as in every frame of the game, is
/// stored together when they are released: all of it or, when the process is killed before, nothing. So values that belong
/// together always match. A second copy of the program on the same file sees and keeps what the first has stored. A name that
/// holds another type than the one asked for returns the given default.
/// </summary>
public sealed class Preferences : IDisposable
{
    private readonly SqliteConnection _connection;
    private readonly SqliteCommand _read, _store, _delete, _deleteAll, _begin, _commit, _rollBack;

    /// <summary>
    /// Seconds to wait after a failed write. A file that another program has locked blocks each attempt, and the game with it.
    /// </summary>
    private const double RetryDelay = 10;

    /// <summary>Changes that are held or failed to be written, by name; null for a deleted value.</summary>
    private readonly Dictionary<string, object?> _unsaved = [];
    private int _holds;
    private bool _isChanged;
    private bool _isEmptied;
    private bool _isReported;
    private double _retryTime;
    private bool _isForThisRun;

    private Preferences(SqliteConnection connection)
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
    }

    /// <summary>
    /// Opens or makes the file. A damaged one is set aside under another name and a fresh one begun; where nothing can
    /// be written, the old values are read and changes last until the program ends.
    /// </summary>
    public static Preferences Open(string path)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            try
            {
                return new Preferences(PreferencesFile.Open(path));
            }
            catch (SqliteException error) when (PreferencesFile.IsDamage(error))
            {
                string aside = PreferencesFile.SetAside(path);
                Log.Error($"The preferences file was damaged ({error.Message}). It is kept as {aside}, and the game starts fresh.");
                return new Preferences(PreferencesFile.Open(path));
            }
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"Preferences can't be stored in {path}; changes last until the program ends. {error.Message}");
            return OpenUnchangeable(path) ?? new Preferences(PreferencesFile.Open(":memory:")) { _isForThisRun = true };
        }
    }

    /// <summary>Values that last as long as the object does.</summary>
    public static Preferences InMemory() => new(PreferencesFile.Open(":memory:"));

    /// <summary>False while changes would be lost with the program, as on a full disk.</summary>
    public bool IsLasting => !_isReported && !_isForThisRun;

    public int GetInt(string name, int defaultValue = 0) => Read(name) is long value ? (int)value : defaultValue;

    public float GetFloat(string name, float defaultValue = 0) => Read(name) switch
    {
        double value => (float)value,
        DBNull => float.NaN,
        _ => defaultValue,
    };

    public string GetText(string name, string defaultValue = "") => Read(name) as string ?? defaultValue;

    public void SetInt(string name, int value) => Change(name, (long)value);

    // SQLite can't store NaN, so it is stored as NULL.
    public void SetFloat(string name, float value) => Change(name, float.IsNaN(value) ? DBNull.Value : (double)value);

    public void SetText(string name, string value) => Change(name, value);

    /// <summary>Whether the name holds a value of any type.</summary>
    public bool Has(string name) => Read(name) != null;

    public void Delete(string name) => Change(name, null);

    public void DeleteAll()
    {
        _unsaved.Clear();
        _isEmptied = _isChanged = true;
        StoreUnlessHeld();
    }

    /// <summary>Keeps all changes in memory until as many calls of <see cref="Release"/>, which store them together.</summary>
    public void Hold() => _holds++;

    public void Release()
    {
        _holds--;
        StoreUnlessHeld();
    }

    /// <summary>Retries failed writes now: the player may be about to leave.</summary>
    internal void RetryNow()
    {
        _retryTime = 0;
        StoreUnlessHeld();
    }

    public void Dispose()
    {
        try
        {
            SaveUnsaved();
        }
        catch (SqliteException error)
        {
            Log.Error($"The last changes of the preferences could not be stored and are lost: {error.Message}");
        }

        _connection.Dispose();
    }

    private object? Read(string name)
    {
        if (_unsaved.TryGetValue(name, out object? unsaved))
            return unsaved;
        if (_isEmptied)
            return null;

        try
        {
            _read.Parameters[0].Value = name;
            return _read.ExecuteScalar();
        }
        catch (SqliteException error)
        {
            Log.Error($"The preference {name} can't be read: {error.Message}");
            return null;
        }
    }

    private void Change(string name, object? value)
    {
        _unsaved[name] = value;
        _isChanged = true;
        StoreUnlessHeld();
    }

    private void StoreUnlessHeld()
    {
        if (_holds > 0 || !_isChanged || (_retryTime > 0 && Runtime.Current.Clock.ExactRealTime < _retryTime))
            return;

        try
        {
            SaveUnsaved();
            _isChanged = false;
            _retryTime = 0;
        }
        catch (SqliteException error)
        {
            if (!_isReported)
                Log.Error($"Preferences can't be stored; changes are kept in memory and tried again. {error.Message}");
            _isReported = true;
            _retryTime = Runtime.Current.Clock.ExactRealTime + RetryDelay;
        }
    }

    private void SaveUnsaved()
    {
        int changes = _unsaved.Count + (_isEmptied ? 1 : 0);
        if (changes == 0)
            return;

        // A single change is a transaction by itself.
        if (changes == 1)
            StoreAll();
        else
            StoreTogether();
        _unsaved.Clear();
        _isEmptied = false;
        _isReported = false;
    }

    private void StoreTogether()
    {
        _begin.ExecuteNonQuery();
        try
        {
            StoreAll();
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

    private void StoreAll()
    {
        if (_isEmptied)
            _deleteAll.ExecuteNonQuery();
        foreach ((string name, object? value) in _unsaved)
            Store(name, value);
    }

    private void Store(string name, object? value)
    {
        SqliteCommand command = value == null ? _delete : _store;
        command.Parameters[0].Value = name;
        if (value != null)
            command.Parameters[1].Value = value;
        command.ExecuteNonQuery();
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

    private static Preferences? OpenUnchangeable(string path)
    {
        SqliteConnection? connection = null;
        try
        {
            connection = PreferencesFile.OpenUnchangeable(path);
            return new Preferences(connection);
        }
        catch (SqliteException)
        {
            connection?.Dispose();
            return null;
        }
    }
}
