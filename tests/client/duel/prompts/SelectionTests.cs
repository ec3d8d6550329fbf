using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Tests.Client;

/// <summary>The rules of choices, without a table.</summary>
public sealed class SelectionTests
{
    /// <param name="values">"2|3" counts as either.</param>
    /// <param name="expected">For each card: picked (x), can be picked (o), or cannot (-).</param>
    [Theory]
    [InlineData("4 4 6", 8, 1, 9, "", "oo-", false)]
    [InlineData("4 4 6", 8, 1, 9, "0", "xo-", false)]
    [InlineData("4 4 6", 8, 1, 9, "021", "xx-", true)]
    [InlineData("1|2 3|5 9", 6, 1, 9, "01", "xx-", true)] // the first value of one with the second of the other
    [InlineData("2 2 2 6", 6, 1, 2, "", "---o", false)]
    [InlineData("2 4 6", 6, 2, 9, "", "oo-", false)]
    public void An_exact_sum_offers_what_can_still_hit_it(string values, int target, int min, int max, string clicks, string expected, bool canConfirm)
    {
        var sum = new SumSelection(Cards(values), 0, target, min, max, mayExceed: false);
        foreach (var click in clicks) sum.Toggle(click - '0');
        Assert.Equal((expected, canConfirm), (Marks(sum), sum.CanConfirm));
    }

    [Fact]
    public void A_sum_over_many_different_values_ends()
    {
        var cards = Cards(string.Join(' ', Enumerable.Range(1, 60).Select(i => 2 * i * i * i * i)));
        Assert.True(new SumSelection(cards, 0, 100_000_001, 1, 99, mayExceed: false).CanPick(0));
    }

    /// <summary>A host can send a question about hundreds of cards, and each of them takes a search.</summary>
    [Fact]
    public void A_sum_over_very_many_cards_is_not_searched_to_the_end()
    {
        var cards = Cards(string.Join(' ', Enumerable.Repeat(2, 150)));
        Assert.True(new SumSelection(cards, 0, 299, 1, 255, mayExceed: false).CanPick(0));
    }

    [Fact]
    public void Also_a_sum_that_may_be_exceeded_takes_only_so_many_cards()
    {
        var sum = new SumSelection(Cards("1 1 4"), 0, 5, 1, 2, mayExceed: true);
        sum.Toggle(0);
        sum.Toggle(1);
        Assert.Equal(("xx-", false), (Marks(sum), sum.CanConfirm));
    }

    [Fact]
    public void No_card_gives_more_counters_than_it_has()
    {
        var cards = Cards("0 0");
        (cards[0].counterCanCount, cards[1].counterCanCount) = (1, 3);
        var counters = new CounterSelection(cards, 3);
        foreach (var click in (int[])[0, 0, 1, 1]) counters.Toggle(click);
        Assert.Equal((1, 2, true), (counters.NumberOn(0), counters.NumberOn(1), counters.CanConfirm));
    }

    [Theory]
    [InlineData(5, 0)]
    [InlineData(22, 1)] // the same zone, as the opponent numbers it
    public void A_shared_zone_is_offered_by_either_name(int bit, int controller) =>
        Assert.Equal(new GPS(controller, CardLocation.MonsterZone, 5 + controller), Assert.Single(AutoPlace.LegalZones(1 << bit)));

    [Fact]
    public void Tributes_cannot_be_confirmed_once_too_few_are_left()
    {
        var tributes = new TributeSelection(Cards("2 1 1"), 2, 2);
        tributes.Toggle(0);
        Assert.True(tributes.CanConfirm);
        tributes.Toggle(0);
        Assert.False(tributes.CanConfirm);
    }

    [Theory]
    [InlineData(0, 2, 2, "0/2")]
    [InlineData(0, 2, 4, "0/3, at least 2")] // only three cards are there
    [InlineData(1, 3, 3, "1/3")]
    [InlineData(2, 2, 3, "2/3")]
    [InlineData(0, 1, 3, "0/3")]
    public void Material_that_is_taken_card_by_card_is_counted(int chosen, int min, int max, string progress) =>
        Assert.Equal(progress, new StepSelection(Cards("0 0 0"), 3 - chosen, finishable: false, min, max).Progress);

    [Theory]
    [InlineData("2|4 5", 2)]
    [InlineData("3|2 5", 2)]
    [InlineData("1 0", 3)] // left from a question for Tributes
    public void Tuner_brings_the_level_that_it_was_chosen_for(string values, int level)
    {
        var materials = Cards(values);
        materials[0].SetData(new Card { Id = 1, Type = (int)CardType.Tuner, Level = 3 });
        Assert.Equal(level, TimelineHelper.GetTunerLevel(new Card { Level = 7 }, materials));
    }

    private static string Marks(CardSelection selection) =>
        string.Concat(selection.Cards.Select((_, i) => selection.IsPicked(i) ? 'x' : selection.CanPick(i) ? 'o' : '-'));

    private static GameCard[] Cards(string values) =>
    [
        .. from value in values.Split(' ')
           let both = value.Split('|').Select(int.Parse).ToArray()
           select new GameCard(default) { levelForSelect_1 = both[0], levelForSelect_2 = both[^1] },
    ];
}
