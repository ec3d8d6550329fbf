using Corvane3.Loop;
using Perfolizer.Horology;

namespace Corvane3.Bench;

/// <summary>Counts only the time in which the asking thread had a processor. Linux keeps it finely enough.</summary>
internal sealed class ThreadClock : IClock
{
    public string Title => "thread";

    public bool IsAvailable => OperatingSystem.IsLinux();

    public Frequency Frequency { get; } = Frequency.FromGHz(1);

    public long GetTimestamp() => ThreadTime.Nanoseconds;
}
