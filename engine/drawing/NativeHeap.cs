using System.Runtime.InteropServices;

namespace Corvane3.Engine.Drawing;

/// <summary>The C library's heap, where pixels live.</summary>
public static partial class NativeHeap
{
    private const int MmapThreshold = -3, LargeBlock = 1 << 20;

    private static readonly bool IsGnu = OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out _);

    /// <summary>Gives each large block pages of its own, so that pictures leave no holes in the heap. For the start of a process.</summary>
    public static void MapLargeBlocks()
    {
        if (IsGnu) _ = SetOption(MmapThreshold, LargeBlock);
    }

    /// <summary>Returns freed pages to the system. The GNU allocator keeps them otherwise, for every thread that has painted.</summary>
    public static void Trim()
    {
        if (IsGnu) _ = MallocTrim(0);
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int MallocTrim(nuint pad);
}
