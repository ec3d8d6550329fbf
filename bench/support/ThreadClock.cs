using System.Runtime.InteropServices;
using Perfolizer.Horology;

namespace Corvane3.Bench;

/// <summary>Counts only the time in which the asking thread had a processor. Linux keeps it.</summary>
internal sealed partial class ThreadClock : IClock
{
    private const int OfThisThread = 3;

    public string Title => "thread";

    public bool IsAvailable => OperatingSystem.IsLinux();

    public Frequency Frequency { get; } = Frequency.FromGHz(1);

    public long GetTimestamp()
    {
        _ = Read(OfThisThread, out var time);
        return time.Seconds * 1_000_000_000 + time.Nanoseconds;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int Read(int clock, out Time time);

    private struct Time
    {
        public long Seconds, Nanoseconds;
    }
}
