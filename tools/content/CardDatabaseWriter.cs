using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Tools.Content;

/// <summary>Makes a card database in one language.</summary>
internal static class CardDatabaseWriter
{
    // Readers take some columns by place and others by bare name, so the order is fixed and only "id" is in both tables.
    private const string Tables = """
        CREATE TABLE datas(id INTEGER PRIMARY KEY, ot INTEGER, alias INTEGER, setcode INTEGER, type INTEGER,
            atk INTEGER, def INTEGER, level INTEGER, race INTEGER, attribute INTEGER, category INTEGER);
        CREATE TABLE texts(id INTEGER PRIMARY KEY, name TEXT, desc TEXT, str1 TEXT, str2 TEXT, str3 TEXT, str4 TEXT, str5 TEXT, str6 TEXT,
            str7 TEXT, str8 TEXT, str9 TEXT, str10 TEXT, str11 TEXT, str12 TEXT, str13 TEXT, str14 TEXT, str15 TEXT, str16 TEXT);
        """;

    public static void Write(string path, IEnumerable<CardEntry> entries, string language)
    {
        using var database = new DatabaseWriter(path, Tables);
        foreach (var entry in entries.OrderBy(entry => entry.Card.Id))
        {
            var card = entry.Card;
            database.Insert("datas", card.Id, card.Ot, card.Alias, card.Setcode, card.Type, card.Attack,
                card.HasType(CardType.Link) ? card.LinkMarker : card.Defense,
                (long)card.LScale << 24 | (long)card.RScale << 16 | (uint)card.Level, card.Race, card.Attribute, card.Category);

            var hints = entry.Hints.Select(hint => hint.In(language)).Concat(Enumerable.Repeat("", Card.EffectTexts)).Take(Card.EffectTexts);
            database.Insert("texts", [card.Id, entry.Name.In(language), CardTexts.Layout(entry, language), .. hints]);
        }
    }
}
