using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using static Corvane3.Data.CardFilterEntry;

namespace Corvane3.Tests.Game;

/// <summary>Five monsters that differ in every value, so that a limit or order that looks at a wrong one finds other cards.</summary>
public sealed class FiveCardTests : IDisposable
{
    private readonly TestFolder folder = new();

    public FiveCardTests()
    {
        TestCards.Load(folder, Monster(1, 20, 300, 9), Monster(2, 50, 100, 6), Monster(3, 10, 500, 8), Monster(4, 40, 200, 10), Monster(5, 30, 400, 7));
        folder.Write("Data/lflist_vexillum.conf", "!c\n$k 100\n1 $k 74\n2 $k 73\n3 $k 72\n4 $k 75\n5 $k 71");
        BanlistManager.Initialize();
        int[] years = [2003, 2001, 2005, 2004, 2002], rarities = [2, 8, 16, 1, 4];
        for (var i = 0; i < 5; i++)
        {
            CardsManager.Find(i + 1)!.year = years[i];
            CardRarity.SetRarity(i + 1, (CardRarity.Rarity)rarities[i]);
        }
    }

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(LevelFrom, 2, 3, "2 3")]
    [InlineData(AttackFrom, 10, 20, "1 3")]
    [InlineData(DefenceFrom, 200, 300, "1 4")]
    [InlineData(ScaleFrom, 6, 7, "2 5")]
    [InlineData(CreditFrom, 74, 75, "1 4")]
    [InlineData(YearFrom, 2004, 2005, "3 4")]
    public void A_range_looks_at_its_own_value(CardFilterEntry from, int least, int most, string codes)
    {
        var filter = CardFilter.NewList();
        (filter[(int)from], filter[(int)from + 1]) = (least, most);
        Assert.Equal(codes, Codes(CardsManager.Search("", filter, null, "")));
    }

    [Theory]
    [InlineData(SortOrder.ByType, "5 4 3 2 1")]
    [InlineData(SortOrder.ByLevelUp, "1 2 3 4 5")]
    [InlineData(SortOrder.ByLevelDown, "5 4 3 2 1")]
    [InlineData(SortOrder.ByAttackUp, "3 1 5 4 2")]
    [InlineData(SortOrder.ByAttackDown, "2 4 5 1 3")]
    [InlineData(SortOrder.ByDefenceUp, "2 4 1 5 3")]
    [InlineData(SortOrder.ByDefenceDown, "3 5 1 4 2")]
    [InlineData(SortOrder.ByRarityUp, "4 1 5 2 3")]
    [InlineData(SortOrder.ByRarityDown, "3 2 5 1 4")]
    [InlineData(SortOrder.ByCreditUp, "5 3 2 1 4")]
    [InlineData(SortOrder.ByCreditDown, "4 1 2 3 5")]
    public void An_order_looks_at_its_own_value(SortOrder order, string codes) =>
        Assert.Equal(codes, Codes(CardsManager.Sorted(CardsManager.GetAllCards(), order)));

    private static string Codes(IEnumerable<Card> cards) => string.Join(' ', cards.Select(card => card.Id));

    private static Card Monster(int level, int attack, int defense, int scale) => new()
    {
        Id = level, Ot = 3, Type = (int)(CardType.Monster | CardType.Pendulum), Level = level, Attack = attack, Defense = defense,
        LScale = scale, RScale = scale,
    };
}
