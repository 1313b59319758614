using Microsoft.Data.Sqlite;

namespace Oskavel.Engine.Storage;

internal static class SqliteExtensions
{
    /// <summary>Opens a file. A pooled connection would hold it after it is closed.</summary>
    public static SqliteConnection Connect(string source, SqliteOpenMode mode)
    {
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

    /// <summary>Returns the first value of the first row; null without a row.</summary>
    public static object? Run(this SqliteConnection connection, string sql)
    {
        using SqliteCommand command = connection.CreateCommand();
        command.CommandText = sql;
        return command.ExecuteScalar();
    }
}
