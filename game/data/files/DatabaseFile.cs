using System.Data.Common;
using Corvane3.Rules.Messages;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Corvane3.Data;

/// <summary>Opens databases that are only read.</summary>
public static class DatabaseFile
{
    private const int MaxValueLength = 1 << 20;

    /// <summary>No card says more. To look for names or effects in a text can take the square of its length, and a pack can have one without end.</summary>
    public const int MaxTextLength = 3_000;

    private const int EnableViews = 1015; // SQLITE_DBCONFIG_ENABLE_VIEW

    /// <summary>
    /// Steps of the database's virtual machine, for all queries of a connection. A card takes about 40. All databases are read at every start, so a forged one
    /// must not take long either, nor a thousand small ones: a card without any text has more bytes than half its steps.
    /// </summary>
    private const int MaxSteps = 5_000_000, MaxStepsPerByte = 2, StepsBetweenChecks = 10_000;

    /// <summary>
    /// In characters, for the definition of a table, index or view. Those of cards have a few hundred; comments, or a view that names all kinds of cards, make
    /// it up to three thousand. One of a megabyte can have so many keys that it takes a minute and gigabytes to understand.
    /// </summary>
    private const int MaxDefinitionLength = 4_000;

    /// <summary>For the first query, which reads all definitions: seven for each.</summary>
    private const int MaxDefinitionSteps = 300;

    private const string Definitions = "SELECT count(*) FROM sqlite_master;";
    private const string ComputedColumns = "SELECT count(*) FROM sqlite_master, pragma_table_xinfo(sqlite_master.name) WHERE hidden = 2;";

    /// <summary>A missing file is an error, never a new database. Nothing keeps the file open afterwards.</summary>
    /// <param name="budget">For a database of cards: what is read of it.</param>
    /// <exception cref="SqliteException">It cannot be opened, or is refused.</exception>
    public static SqliteConnection Open(string path, CardBudget? budget = null)
    {
        var length = CheckedLengthOf(path);
        budget?.Add(length);
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = path,
            Mode = SqliteOpenMode.ReadOnly,
            Pooling = false,
        }.ToString());
        try
        {
            connection.Open();
            Limit(connection.Handle!);
            try { Count(connection, Definitions); }
            catch (SqliteException failure) when (failure.SqliteErrorCode == raw.SQLITE_INTERRUPT)
            {
                throw new SqliteException("it has too many tables and indexes", raw.SQLITE_INTERRUPT);
            }
            LimitSteps(connection.Handle!, Math.Min(MaxSteps, MaxStepsPerByte * length));
            // One call of a function in such a column can take minutes. That is a single step, so the limit does not end it.
            if (Count(connection, ComputedColumns) > 0) throw new SqliteException("a column is computed as it is read", 1);
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    /// <summary>A text of a card; "" for none.</summary>
    public static string TextAt(DbDataReader row, int column)
    {
        var text = row.IsDBNull(column) ? "" : row.GetString(column);
        return text.Length <= MaxTextLength ? text : MessageWriter.Fit(text, MaxTextLength).ToString();
    }

    private static long CheckedLengthOf(string path)
    {
        var length = 0L;
        try { length = DataFile.LengthOf(path); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) // also a link that leads nowhere
        {
            throw new SqliteException(failure.Message, raw.SQLITE_CANTOPEN);
        }
        if (length == 0) throw new SqliteException("it is empty", raw.SQLITE_NOTADB); // or a pipe, which would keep whoever opens it waiting
        if (new FileInfo(path + "-wal") is { Exists: true } newest) length += newest.Length; // what an editor has written that still has the database open
        if (length > ArchiveFile.MaxDatabaseLength) throw new SqliteException($"it has {length} bytes", raw.SQLITE_TOOBIG);
        return length;
    }

    private static long Count(SqliteConnection connection, string query)
    {
        using var command = connection.CreateCommand();
        command.CommandText = query;
        return (long)command.ExecuteScalar()!;
    }

    /// <summary>Databases come with packs of strangers. A query that goes beyond a limit fails with a <see cref="SqliteException"/>.</summary>
    private static void Limit(sqlite3 database)
    {
        raw.sqlite3_db_config(database, EnableViews, 0, out _); // a view is a program, and can run for ever
        raw.sqlite3_limit(database, raw.SQLITE_LIMIT_LENGTH, MaxValueLength);
        raw.sqlite3_limit(database, raw.SQLITE_LIMIT_SQL_LENGTH, MaxDefinitionLength);
        raw.sqlite3_progress_handler(database, MaxDefinitionSteps, _ => 1, null);
    }

    private static void LimitSteps(sqlite3 database, long maxSteps)
    {
        var steps = 0L;
        raw.sqlite3_progress_handler(database, StepsBetweenChecks, _ => (steps += StepsBetweenChecks) > maxSteps ? 1 : 0, null);
    }
}
