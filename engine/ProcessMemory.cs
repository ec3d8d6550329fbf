using System.Runtime.InteropServices;

namespace Corvane3.Engine;

/// <summary>
/// Frees objects that are no longer used, pixels too. Frames allocate so little that the collector alone would hardly ever look for old pictures and music.
/// </summary>
public static partial class ProcessMemory
{
    private const int TrimThreshold = -1, MmapThreshold = -3, LargeBlock = 1 << 20, KeptForFrames = 32 << 20;

    private static readonly bool IsGnu = OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out _);

    /// <summary>
    /// Gives each large native block pages of its own, so that pictures leave no holes in the heap. What a frame frees otherwise stays for the
    /// next one: to return it each time would stop every thread. For the start of a process.
    /// </summary>
    public static void MapLargeBlocks()
    {
        if (!IsGnu) return;
        _ = SetOption(MmapThreshold, LargeBlock);
        _ = SetOption(TrimThreshold, KeptForFrames); // the first option alone has it fall to 128 KB
    }

    /// <summary>Collects in the background. The process keeps the memory for what it loads next.</summary>
    public static void Collect() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);

    /// <summary>
    /// Collects garbage and returns the memory to the system. Stops all threads for up to 0.1 s, so call it when nothing moves on the screen.
    /// </summary>
    public static void Release()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers(); // they free the pixels
        if (IsGnu) _ = MallocTrim(0); // the GNU allocator keeps freed pages otherwise, for every thread that has painted
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int MallocTrim(nuint pad);
}
