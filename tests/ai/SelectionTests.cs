using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Ai;

/// <summary>How prompts for cards, sums, zones and the like find their answers.</summary>
public class SelectionTests
{
    private readonly ScriptedSeat seat = new(ScriptedSeat.Row(0, CardLocation.Grave, 1, 2, 3, 4));

    [Fact]
    public void Answers_left_beforehand_come_in_the_order_they_were_meant_for()
    {
        var ai = seat.Executor.AI;
        ai.SelectCard(1);
        ai.SelectNextCard(2);
        ai.SelectThirdCard(3);
        Assert.Equal([1, 2, 3, 1], [.. seat.Choose(), .. seat.Choose(), .. seat.Choose(), .. seat.Choose()]);

        ai.SelectCard(3);
        ai.SelectCard(4);
        Assert.Equal([4, 3], [.. seat.Choose(), .. seat.Choose()]);
    }

    [Fact]
    public void A_next_answer_still_finds_its_place_after_others_were_used_up()
    {
        seat.Executor.AI.SelectCard(1);
        seat.Executor.AI.SelectCard(2);
        _ = (seat.Choose(), seat.Choose());
        seat.Executor.AI.SelectNextCard(4);
        Assert.Equal([4], seat.Choose());
    }

    [Fact]
    public void A_card_resolves_with_its_own_answer_and_not_with_one_left_since()
    {
        var (executor, cards) = (seat.Executor, seat.Table.Field);
        executor.AddExecutor(ExecutorType.Activate, 1, () => Leave(3, true));
        executor.AddExecutor(ExecutorType.Activate, 2, () => Leave(4, false));
        Offer(cards[0]);
        seat.Table.Tell(new Chaining(1, cards[0].Place, cards[0].Place, 0, 1));
        Offer(cards[1]);
        seat.Table.Tell(new ChainSolving(1));
        Assert.Equal([3, 4], [.. seat.Choose(), .. seat.Choose()]);

        void Offer(SceneCard card) => seat.Table.Ask(new SelectChain(0, 0, 0, 0, [new ListedChainEffect(false, card.Code, card.Place, 0)]));

        bool Leave(int answer, bool agrees)
        {
            executor.AI.SelectCard(answer);
            return agrees;
        }
    }

    /// <summary>The second has left none, and resolves first.</summary>
    [Fact]
    public void An_answer_waits_for_its_card_while_others_of_the_chain_resolve()
    {
        var cards = seat.Table.Field;
        seat.Executor.AddExecutor(ExecutorType.Activate, 1, () =>
        {
            seat.Executor.AI.SelectCard(3);
            return true;
        });
        seat.Table.Ask(new SelectChain(0, 0, 0, 0, [new ListedChainEffect(false, 1, cards[0].Place, 0)]));
        seat.Table.Tell(new Chaining(1, cards[0].Place, cards[0].Place, 0, 1));
        seat.Table.Tell(new Chaining(2, cards[1].Place, cards[1].Place, 0, 2));
        seat.Table.Tell(new ChainSolving(2));
        Assert.Equal([1], seat.Choose());
        seat.Table.Tell(new ChainSolving(1));
        Assert.Equal([3], seat.Choose());
    }

    /// <summary>The first could come in one position only, and so was never asked for it.</summary>
    [Theory]
    [InlineData(1, CardPosition.FaceUpDefence)]
    [InlineData(2, CardPosition.FaceUpAttack)]
    public void A_position_is_for_the_summon_that_it_was_left_for(int summoned, CardPosition expected)
    {
        var (executor, cards) = (seat.Executor, seat.Table.Field);
        executor.AddExecutor(ExecutorType.SpSummon, 1, () =>
        {
            executor.AI.SelectPosition(CardPosition.FaceUpDefence);
            return true;
        });
        executor.AddExecutor(ExecutorType.SpSummon, 2);
        foreach (var card in cards.Take(summoned))
            seat.Table.Ask(new SelectIdleCmd { SpecialSummons = [new ListedCard(card.Code, card.Place)] });
        Assert.Equal((int)expected, seat.AskNumber(new SelectPosition(0, summoned, CardPosition.FaceUp)));
    }

    [Theory]
    [InlineData(HintMsg.SynchroMaterial, 3)] // whatever the selector's own hint
    [InlineData(HintMsg.Release, 3)]         // the hint it was left for
    [InlineData(HintMsg.Destroy, 1)]
    public void Materials_answer_only_prompts_for_materials(int hint, int expected)
    {
        seat.Executor.AI.SelectMaterials(3, HintMsg.Release);
        Assert.Equal([expected], seat.Choose(hint: hint));
    }

