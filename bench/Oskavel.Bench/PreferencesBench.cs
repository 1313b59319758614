/*
 * Compares one changed integer in Preferences with the same update by a bare SQLite connection.
 * Open creates a database for each in a temporary folder, and Close releases both before it
 * deletes that folder. The two benchmarks share _value, which goes up with each call, so a write
 * never repeats the value before it.
 */
using BenchmarkDotNet.Attributes;
using Microsoft.Data.Sqlite;
using Oskavel.Engine.Storage;

namespace Oskavel.Bench;

/// <summary>One changed preference, beside the same write by nothing but a prepared SQLite statement. At most twice its time.</summary>
public class PreferencesBench
{
    private readonly string _folder = Directory.CreateTempSubdirectory("oskavel-bench-").FullName;
    private Preferences _preferences = null!;
    private SqliteConnection _connection = null!;
    private SqliteCommand _write = null!;
    private int _value;

    [GlobalSetup]
    public void Open()
    {
        _preferences = Preferences.Open(Path.Combine(_folder, "preferences.db"));
        _preferences.SetInt("coins", 0);

        // Without pooling, Dispose really closes the file, which would otherwise stay open in the
        // pool while Close deletes the folder.
        _connection = new SqliteConnection($"Data Source={Path.Combine(_folder, "bare.db")};Pooling=False");
        _connection.Open();
        // With a write-ahead log and NORMAL, a commit is appended to the log without waiting for
        // the disk each time.
        Run("PRAGMA journal_mode = WAL");
        Run("PRAGMA synchronous = NORMAL");
        Run("CREATE TABLE bare (name TEXT PRIMARY KEY, value)");
        Run("INSERT INTO bare VALUES ('coins', 0)");
        _write = _connection.CreateCommand();
        _write.CommandText = "UPDATE bare SET value = $value WHERE name = 'coins'";
        _write.Parameters.AddWithValue("$value", 0L);
        // Prepared once, so that the benchmark only sets the parameter and runs the statement.
        _write.Prepare();
    }

    [GlobalCleanup]
    public void Close()
    {
        _preferences.Dispose();
        _connection.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Benchmark(Baseline = true)]
    public void BareWrite()
    {
        _write.Parameters[0].Value = (long)++_value;
        _write.ExecuteNonQuery();
    }

    [Benchmark]
    public void PreferencesWrite() => _preferences.SetInt("coins", ++_value);

    private void Run(string sql)
    {
        using SqliteCommand command = _connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }
}
