using Corvane3.Loop;
using Corvane3.Rules;

namespace Corvane3.Tests.Rules;

public sealed class InstructionMeterTests
{
    private readonly InstructionMeter meter = new();

    [Fact]
    public void Pauses_of_a_busy_machine_do_not_stop_a_script_but_slow_instructions_do()
    {
        meter.Start(1_000_000);
        for (var i = 0; i < 3; i++)
        {
            Thread.Sleep(100);
            meter.Tick();
        }
        Assert.False(meter.IsExhausted);

        var slow = 0;
        for (; !meter.IsExhausted; slow++)
        {
            Work();
            meter.Tick();
        }
        Assert.InRange(slow, 1, 10);
    }

    [Fact]
    public void A_run_without_a_tick_counts_by_its_time()
    {
        meter.Start(1_000_000);
        Work();
        meter.Stop();
        Assert.InRange(meter.Used, 100_000, 250_000);
    }

    /// <summary>Keeps the processor busy for 15 ms or more, whatever else runs there.</summary>
    private static void Work()
    {
        var start = ThreadTime.Nanoseconds;
        while (ThreadTime.Nanoseconds - start < 15_000_000) Thread.SpinWait(100);
    }
}
