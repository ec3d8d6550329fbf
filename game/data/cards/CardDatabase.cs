using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Microsoft.Data.Sqlite;

namespace Corvane3.Data;

/// <summary>Reads the cards of one database file.</summary>
public static class CardDatabase
{
    /// <summary>The rules write a code and the number of one of its texts into 31 bits.</summary>
    private const int MaxCode = (1 << 27) - 1;

    private const int NumberColumns = 11, SetColumn = 3, CategoryColumn = 10;

    // Values are taken by position, so the order of the columns is part of the file's form.
    private const string Query = "SELECT datas.*, texts.* FROM datas,texts WHERE datas.id=texts.id;";

    private const string Halves = """
        SELECT id, 'datas', 'texts' FROM datas WHERE id NOT IN (SELECT id FROM texts)
        UNION ALL SELECT id, 'texts', 'datas' FROM texts WHERE id NOT IN (SELECT id FROM datas);
        """;

    /// <summary>
    /// Adds every card; one with a known code takes the known one's place. False when the reading broke off;
    /// the cards read until then stay.
    /// </summary>
    /// <param name="report">Is told of every mistake, also of those that loading can do with; without it, the log is.</param>
    /// <param name="budget">Shared by the databases of a pack.</param>
    /// <param name="translates">Of a known card, only the texts change.</param>
    public static bool Read(string path, IDictionary<int, Card> cards, bool prerelease = false, Action<string>? report = null, CardBudget? budget = null,
        bool translates = false)
    {
        budget ??= new CardBudget();
        try
        {
            using var connection = DatabaseFile.Open(path, budget);
            using var command = connection.CreateCommand();
            command.CommandText = Query;
            using var row = command.ExecuteReader();
            if (row.FieldCount < Card.Columns) throw new SqliteException("columns are missing", 1);
            while (row.Read())
            {
                if (report is not null)
                {
                    CheckNumbers(row, report);
                    CheckTexts(row, report);
                }
                var card = ReadCard(path, row, prerelease, report);
                budget.Take(card?.Name, card?.Desc, card?.Str);
                if (card is null) continue;
                if (translates && cards.TryGetValue(card.Id, out var known)) (known.Name, known.Desc, known.Str) = (card.Name, card.Desc, card.Str);
                else cards[card.Id] = card;
            }
            if (report is not null) CheckHalves(connection, report);
            return true;
        }
        catch (SqliteException failure)
        {
            if (report is null) Log.Warn($"{path} cannot be read: {failure.Message}");
            else report(Loc.Text("The database can't be read: [?]", failure.Message));
            return false;
        }
    }

    private static void CheckNumbers(SqliteDataReader row, Action<string> report)
    {
        for (var column = 0; column < NumberColumns; column++)
        {
            var value = row.GetValue(column);
            if (value is not long number) report(Loc.Text("Card {0}: {1} must be a number.", row.GetValue(0), row.GetName(column)));
            else if (column == 0 && number > MaxCode) report(Loc.Text("Card {0}: codes end at {1}.", number, MaxCode));
            else if (column == 0 && number is > 0 and <= Deck.LastNonCode)
                report(Loc.Text("Card {0}: codes begin at {1}, and decks forget smaller ones.", number, Deck.LastNonCode + 1));
            else if (column is not (SetColumn or CategoryColumn) && number is > uint.MaxValue or < int.MinValue)
                report(Loc.Text("Card {0}: {1} is too large a number for {2}.", row.GetValue(0), number, row.GetName(column)));
        }
    }

    private static void CheckTexts(SqliteDataReader row, Action<string> report)
    {
        for (var column = NumberColumns; column < Card.Columns; column++)
        {
            if (row.GetValue(column) is string { Length: > DatabaseFile.MaxTextLength })
                report(Loc.Text("Card {0}: {1} is cut after {2} characters.", row.GetValue(0), row.GetName(column), DatabaseFile.MaxTextLength));
        }
    }

    private static void CheckHalves(SqliteConnection connection, Action<string> report)
    {
        using var command = connection.CreateCommand();
        command.CommandText = Halves;
        using var row = command.ExecuteReader();
        while (row.Read()) report(Loc.Text("Card {0} has a row in {1}, but none in {2}.", row.GetValue(0), row.GetString(1), row.GetString(2)));
    }

    /// <summary>Null for one that cannot be used.</summary>
    private static Card? ReadCard(string path, SqliteDataReader row, bool prerelease, Action<string>? report)
    {
        try
        {
            var card = new Card(row) { isPre = prerelease };
            return card.Id != 0 ? card : throw new InvalidOperationException("It has no code.");
        }
        catch (InvalidOperationException failure)
        {
            if (report is null) Log.Warn($"{path}: a card was left out: {failure.Message}");
            else report(Loc.Text("Card [?] was left out, since values are missing.", row.GetValue(0)));
            return null;
        }
    }
}
