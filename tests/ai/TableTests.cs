using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Ai;

/// <summary>How the action table becomes an answer.</summary>
public class TableTests
{
    private readonly ScriptedSeat seat = new(ScriptedSeat.Row(0, CardLocation.Hand, 1, 2, 3));

    [Fact]
    public void The_first_entry_that_accepts_anything_decides()
    {
        seat.Executor.AddExecutor(ExecutorType.Summon, 2);
        seat.Executor.AddExecutor(ExecutorType.Activate, () => true);
        Assert.Equal("Summon 1", Idle(summon: [1, 2], activate: [3]));
    }

    [Theory]
    [InlineData(0, 9)]
    [InlineData(1, 3)]
    public void Only_so_many_activations_of_one_card_a_turn(int negated, int times)
    {
        seat.Executor.AddExecutor(ExecutorType.Activate, () => true);
        seat.Duel.Fields[0].Hand[2].Disabled = negated;
        for (var i = 0; i < times; i++) Assert.Equal("Activate 0", Idle(activate: [3]));
        Assert.Equal("EndTurn 0", Idle(activate: [3]));
        seat.Table.Tell(new NewTurn(0));
        Assert.Equal("Activate 0", Idle(activate: [3]));
    }

    [Fact]
    public void A_catch_all_leaves_cards_with_an_entry_of_their_own_alone()
    {
        seat.Executor.AddExecutor(ExecutorType.SpellSet, 1, () => false);
        seat.Executor.AddExecutor(ExecutorType.SpellSet);
        Assert.Equal("SetSpell 1", Idle(spells: [1, 2]));
    }

    [Fact]
    public void A_card_that_the_model_misses_keeps_its_number()
    {
        seat.Executor.AddExecutor(ExecutorType.Summon, 3);
        var nowhere = new ListedCard(9, new ShortPlace(0, CardLocation.Hand, 6));
        var prompt = new SelectIdleCmd { Summons = [Listed(1), nowhere, Listed(3)], CanEndTurn = true };
        Assert.Equal(new CommandAnswer(IdleCommand.Summon, 2), CommandAnswer.From(seat.AskNumber(prompt)));
    }

    [Fact]
    public void A_main_phase_without_an_end_is_left_by_doing_something() =>
        Assert.Equal("SetSpell 0", Idle(spells: [1], end: false));

    [Theory]
    [InlineData(false, false, -1)]
    [InlineData(false, true, 1)] // must be chained
    public void Chains(bool first, bool second, int expected)
    {
        ListedChainEffect[] effects = [new(first, 1, Listed(1).Place, 16), new(second, 2, Listed(2).Place, 32)];
        Assert.Equal(expected, seat.AskNumber(new SelectChain(0, 0, 0, 0, effects)));
    }

    private string Idle(int[]? summon = null, int[]? spells = null, int[]? activate = null, bool end = true)
    {
        var answer = CommandAnswer.From(seat.AskNumber(new SelectIdleCmd
        {
            Summons = Array.ConvertAll(summon ?? [], Listed), SpellSets = Array.ConvertAll(spells ?? [], Listed),
            Effects = Array.ConvertAll(activate ?? [], code => new ListedEffect(code, Listed(code).Place, code * 16)), CanEndTurn = end,
        }));
        return $"{answer.Idle} {answer.Index}";
    }

    private ListedCard Listed(int code) => new(code, seat.Table.Field.First(card => card.Code == code).Place);
}
