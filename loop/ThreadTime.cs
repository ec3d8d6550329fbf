using System.Runtime.InteropServices;

namespace Corvane3.Loop;

/// <summary>How long the current thread has kept a processor busy. While others have the processor, or the process is suspended, it stands still.</summary>
public static partial class ThreadTime
{
    private const int LinuxThreadClock = 3, MacThreadClock = 16;

    private static readonly int ThreadClock = OperatingSystem.IsMacOS() ? MacThreadClock : LinuxThreadClock;

    public static long Nanoseconds
    {
        get
        {
            if (OperatingSystem.IsWindows())
            {
                GetThreadTimes(GetCurrentThread(), out _, out _, out var kernel, out var user);
                return 100 * (kernel + user);
            }
            ReadClock(ThreadClock, out var time);
            return time.Seconds * 1_000_000_000L + time.Nanoseconds;
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out Time time);

    [LibraryImport("kernel32")]
    private static partial nint GetCurrentThread();

    [LibraryImport("kernel32")]
    private static partial int GetThreadTimes(nint thread, out long creation, out long exit, out long kernel, out long user);

    [StructLayout(LayoutKind.Sequential)]
    private readonly struct Time
    {
        public readonly nint Seconds, Nanoseconds;
    }
}
