using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using static Corvane3.Data.CardFilterEntry;

namespace Corvane3.Tests.Game;

public sealed class CardFilterTests : IDisposable
{
    private const CardType Monster = CardType.Monster;
    private readonly TestFolder folder = new();

    public CardFilterTests() => TestCards.Load(folder,
        new Card { Id = 100, Ot = 3, Type = (int)(Monster | CardType.Normal), Attribute = 1, Race = 1, Level = 4, Attack = 1000 },
        new Card { Id = 200, Ot = 1, Type = (int)(Monster | CardType.Effect | CardType.Ritual), Attribute = 2, Race = int.MinValue, Level = 7, Attack = -2 },
        new Card { Id = 300, Ot = 7, Type = (int)(Monster | CardType.Effect | CardType.Link), Attribute = 4, Race = 2,
            Level = 3, LinkMarker = 0x8A, Category = 1L << 40 },
        new Card { Id = 400, Ot = 3, Type = (int)CardType.Spell },
        new Card { Id = 500, Ot = 3, Type = (int)(CardType.Spell | CardType.Ritual) },
        new Card { Id = 600, Ot = 2, Type = (int)(CardType.Spell | CardType.Continuous) },
        new Card { Id = 700, Ot = 3, Type = (int)CardType.Trap },
        new Card { Id = 800, Ot = 3, Type = (int)(CardType.Trap | CardType.Counter) },
        new Card { Id = 120000000, Ot = 4, Type = (int)(Monster | CardType.Fusion | CardType.Ritual), Attribute = 8, Race = 4, Level = 8 });

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(Kind, CardType.Trap, "700 800")]
    [InlineData(Kind, CardType.Ritual, "200 120000000")]
    [InlineData(Kind, CardType.Fusion, "")]
    [InlineData(Kind, CardType.Spell | CardType.Link, "300 400 500 600")]
    [InlineData(SpellTrap, CardType.Spell, "400")]
    [InlineData(SpellTrap, CardType.Trap | CardType.Ritual, "500 700")]
    [InlineData(SpellTrap, CardType.ContinuousSpell, "600")]
    [InlineData(SpellTrap, CardType.ContinuousTrap | CardType.Counter, "800")]
    [InlineData(MonsterKind, CardType.NonEffect, "100 120000000")]
    [InlineData(CardFilterEntry.Attribute, 3, "100 200")]
    [InlineData(Race, 0x80000000, "200")]
    [InlineData(Category, 1L << 40, "300")]
    [InlineData(Pool, CardPool.Kel_Only, "200")]
    [InlineData(Pool, CardPool.Ves_Only | CardPool.Blitzform, "600 120000000")]
    [InlineData(Pool, CardPool.DIY, "300")]                 // the speed format is not anybody's own
    [InlineData(LinkMarkers, 0x82, "300")]
    [InlineData(LinkMarkers, 0x83, "")]
    [InlineData(Limit, 1, "100")]
    [InlineData(Limit, 8, "400")]                           // named as free; cards that the list leaves out are in no state
    [InlineData(Rarity, CardRarity.Rarity.Gold, "300")]
    [InlineData(Rarity, 7, "100 200 300 400 500 600 700 800 120000000")]
    [InlineData(Cutin, 1, "200")]
    [InlineData(Cutin, 2, "100 300 400 500 600 700 800 120000000")]
    [InlineData(LevelFrom, 7, "200")]
    [InlineData(LevelTo, 3, "300")]
    [InlineData(AttackFrom, -2, "200")]
    [InlineData(AttackTo, 0, "300 120000000")]              // what has no ATK is not meant
    [InlineData(DefenceFrom, 0, "100 200 120000000")]
    [InlineData(ScaleFrom, 0, "")]
    public void An_entry_passes(CardFilterEntry entry, object value, string codes)
    {
        CardRarity.SetRarity(300, CardRarity.Rarity.Gold);
        folder.Data.GameData.Traits.HasCutin = code => code == 200;
        var list = new Banlist();
        list.Add(100, 0);
        list.Add(400, 3);
        var filter = CardFilter.NewList();
        filter[(int)entry] = Convert.ToInt64(value);
        Assert.Equal(codes, string.Join(' ', CardsManager.Search("", filter, list, "").Select(card => card.Id)));
    }

    [Fact]
    public void Two_limits_make_a_range_and_a_pack_must_fit_exactly()
    {
        var filter = CardFilter.NewList();
        (filter[(int)LevelFrom], filter[(int)LevelTo]) = (3, 4);
        Assert.Equal([100, 300], CardsManager.Search("", filter, null, "").Select(card => card.Id));
        Assert.Empty(CardsManager.Search("", null, null, "a pack"));
    }
}
