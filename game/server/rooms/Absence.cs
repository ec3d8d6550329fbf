using Corvane3.Net;

namespace Corvane3.Server;

/// <summary>
/// Notices that the program has stood still for so long that others may have given up their connections to it: the computer slept, or the process was
/// stopped. It goes by the time of day, since other clocks may sleep as well.
/// </summary>
internal sealed class Absence(TimeProvider time, Action step)
{
    private static readonly TimeSpan Step = TimeSpan.FromSeconds(5);

    /// <summary>In this time, every connection that was given up has broken here, too.</summary>
    private static readonly TimeSpan Aftermath = TimeSpan.FromMinutes(1);

    private ITimer? timer;
    private DateTimeOffset last;
    private DateTimeOffset end;

    /// <summary>Has the step called every few seconds, which is to ask whether an absence <see cref="HasJustEnded"/>.</summary>
    public void Watch()
    {
        (last, end) = (time.GetUtcNow(), default);
        timer = time.CreateTimer(_ => step(), null, Step, Step);
    }

    public void Unwatch() => timer?.Dispose();

    /// <summary>True once after each absence.</summary>
    public bool HasJustEnded()
    {
        var now = time.GetUtcNow();
        var isBack = now - last >= LossDetection.LeastAbsence;
        if (isBack) end = now;
        last = now;
        return isBack;
    }

    /// <summary>Whether a connection that breaks now may have been given up during an absence.</summary>
    public bool IsRecent() => HasJustEnded() || last - end < Aftermath;
}