    [Theory]
    [InlineData(HintMsg.Destroy, true, 2)]
    [InlineData(HintMsg.Destroy, false, 2)]
    [InlineData(HintMsg.Equip, true, 1)]
    public void Whoever_misses_his_target_or_has_none_does_not_hit_his_own_side(int hint, bool hasTarget, int expected)
    {
        var battle = new ScriptedSeat([.. ScriptedSeat.Row(0, CardLocation.MonsterZone, 1), .. ScriptedSeat.Row(1, CardLocation.MonsterZone, 2)]);
        if (hasTarget) battle.Executor.AI.SelectCard(3);
        Assert.Equal([expected], battle.Choose(hint: hint));
    }

    [Theory]
    [InlineData(HintMsg.Destroy)]
    [InlineData(HintMsg.Release)]
    [InlineData(HintMsg.LinkMaterial)]
    public void A_price_that_nobody_has_thought_about_is_the_weakest_monster(int hint) =>
        Assert.Equal([1], new ScriptedSeat(ScriptedSeat.Row(0, CardLocation.MonsterZone, 3, 1, 2)).Choose(hint: hint));

    [Fact]
    public void A_field_spell_is_no_price_while_a_weak_monster_will_do() => Assert.Equal([1], Scene.For("Falcryne").Card(1, attack: 300)
        .Card(2, CardType.Spell | CardType.Field).Monsters(1).OpenSpells(2).Choose(from: new[] { 1, 2 }, hint: HintMsg.Destroy));

    [Theory]
    [InlineData(HintMsg.ToGrave, 2)]
    [InlineData(HintMsg.AddToHand, 1)]
    public void The_deck_sends_what_does_something_in_the_graveyard(int hint, int expected) =>
        Assert.Equal([expected], Scene.For("Falcryne").Card(1).Card(2, text: "If this card is sent from your Deck to the Graveyard: Special Summon it.")
            .Deck(1, 2).Choose(from: new[] { 1, 2 }, hint: hint));

    [Fact]
    public void A_price_from_a_small_extra_deck_is_no_matter_of_chance() => Assert.All(Enumerable.Range(1, 9), seed =>
        Assert.Equal([1], Scene.For("Falcryne").Seed(seed).Turn(2, player: 1).Extra(1, 2).Choose(new[] { 1, 2 }, hint: HintMsg.Remove)));

    [Theory]
    [InlineData("", new[] { 300, 1200 })]
    [InlineData("During your Standby Phase: take 1000 damage.", new[] { 2500, 300 })]
    public void The_weakest_monsters_are_tributed_after_one_that_hurts_its_player(string textOfStrongest, int[] expected)
    {
        using var known = NamedCardsManager.Enter(new NamedCards([SceneCards.Make(1), SceneCards.Make(2, text: textOfStrongest)]));
        var monsters = Array.ConvertAll([1800, 300, 2500, 1200],
            attack => new ClientCard(attack == 2500 ? 2 : 1, CardLocation.MonsterZone) { Attack = attack, Position = CardPosition.FaceUpAttack });
        Assert.Equal(expected, seat.Executor.AI.OnSelectTribute(monsters, 2, 2, HintMsg.Release, cancelable: false).Select(card => card.Attack));
    }

    [Fact]
    public void An_attack_is_called_off_once_and_not_for_ever()
    {
        Assert.Empty(seat.Choose(cancelable: true, hint: HintMsg.AttackTarget));
        Assert.Equal([1], seat.Choose(cancelable: true, hint: HintMsg.AttackTarget));
    }

    [Theory]
    [InlineData(7, 1, new[] { 3, 4, 7 }, new[] { 2 })]  // one card does it
    [InlineData(8, 2, new[] { 4, 4, 5 }, new[] { 0, 1 })]
    [InlineData(12, 1, new[] { 3, 4, 5 }, new[] { 0, 1, 2 })]
    [InlineData(9, 1, new[] { 1, 2, 3, 7 }, new[] { 1, 3 })]
    public void Sums_take_few_cards(int target, int min, int[] levels, int[] expected)
    {
        ListedSummand[] cards = [.. levels.Select((level, i) => new ListedSummand(i + 1, seat.Table.Field[i].Place, level))];
        CardsAnswer.TryRead(seat.Table.Ask(new SelectSum(false, 0, target, min, 0, [], cards)), out var chosen);
        Assert.Equal(expected, chosen.Indexes.ToArray().Select(index => (int)index));
    }

