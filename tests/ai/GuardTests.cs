using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Ai;

public class GuardTests
{
    private readonly ScriptedSeat seat = new(ScriptedSeat.Row(0, CardLocation.Grave, 1, 2, 3));

    [Fact]
    public void An_illegal_answer_is_replaced_and_counted()
    {
        seat.Executor.Cards = cards => [cards[0], cards[0]];
        Assert.Equal([1, 2], seat.Choose(min: 2, max: 2));
        seat.Executor.Cards = cards => [cards[2], cards[0]];
        Assert.Equal([3, 1], seat.Choose(min: 2, max: 2));
        Assert.Equal([new(("ScriptedExecutor", GameMessage.SelectCard), 1)], seat.Table.Guard.Replaced);
    }

    [Fact]
    public void A_failing_executor_still_answers()
    {
        seat.Executor.Option = () => throw new InvalidOperationException("a test's own failure");
        Assert.Equal(0, seat.AskNumber(new SelectOption(0, [10, 20])));
        Assert.Equal([new(("ScriptedExecutor", GameMessage.SelectOption), 1)], seat.Table.Guard.Failed);
    }
}
