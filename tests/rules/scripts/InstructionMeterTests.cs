using Corvane3.Rules;

namespace Corvane3.Tests.Rules;

public sealed class InstructionMeterTests
{
    /// <summary>Each pause alone is longer than the time that the allowance stands for.</summary>
    [Fact]
    public void Pauses_of_a_busy_machine_do_not_stop_a_script_but_slow_instructions_do()
    {
        var (meter, pauses) = (new InstructionMeter(), 0);
        for (meter.Start(40_000); !meter.IsExhausted; pauses++)
        {
            Thread.Sleep(30);
            meter.Tick();
        }
        Assert.Equal(5, pauses);
    }

    [Fact]
    public void A_run_without_a_tick_counts_by_its_time()
    {
        var meter = new InstructionMeter();
        meter.Start(1_000_000);
        Thread.Sleep(30);
        meter.Stop();
        Assert.Equal(250_000, meter.Used);
    }
}
