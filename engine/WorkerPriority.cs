using System.Runtime.InteropServices;

namespace Corvane3.Engine;

/// <summary>
/// Puts frames before what workers paint. .NET has no priorities on Linux: on few cores, workers would take most of the time from the threads that draw.
/// </summary>
public static partial class WorkerPriority
{
    private const int Low = 10;

    private static bool isLowered;

    [ThreadStatic] private static bool isLow;

    /// <summary>Turns this on for the process. Tests leave it off, since nobody waits for their frames.</summary>
    public static void Lower() => isLowered = OperatingSystem.IsLinux();

    /// <summary>Lowers the priority of the calling worker before long work, and for good: without special rights, no thread can raise it again.</summary>
    internal static void GiveWay()
    {
        if (!isLowered || isLow || !Thread.CurrentThread.IsThreadPoolThread) return;
        isLow = true;
        _ = SetPriority(0, 0, Low);
    }

    /// <summary>With two zeros, it changes the calling thread alone.</summary>
    [LibraryImport("libc", EntryPoint = "setpriority")] private static partial int SetPriority(int kind, int thread, int priority);
}
