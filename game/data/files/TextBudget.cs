using Microsoft.Data.Sqlite;

namespace Corvane3.Data;

/// <summary>
/// How much text may still be read from a database, by the size of its file. A forged one can give all cards the same text, and so fill the memory.
/// </summary>
public sealed class TextBudget
{
    /// <summary>How many characters a file may have for each of its bytes.</summary>
    private const int MaxTextRatio = 4;

    private long left;

    public TextBudget(SqliteConnection connection)
    {
        using var command = connection.CreateCommand();
        command.CommandText = "SELECT page_count * page_size FROM pragma_page_count, pragma_page_size;";
        left = MaxTextRatio * (long)command.ExecuteScalar()!;
    }

    /// <summary>Called with the texts of each card. Throws when there are too many.</summary>
    public void Take(params IEnumerable<string?> texts)
    {
        left -= texts.Sum(text => text?.Length ?? 0);
        if (left < 0) throw new SqliteException("it has more text than fits into the file", 1);
    }
}
