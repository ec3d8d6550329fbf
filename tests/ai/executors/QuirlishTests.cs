using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;
using Auton.Game.AI.Decks;
using static Auton.Game.AI.Decks.QuirlishExecutor.CardId;
using Kel = Auton.Game.AI.Decks.QuirlishKelExecutor.CardId;

namespace Corvane3.Tests.Ai;

/// <summary>Decisions of the two Quirlish executors that a count of rows would not show.</summary>
public sealed class QuirlishTests
{
    // A monster's code is 10 times its Link Rating (0 for none), plus its rank in attack.
    [Theory]
    [InlineData(2, 2, 2, 0, new[] { 2, 20, 1 }, new[] { 20, 1 })] // the Link 2 counts as one
    [InlineData(4, 2, 4, 0, new[] { 10, 2, 30 }, new[] { 30, 2 })] // a plain monster goes before a Link 1
    [InlineData(5, 3, 5, 0, new[] { 30, 31, 20, 1 }, new[] { 30, 1, 20 })]
    [InlineData(4, 2, 2, 0, new[] { 20, 21, 1 }, new[] { 20, 21 })] // full ratings only when ones do not add up
    [InlineData(3, 2, 3, 20, new[] { 20, 1, 2, 3 }, new[] { 1, 2, 3 })]
    [InlineData(3, 2, 3, 20, new[] { 20, 1 }, new[] { 20, 1 })] // nothing works without the avoided card
    [InlineData(5, 3, 5, 0, new[] { 30, 20 }, new int[0])]
    public void Link_material_is_the_biggest_link_and_the_cheapest_others(int rating, int min, int max, int avoided, int[] pool, int[] expected)
    {
        var monsters = pool.Select(code => new ClientCard(code, CardLocation.MonsterZone)
        {
            Type = code < 10 ? CardType.Monster : CardType.Link, LinkCount = code / 10, Attack = code % 10,
        });
        Assert.Equal(expected, new LinkMaterialSearch(rating, min, max, [avoided], _ => true).Find([.. monsters]).Select(card => card.Id));
    }

    [Theory]
    [InlineData(new[] { QuirlishOddDie, QuirlishLatchkey }, QuirlishLatchkey)]
    [InlineData(new[] { QuirlishBeetle, QuirlishCandleEnd }, QuirlishCandleEnd)]
    [InlineData(new[] { QuirlishBeetle, PotboyKeepingScore }, PotboyKeepingScore)]
    [InlineData(new[] { QuirlishCandleEnd, QuirlishCandleEnd, QuirlishBoard }, 0)]
    public void The_normal_summon_goes_to_the_best_opener(int[] hand, int summoned) => Assert.Equal(
        summoned == 0 ? "EndTurn" : $"Summon {summoned}",
        Scene.For("Quirlish").Hand(hand).Idle(summon: hand.Where(code => code != QuirlishBoard).Distinct().ToArray(), battle: false));

    [Fact]
    public void The_inkpot_banishes_what_returns_and_what_the_enemy_has()
    {
        const int inkpot = QuirlishKelExecutor.CardId.QuirlishQueenInkpot, queen = QuirlishKelExecutor.CardId.QuirlishQueenEggcup, enemys = 1;
        Assert.Equal([queen, enemys], Scene.For("QuirlishKel").Card(queen, CardType.Monster | CardType.Link, sets: QuirlishKelExecutor.SetCode.Quirlish)
            .Monsters(inkpot).Grave(queen).EnemyGrave(enemys).Solves(inkpot).Choose(new[] { enemys, queen }, 1, 3, HintMsg.Remove));
    }

    [Fact]
    public void Kels_landlord_is_made_of_the_three_monsters_that_are_needed_least()
    {
        const CardType link = CardType.Monster | CardType.Link;
        const int inkpot = Kel.QuirlishQueenInkpot, bettor = Kel.BettorByTheFender, onlooker = Kel.OnlookerWhoKnowsBetter;
        Assert.Equal([inkpot, bettor, onlooker], Scene.For("QuirlishKel").Card(inkpot, link, sets: QuirlishKelExecutor.SetCode.Quirlish)
            .Card(bettor, link, level: 2).Monsters(inkpot, onlooker, 1, bettor)
            .Extra(Kel.LandlordCallingTime).Material(Kel.LandlordCallingTime, [1, onlooker, bettor, inkpot], HintMsg.LinkMaterial, 3));
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void Kels_umpire_never_takes_the_landlord(bool hasLandlord, bool comes)
    {
        int[] field = hasLandlord ? [1, 2, 3, Kel.LandlordCallingTime] : [1, 2, 3];
        Assert.Equal(comes, "EndTurn" != Scene.For("QuirlishKel").Card(Kel.LandlordCallingTime, CardType.Monster | CardType.Link, level: 5)
            .Monsters(field).Extra(Kel.UmpireFromOverTheHill).Idle(special: Kel.UmpireFromOverTheHill, battle: false));
    }

    [Fact]
    public void The_banish_window_lasts_through_the_next_turn()
    {
        const int sexton = QuirlishKelExecutor.CardId.SextonOnStrike;
        var count = new QuirlishKelExecutor.CardCount();
        count.AddCard(sexton);
        count.AddCard(sexton);
        count.AddCard(QuirlishBeetle);
        count.Clear();
        Assert.Equal((false, true), (count.CheckCard(sexton), count.CheckCard(QuirlishBeetle)));
        count.Clear();
        Assert.True(count.CheckCard(sexton));
    }
}
