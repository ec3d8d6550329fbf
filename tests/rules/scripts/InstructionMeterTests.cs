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
}
