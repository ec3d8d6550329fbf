using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Microsoft.Data.Sqlite;

namespace Corvane3.Tests.Game;

/// <summary>Packs, and the ids that the digital edition has for cards.</summary>
public sealed class PackTests : IDisposable
{
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Packs_are_read_in_both_spellings_and_come_newest_first()
    {
        Directory.CreateDirectory(folder.PathOf("Data/pack"));
        using (var connection = new SqliteConnection($"Data Source={folder.PathOf("Data/pack/a.db")};Pooling=False"))
        {
            connection.Open();
            TestCards.Run(connection, """
                CREATE TABLE pack(id, number, name, rarity, date);
                INSERT INTO pack VALUES
                    (100,'OLD-001','Old','Rare','2024-03-07'), (200,'OLD-002','Old','Rare','3/7/2024'), (300,'none','Eleven chars','','2025-1-2'),
                    (400,'BAD-001','Bad','','2024-x-1'), (999,'X-1','Nobody','','2024-1-1'), (NULL,'X-1','Nothing','','2024-1-1');
                """);
        }
        folder.Write("Data/pack/broken.db", "no database");
        TestCards.Load(folder, new Card { Id = 100 }, new Card { Id = 200 }, new Card { Id = 300 }, new Card { Id = 400 });
        Assert.True(CardsManager.Initialize());

        Assert.Equal(["2025-01-02 Eleven chars", "2024-03-07 Old"], PacksManager.packs.Select(pack => pack.fullName));
        Assert.Equal("Eleven cha...", CardsManager.GetCardRaw(300)!.packShortName);
        Assert.Equal((2024, "OLD", "Rare"),
            (CardsManager.GetCardRaw(200)!.year, CardsManager.GetCardRaw(200)!.packShortName, CardsManager.GetCardRaw(200)!.reality));
        Assert.Equal([100, 200], CardsManager.Search("", null, null, "2024-03-07 Old").Select(card => card.Id));
    }

    [Fact]
    public void The_edition_knows_cards_by_other_ids()
    {
        TestCards.Load(folder, new Card { Id = 700, Name = "Lamp" }, new Card { Id = 701, Alias = 700 });
        folder.Write("Data/cards.json", """{"4007": {"cid": 4007, "id": 700, "more": 1}}""");
        Assert.Equal((4007, 4007, 800, 700, 5), (Cid2Zdk.GetCID(700), Cid2Zdk.GetCID(701), Cid2Zdk.GetCID(800), Cid2Zdk.GetZDK(4007), Cid2Zdk.GetZDK(5)));
        Assert.Equal("Beat Lamp!", Cid2Zdk.ReplaceWithCardName("Beat <card mrk='4007' get='name'/>!"));

        folder.Write("Data/cards_Alt.json", """{"5000": {"cid": 5000, "id": 900}}""");
        File.SetLastWriteTimeUtc(folder.PathOf("Data/cards_Alt.json"), DateTime.UtcNow.AddMinutes(1));
        using var restarted = new DataFolder(folder.Data.Root).Enter();
        Assert.Equal((900, 700), (Cid2Zdk.GetZDK(5000), Cid2Zdk.GetZDK(4007)));
    }
}
