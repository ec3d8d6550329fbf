using Corvane3.Loop;

namespace Corvane3.Rules;

/// <summary>
/// Counts the instructions of a running script, and those that a call into the host stands for. Either can take very long, such as the formatting of
/// large numbers or a collection of garbage, so the processor's time counts too, but at a rate that ordinary scripts stay far below.
/// </summary>
internal sealed class InstructionMeter
{
    public const int Interval = 1_000;

    private const int NanosecondsPerInstruction = 75;

    /// <summary>About what they take. A call that gives all cards of a duel takes as long as thousands of instructions.</summary>
    private const int InstructionsPerCall = 20, InstructionsPerResult = 10;

    private long allowance, maxCharge, lastLook, calls;

    public long Used { get; private set; }

    public bool IsExhausted => Used > allowance;

    /// <summary>How many instructions are charged for so much of the processor's time.</summary>
    public static long ChargeFor(long nanoseconds) => nanoseconds / NanosecondsPerInstruction;

    /// <param name="isTimed">False saves a look at the clock where no ticks are expected; the first one then uses up a quarter of the allowance.</param>
    public void Start(long allowed, bool isTimed = true) =>
        (allowance, maxCharge, Used, calls, lastLook) = (allowed, Math.Max(Interval, allowed / 4), 0, 0, isTimed ? ThreadTime.Nanoseconds : 0);

    /// <summary>Called after another <see cref="Interval"/> of instructions.</summary>
    public void Tick() => Count(Interval);

    /// <summary>Called after the host has answered a call. A look at the clock takes longer than most calls, so there is one for some fifty of them.</summary>
    public void CountCall(int results)
    {
        calls += InstructionsPerCall + results * InstructionsPerResult;
        if (calls >= Interval) Count(0);
    }

    /// <summary>Called when the script has stopped. Many short runs can take as long as one that ticks.</summary>
    public void Stop() => Count(0);

    public void Exhaust() => allowance = -1;

    private void Count(long instructions)
    {
        var now = ThreadTime.Nanoseconds;
        Used += Math.Max(instructions + calls, Math.Min(ChargeFor(now - lastLook), maxCharge));
        (lastLook, calls) = (now, 0);
    }
}
