using Corvane3.Duel.ArcanSharp;
using Corvane3.Server;

namespace Corvane3.Tests.Game;

/// <summary>What a room refuses. Card 1 has the other prints 2 and 3; 10 is forbidden, 11 limited; 20 is a token; 30 and 40 belong to one region.</summary>
public sealed class DeckValidatorTests : IDisposable
{
    private const int Monster = (int)CardType.Monster, Filler = 1000;
    private readonly TestFolder folder = new();

    public DeckValidatorTests()
    {
        TestCards.Load(folder,
        [
            Card(1), Card(2, alias: 1), Card(3, alias: 1), Card(10), Card(11), Card(20, type: Monster | (int)CardType.Token),
            Card(30, pool: 1), Card(40, pool: 2),
            .. Enumerable.Range(Filler, 61).Select(code => Card(code)),
        ]);
        folder.Write("Data/lflist.conf", "!Ours\n10 0\n11 1\n");
        BanlistManager.Initialize();
        Config.Set(GameOptions.ExtraDeckMax, "15");
    }

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(40, 15, 15, "", null, 0)]
    [InlineData(39, 0, 0, "", DeckFaultKind.MainCount, 0)]
    [InlineData(61, 0, 0, "", DeckFaultKind.MainCount, 0)]
    [InlineData(40, 16, 0, "", DeckFaultKind.ExtraCount, 0)]
    [InlineData(40, 0, 16, "", DeckFaultKind.SideCount, 0)]
    [InlineData(40, 0, 0, "1 2 3", null, 0)]
    [InlineData(40, 0, 0, "1 2 3 2", DeckFaultKind.TooManyCopies, 2)] // other pictures of one card
    [InlineData(40, 0, 0, "11", null, 0)]
    [InlineData(40, 0, 0, "11 11", DeckFaultKind.Banlist, 11)]
    [InlineData(40, 0, 0, "10", DeckFaultKind.Banlist, 10)]
    [InlineData(40, 0, 0, "20", DeckFaultKind.UnknownCard, 20)]
    [InlineData(40, 0, 0, "99", DeckFaultKind.UnknownCard, 99)]
    public void A_deck_is_judged(int main, int extra, int side, string more, DeckFaultKind? kind, int code) =>
        Assert.Equal(kind is { } fault ? new DeckFault(fault, code) : null, Judge(new RoomOptions { Banlist = 0 }, main, extra, side, more));

    [Theory]
    [InlineData("1 2", null)]
    [InlineData("1 2 10", DeckFaultKind.Banlist)]
    public void In_the_credit_format_a_deck_may_cost_only_so_much(string cards, DeckFaultKind? kind)
    {
        folder.Write("Data/lflist.conf", "!Costly\n$oil 100\n1 $oil 50\n10 $oil 1\n");
        BanlistManager.Initialize();
        Assert.Equal(kind, Judge(new RoomOptions { Banlist = 0 }, 40, 0, 0, cards)?.Kind);
    }

    [Theory]
    [InlineData(0, "30", null)]
    [InlineData(0, "40", DeckFaultKind.NotInKel)]
    [InlineData(1, "30", DeckFaultKind.NotInVes)]
    [InlineData(1, "40", null)]
    [InlineData(4, "30", DeckFaultKind.NotInVes)]
    [InlineData(5, "30 40", null)]
    public void A_room_may_allow_one_region_only(int pool, string cards, DeckFaultKind? kind) =>
        Assert.Equal(kind, Judge(new RoomOptions { CardPool = pool }, 40, 0, 0, cards)?.Kind);

    private DeckFault? Judge(RoomOptions options, int main, int extra, int side, string more)
    {
        var codes = more.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).ToList();
        var fillers = Enumerable.Range(Filler, main - codes.Count);
        var deck = new DuelDeck([.. codes, .. fillers], [.. Enumerable.Range(Filler, extra)], [.. Enumerable.Range(Filler, side)]);
        return new DeckValidator(folder.Data.GameData, options).FaultIn(deck);
    }

    private static Card Card(int code, int alias = 0, int type = Monster, int pool = 3) => new() { Id = code, Alias = alias, Type = type, Ot = pool };
}
