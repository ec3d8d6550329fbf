using Microsoft.Data.Sqlite;

namespace Corvane3.Tools.Content;

/// <summary>Makes one database file. The same rows always give the same bytes.</summary>
internal sealed class DatabaseWriter : IDisposable
{
    private readonly SqliteConnection connection;
    private readonly SqliteTransaction transaction;

    public DatabaseWriter(string path, string tables)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.Delete(path);
        connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        connection.Open();
        transaction = connection.BeginTransaction();
        Run(tables);
    }

    public void Insert(string table, params object[] values) =>
        Run($"INSERT INTO {table} VALUES({string.Join(',', values.Select((_, i) => $"@{i}"))})", values);

    public void Dispose()
    {
        transaction.Commit();
        connection.Dispose();
    }

    private void Run(string sql, params object[] values)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"@{i}", values[i]);
        command.ExecuteNonQuery();
    }
}
