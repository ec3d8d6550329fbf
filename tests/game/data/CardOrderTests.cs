using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Kestrel.Services;

namespace Corvane3.Tests.Game;

public sealed class CardOrderTests : IDisposable
{
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(SortOrder.ByType, "800 400 500 600 700")]
    [InlineData((SortOrder)99, "800 400 500 600 700")]
    [InlineData(SortOrder.ByTypeReverse, "800 500 600 400 700")]
    [InlineData(SortOrder.ByLevelUp, "800 400 600 500 700")]
    [InlineData(SortOrder.ByAttackDown, "800 600 400 500 700")]
    [InlineData(SortOrder.ByRarityDown, "800 700 400 500 600")]
    [InlineData(SortOrder.ByCreditUp, "400 600 700 800 500")]
    public void Cards_are_ordered(SortOrder order, string codes)
    {
        const int monster = (int)CardType.Monster;
        TestCards.Load(folder,
            new Card { Id = 400, Type = monster | 0x20, Level = 4, Attack = 100 },
            new Card { Id = 500, Type = monster | 0x60, Level = 8, Attack = -2 },
            new Card { Id = 600, Type = monster | 0x60, Level = 6, Attack = 2000 },
            new Card { Id = 700, Type = (int)CardType.Spell },
            new Card { Id = 800, Type = (int)CardType.Trap, Name = "Wanted" });
        folder.Write("Data/lflist_vexillum.conf", "!c\n$k 100\n500 $k 9\n800 $k 3");
        BanlistManager.Initialize();
        CardRarity.SetRarity(700, CardRarity.Rarity.Royal);
        CardsManager.Search("Wanted", null, null, "");

        var cards = CardsManager.GetAllCards();
        Assert.Equal(codes, string.Join(' ', CardsManager.Sorted(cards, order).Select(card => card.Id)));
        cards.Sort(CardsManager.GetSort(order));
        Assert.Equal(codes, string.Join(' ', cards.Select(card => card.Id)));
    }

    [Theory]
    [InlineData("LAMP", "lamp,lampoon,a lamp,x")]
    [InlineData("lamp\u3000 brass", "lamp brass,old lamp brass,brass lamp,lamp,x")]
    [InlineData("lamp @set", "lamp,lampoon,a lamp,x")]
    [InlineData("@set", "x,lampoon,lamp,a lamp")]   // no word to go by: the given order
    public void Names_that_fit_best_come_first(string query, string names)
    {
        var cards = names.Split(',').Order().Select(name => new Card { Name = name }).ToList();
        CardSearchRank.Sort(cards, query, (first, second) => string.CompareOrdinal(second.Name, first.Name));
        Assert.Equal(names, string.Join(',', cards.Select(card => card.Name)));
    }
}
