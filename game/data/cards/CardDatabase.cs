using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Microsoft.Data.Sqlite;

namespace Corvane3.Data;

/// <summary>Reads the cards of one database file.</summary>
public static class CardDatabase
{
    // Values are taken by position, so the order of the columns is part of the file's form.
    private const string Query = "SELECT datas.*, texts.* FROM datas,texts WHERE datas.id=texts.id;";

    /// <summary>
    /// Adds every card; one with a known code takes the known one's place. False when the reading broke off;
    /// the cards read until then stay.
    /// </summary>
    public static bool Read(string path, IDictionary<int, Card> cards, bool prerelease = false)
    {
        try
        {
            using var connection = DatabaseFile.Open(path);
            using var command = connection.CreateCommand();
            command.CommandText = Query;
            using var row = command.ExecuteReader();
            if (row.FieldCount < Card.Columns) throw new SqliteException("columns are missing", 1);
            while (row.Read()) ReadCard(path, row, cards, prerelease);
            return true;
        }
        catch (SqliteException failure)
        {
            Log.Warn($"{path} cannot be read: {failure.Message}");
            return false;
        }
    }

    private static void ReadCard(string path, SqliteDataReader row, IDictionary<int, Card> cards, bool prerelease)
    {
        try
        {
            var card = new Card(row) { isPre = prerelease };
            cards[card.Id] = card;
        }
        catch (InvalidOperationException failure)
        {
            Log.Warn($"{path}: a card was left out: {failure.Message}");
        }
    }
}
