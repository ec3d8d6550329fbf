using System.Runtime.InteropServices;

namespace Corvane3.Engine.Drawing;

/// <summary>The C library's heap, where pixels live.</summary>
public static partial class NativeHeap
{
    private static readonly bool CanTrim = OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out _);

    /// <summary>Returns freed pages to the system. The GNU allocator keeps them otherwise, for every thread that has painted.</summary>
    public static void Trim()
    {
        if (CanTrim) _ = MallocTrim(0);
    }

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int MallocTrim(nuint pad);
}