    /// <summary>The first one alone would do.</summary>
    [Theory]
    [InlineData(new[] { 2900, 1600, 700 }, new[] { 700, 1600 })]
    [InlineData(new[] { 2900, 1600 }, new[] { 2900 })]
    [InlineData(new[] { 1900, 1600, 700 }, new[] { 1900 })]
    public void A_ritual_spares_the_strong(int[] attacks, int[] expected)
    {
        var monsters = Array.ConvertAll(attacks, attack =>
            new ClientCard(1, CardLocation.MonsterZone) { Attack = attack, OpParam1 = attack == attacks[0] ? 8 : 4 });
        Assert.Equal(expected, seat.Executor.AI.OnSelectSum(monsters, 7, 1, 9, HintMsg.Release, mode: false).Select(card => card.Attack));
    }

    /// <summary>A seat that looks through all others, too, is busy for hours with 40 cards, and its limit of combinations never ends that.</summary>
    [Fact]
    public void Combinations_look_only_where_there_are_some()
    {
        var seen = 0;
        Assert.Equal(16, CardContainer.GetCombinations(Numbers(), 15).Count(combination => combination.Any()));
        Assert.InRange(seen, 16, 20_000);

        IEnumerable<int> Numbers()
        {
            for (var number = 0; number < 16; number++, seen++) yield return number;
        }
    }

    [Fact]
    public void A_sum_counts_the_cards_that_are_in_already()
    {
        var (first, second) = (seat.Table.Field[0], seat.Table.Field[1]);
        var answer = seat.Table.Ask(new SelectSum(
            false, 0, 7, 1, 0, [new ListedSummand(1, first.Place, 4)], [new ListedSummand(2, second.Place, ListedSummand.Either(5, 3))]));
        Assert.Equal([2, 0, 0], answer);
    }

    [Fact]
    public void Counters_come_from_the_first_cards()
    {
        ListedCounters[] cards = [.. new short[] { 2, 2, 3 }.Select((count, i) => new ListedCounters(i + 1, seat.Table.Field[i].Place, count))];
        Assert.Equal([2, 0, 2, 0, 1, 0], seat.Table.Ask(new SelectCounter(0, 1, 5, cards)));
    }

    [Theory]
    [InlineData(1, ~0x0A, new byte[] { 0, 4, 1 })]                     // own monster zones 1 and 3
    [InlineData(2, ~0x0A, new byte[] { 0, 4, 1, 0, 4, 3 })]            // as many as were asked
    [InlineData(2, ~0x2002, new byte[] { 0, 4, 1, 0, 8, 5 })]          // the field zone makes up for the rest
    public void Zones_are_taken_from_the_middle(int count, int blocked, byte[] expected) =>
        Assert.Equal(expected, seat.Table.Ask(new SelectPlace(0, count, blocked)));

    [Fact]
    public void A_wanted_zone_counts_once()
    {
        seat.Executor.AI.SelectPlace(Zones.z4);
        Assert.Equal([0, 4, 4], seat.Table.Ask(new SelectPlace(0, 1, 0)));
        Assert.Equal([0, 4, 2], seat.Table.Ask(new SelectPlace(0, 1, 0)));
    }

    [Fact]
    public void Closing_zones_begins_on_the_other_side() =>
        Assert.Equal([1, 4, 4], seat.Table.Ask(new SelectDisfield(0, 1, ~(0x10 << 16 | 0x1F))));

    [Theory]
    [InlineData(-1, -1, 0)]
    [InlineData(-1, 3, 0)] // more than there are
    [InlineData(-1, 1, 1)]
    [InlineData(0, 1, 0)]  // the executor goes first
    public void Options(int executor, int prepared, int expected)
    {
        seat.Executor.Option = () => executor;
        seat.Executor.AI.SelectOption(prepared);
        Assert.Equal(expected, seat.AskNumber(new SelectOption(0, [10, 20])));
    }

    [Fact]
    public void What_was_left_is_forgotten_in_the_next_phase()
    {
        var ai = seat.Executor.AI;
        ai.SelectCard(4);
        ai.SelectPosition(CardPosition.FaceUpDefence);
        ai.SelectYesNo(false);
        seat.Table.Tell(new NewPhase(DuelPhase.End));
        Assert.Equal([1], seat.Choose());
        Assert.Equal(1, seat.AskNumber(new SelectYesNo(0, 5)));
        Assert.Equal((int)CardPosition.FaceUpAttack, seat.AskNumber(new SelectPosition(0, 1, CardPosition.FaceUp)));
    }
}
