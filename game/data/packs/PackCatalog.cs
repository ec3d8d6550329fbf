using System.Globalization;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Microsoft.Data.Sqlite;

namespace Corvane3.Data;

/// <summary>The packs that cards were released in, newest first. A pack once seen stays for the run.</summary>
public sealed class PackCatalog
{
    private const string Query = "SELECT pack.* FROM pack;";
    private const int ShortNameLength = 10;

    private volatile IReadOnlyList<PackName> packs = [];

    public IReadOnlyList<PackName> Packs => packs;

    /// <summary>Reads all pack databases of a folder, and writes into each card the last pack that lists it.</summary>
    public void Load(string folder, IReadOnlyDictionary<int, Card> cards)
    {
        var known = packs.ToDictionary(pack => pack.fullName);
        foreach (var file in DataPath.FilesIn(folder).Where(file => DataPath.EndsWithAny(file, [".db"]))) Read(file, cards, known);
        packs = [.. known.Values.OrderByDescending(pack => (pack.year, pack.month, pack.day))];
    }

    private static void Read(string file, IReadOnlyDictionary<int, Card> cards, Dictionary<string, PackName> known)
    {
        try
        {
            using var connection = DatabaseFile.Open(file);
            using var command = connection.CreateCommand();
            command.CommandText = Query;
            using var row = command.ExecuteReader();
            while (row.Read())
            {
                if (!row.IsDBNull(0) && cards.TryGetValue(unchecked((int)row.GetInt64(0)), out var card)) ReadRow(row, card, known);
            }
        }
        catch (Exception failure) when (failure is SqliteException or ArgumentException)
        {
            Log.Warn($"{file} cannot be read: {failure.Message}");
        }
    }

    private static void ReadRow(SqliteDataReader row, Card card, Dictionary<string, PackName> known)
    {
        string Text(int column) => row.IsDBNull(column) ? "" : row.GetString(column);
        var fullName = Text(2);
        card.packFullName = fullName;
        card.packShortName = Text(1).Split('-') is [var shortName, _, ..] ? shortName
            : fullName.Length <= ShortNameLength ? fullName
            : fullName[..ShortNameLength] + "...";
        card.reality = Text(3);
        if (!ReadDate(Text(4), card)) return;

        card.packFullName = $"{card.year}-{card.month:D2}-{card.day:D2} {fullName}";
        known.TryAdd(card.packFullName, new PackName(card.packFullName, card.packShortName, card.year, card.month, card.day));
    }

    /// <summary>Takes "2024-03-07" and "3/7/2024". A text of neither form leaves the date as it was; false when a part is no number.</summary>
    private static bool ReadDate(string date, Card card)
    {
        string[] parts;
        if (date.Split('/') is [var firstMonth, var thenDay, var lastYear]) parts = [lastYear, firstMonth, thenDay];
        else if (date.Split('-') is { Length: 3 } inOrder) parts = inOrder;
        else return true;

        var numbers = parts.Select(part => int.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : -1).ToList();
        if (numbers.Contains(-1)) return false;
        (card.year, card.month, card.day) = (numbers[0], numbers[1], numbers[2]);
        return true;
    }
}
