using Corvane3.Loop;
using Corvane3.Rules;

namespace Corvane3.Tests.Rules;

public sealed class ScriptBoxTests
{
    [Fact]
    public void The_time_that_answers_take_counts()
    {
        using var box = new ScriptBox("asks", "return function() while true do coroutine.yield(1) end end");
        var (answers, allowance) = (0, 1_200_000L);
        Assert.Throws<TimeoutException>(() => box.Call(ref allowance, _ =>
        {
            var start = ThreadTime.Nanoseconds;
            while (ThreadTime.Nanoseconds - start < 10_000_000) Thread.SpinWait(100);
            return ++answers;
        }));
        Assert.InRange(answers, 1, 20);
    }

    [Theory]
    [InlineData("return")]
    [InlineData("error")]
    [InlineData("coroutine.yield")]
    public void A_table_many_times_over_in_others_is_not_read_without_end(string says)
    {
        using var box = new ScriptBox("nests", $$"""
            return function()
              local all = 1
              for _ = 1, 4 do
                local inner = all
                all = {}
                for i = 1, 40 do all[i] = inner end
              end
              {{says}}(all)
            end
            """);
        var allowance = 1_200_000L;
        Assert.Throws<InvalidDataException>(() => box.Call(ref allowance, _ => null));
    }
}
