using Microsoft.Data.Sqlite;

namespace Corvane3.Data;

/// <summary>Opens databases that are only read.</summary>
public static class DatabaseFile
{
    /// <summary>A missing file is an error, never a new database. Nothing keeps the file open afterwards.</summary>
    public static SqliteConnection Open(string path)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = path,
            Mode = SqliteOpenMode.ReadOnly,
            Pooling = false,
        }.ToString());
        try
        {
            connection.Open();
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }
}
