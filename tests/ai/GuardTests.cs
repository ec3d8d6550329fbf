using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Ai;

public class GuardTests
{
    private readonly ScriptedSeat seat = new(ScriptedSeat.Row(0, CardLocation.Grave, 1, 2, 3));

    [Fact]
    public void An_illegal_answer_is_replaced_and_counted()
    {
        seat.Executor.Option = () => 5;
        Assert.Equal(0, seat.AskNumber(new SelectOption(0, [10, 20])));
        seat.Executor.Option = () => 1;
        Assert.Equal(1, seat.AskNumber(new SelectOption(0, [10, 20])));
        Assert.Equal([new(("ScriptedExecutor", GameMessage.SelectOption), 1)], seat.Table.Guard.Replaced);
    }

    /// <summary>The hook answers by index; -1 is a card that is not on offer.</summary>
    [Theory]
    [InlineData(new[] { 2, 0 }, new[] { 3, 1 }, 0)]
    [InlineData(new[] { -1, 2 }, new[] { 3, 1 }, 1)]
    [InlineData(new[] { 0, 0 }, new[] { 1, 2 }, 1)]
    [InlineData(new[] { -1, 2, 1, 0 }, new[] { 3, 2 }, 1)]
    [InlineData(new int[0], new[] { 1, 2 }, 1)]
    public void Cards_are_fitted_to_the_offer(int[] answer, int[] sent, int misses)
    {
        seat.Executor.Cards = cards => [.. answer.Select(index => index < 0 ? new ClientCard(9, CardLocation.Hand) : cards[index])];
        Assert.Equal(sent, seat.Choose(min: 2, max: 2));
        Assert.Equal(misses, seat.Executor.AI.Misses.Count(miss => miss.Kind == MissKind.Hook));
        Assert.Empty(seat.Table.Guard.Replaced);
    }

    [Fact]
    public void Preloaded_answers_that_miss_are_noted()
    {
        var ai = seat.Executor.AI;
        ai.SelectCard(2);
        ai.SelectNextCard(9);
        ai.SelectThirdCard(3);
        Assert.Equal([2], seat.Choose());
        Assert.Equal([1], seat.Choose(hint: HintMsg.Destroy));
        seat.Table.Tell(GameMessage.ChainEnd);
        Assert.Equal([new(0, MissKind.Cards, HintMsg.Destroy), new(0, MissKind.NeverAsked)], ai.Misses);
    }

    [Fact]
    public void A_failing_executor_still_answers()
    {
        seat.Executor.Option = () => throw new InvalidOperationException("a test's own failure");
        Assert.Equal(0, seat.AskNumber(new SelectOption(0, [10, 20])));
        Assert.Equal([new(("ScriptedExecutor", GameMessage.SelectOption), 1)], seat.Table.Guard.Failed);
    }

    /// <summary>Each card doubles the number of sums, and a server may offer 255.</summary>
    [Fact]
    public void A_sum_of_many_different_values_fills_no_memory()
    {
        ListedSummand[] cards = [.. Enumerable.Range(0, 20).Select(i => new ListedSummand(1, default, int.MinValue | 1 << i))];
        var (prompt, answer) = (new MessageWriter(), new MessageWriter());
        prompt.Message(new SelectSum(false, 0, int.MaxValue, 1, 0, [], cards));
        var before = GC.GetAllocatedBytesForCurrentThread();
        new AnswerGuard().StandIn("", prompt.Written, ref answer);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 32 << 20);
    }
}
