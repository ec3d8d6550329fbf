using Corvane3.Duel.ArcanSharp;
using Microsoft.Data.Sqlite;

namespace Corvane3.Tests;

/// <summary>Writes small card databases for tests.</summary>
public static class TestCards
{
    private const string Tables = """
        CREATE TABLE datas(id,ot,alias,setcode,type,atk,def,level,race,attribute,category);
        CREATE TABLE texts(id,name,desc,str1,str2,str3,str4,str5,str6,str7,str8,str9,str10,str11,str12,str13,str14,str15,str16);
        """;

    public const CardType EffectMonster = CardType.Monster | CardType.Effect;

    /// <summary>Makes a database of the cards below a folder; the main English one when no path is given.</summary>
    public static void Write(TestFolder folder, IEnumerable<Card> cards, string path = "Data/locales/en-US/cards.cdb")
    {
        folder.Write(path, "");
        using var connection = new SqliteConnection($"Data Source={folder.Data.PathOf(path)};Pooling=False");
        connection.Open();
        using var transaction = connection.BeginTransaction();
        Run(connection, Tables);
        foreach (var card in cards)
        {
            Run(connection, "INSERT INTO datas VALUES(@0,@1,@2,@3,@4,@5,@6,@7,@8,@9,@10)", card.Id, card.Ot, card.Alias, card.Setcode, card.Type,
                card.Attack, card.HasType(CardType.Link) ? card.LinkMarker : card.Defense, card.Level | card.RScale << 16 | card.LScale << 24,
                (uint)card.Race, card.Attribute, card.Category);
            Run(connection, "INSERT INTO texts VALUES(@0,@1,@2,@3,@4,'','','','','','','','','','','','','','')",
                card.Id, card.Name, card.Desc, card.Str.ElementAtOrDefault(0) ?? "", card.Str.ElementAtOrDefault(1) ?? "");
        }
        transaction.Commit();
    }

    public static void Load(TestFolder folder, params Card[] cards)
    {
        Config.Initialize();
        Write(folder, cards);
        Assert.True(CardsManager.Initialize());
    }

    public static void Run(SqliteConnection connection, string sql, params object?[] values)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"@{i}", values[i] ?? DBNull.Value);
        command.ExecuteNonQuery();
    }
}
