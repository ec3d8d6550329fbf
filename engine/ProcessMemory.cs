using System.Runtime.InteropServices;
using Corvane3.Loop;

namespace Corvane3.Engine;

/// <summary>
/// Frees objects that are no longer used, pixels too. Frames allocate so little that the collector alone would hardly ever look for old pictures and music.
/// </summary>
public static partial class ProcessMemory
{
    private const int TrimThreshold = -1, MmapThreshold = -3, LargeBlock = 1 << 20, KeptForFrames = 64 << 20, Reserve = 8 << 20;

    private static readonly bool IsGnu = OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out _);

    private static bool isKeptSmall;

    /// <summary>
    /// For the start of a process that is one game. Without this call <see cref="Collect"/> and <see cref="Release"/> do nothing: many games in
    /// one process, as in tests, would keep stopping each other's threads.
    /// </summary>
    public static void KeepSmall()
    {
        isKeptSmall = true;
        if (!IsGnu) return;
        _ = SetOption(MmapThreshold, LargeBlock); // pictures get pages of their own, and leave no holes in the heap
        _ = SetOption(TrimThreshold, KeptForFrames); // what a frame frees stays for the next one; the first option alone has this fall to 128 KB
    }

    /// <summary>
    /// Takes memory from the system for large pictures that come to the screen later, a little in each frame. They would wait for it otherwise: the system
    /// can take longer than a frame to hand out so many pages.
    /// </summary>
    public static async Task ReserveAsync(CancellationToken token)
    {
        if (!isKeptSmall || !IsGnu) return;
        const int Block = LargeBlock / 2; // larger ones would go back to the system at once
        var blocks = new Stack<nint>();
        try
        {
            while (blocks.Count < Reserve / Block)
            {
                blocks.Push(Take(Block));
                await Frame.Next(token);
            }
        }
        finally
        {
            while (blocks.TryPop(out var block)) Free(block);
        }
    }

    /// <summary>Collects in the background. The process keeps the memory for what it loads next.</summary>
    public static void Collect()
    {
        if (isKeptSmall) GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    /// <summary>
    /// Collects in the background, and returns to the system what is free already. A thread waits only if it takes memory from the same heap meanwhile, which
    /// frames seldom do.
    /// </summary>
    public static void Trim()
    {
        Collect();
        if (isKeptSmall && IsGnu) _ = MallocTrim(0);
    }

    /// <summary>
    /// Collects garbage and returns the memory to the system. Stops all threads for up to 0.1 s, so call it when nothing moves on the screen.
    /// </summary>
    public static void Release()
    {
        if (!isKeptSmall) return;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers(); // they free the pixels
        if (IsGnu) _ = MallocTrim(0); // the GNU allocator keeps freed pages otherwise, for every thread that has painted
    }

    private static unsafe nint Take(int size)
    {
        var block = NativeMemory.Alloc((nuint)size);
        NativeMemory.Clear(block, (nuint)size); // only what was written to is really there
        return (nint)block;
    }

    private static unsafe void Free(nint block) => NativeMemory.Free((void*)block);

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int MallocTrim(nuint pad);
}
