using System.Diagnostics;

namespace Corvane3.Rules;

/// <summary>
/// Counts the instructions of a running script, and those that a call into the host stands for. One instruction can be very slow, such as a
/// comparison of long strings, so time counts too, but at a rate that ordinary scripts never reach: their count is the same on every machine.
/// </summary>
internal sealed class InstructionMeter
{
    public const int Interval = 1_000;

    private const int NanosecondsPerInstruction = 200;

    /// <summary>About what they take. A call that gives all cards of a duel takes as long as thousands of instructions.</summary>
    private const int InstructionsPerCall = 20, InstructionsPerResult = 10;

    private long allowance, maxCharge, lastTick;

    public long Used { get; private set; }

    public bool IsExhausted => Used > allowance;

    /// <summary>A single pause, as of a suspended process, uses up a quarter of the allowance at most.</summary>
    /// <param name="isTimed">False saves a look at the clock where no ticks are expected; the first one then counts as a long pause.</param>
    public void Start(long allowed, bool isTimed = true) =>
        (allowance, maxCharge, Used, lastTick) = (allowed, Math.Max(Interval, allowed / 4), 0, isTimed ? Stopwatch.GetTimestamp() : 0);

    /// <summary>Called after another <see cref="Interval"/> of instructions.</summary>
    public void Tick()
    {
        var now = Stopwatch.GetTimestamp();
        Used += Math.Clamp((long)Stopwatch.GetElapsedTime(lastTick, now).TotalNanoseconds / NanosecondsPerInstruction, Interval, maxCharge);
        lastTick = now;
    }

    /// <summary>Called after the host has answered a call.</summary>
    public void CountCall(int results) => Used += InstructionsPerCall + results * InstructionsPerResult;

    public void Exhaust() => allowance = -1;
}
