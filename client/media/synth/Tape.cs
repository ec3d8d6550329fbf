using System.Runtime.InteropServices;

namespace Corvane3.Media.Synth;

/// <summary>
/// Samples outside the collected heap, silent at first. A piece of music takes 200 MB of them for a second; the heap would keep that room long after.
/// Whoever has a tape disposes of it.
/// </summary>
internal sealed unsafe class Tape<T>(int length) : IDisposable where T : unmanaged
{
    /// <summary>So much gets pages of its own, which go back to the system at once. Only those that are written to are really taken.</summary>
    private const int LeastBytes = 1 << 20;

    private T* first = (T*)NativeMemory.AllocZeroed((nuint)Math.Max(LeastBytes, (long)length * sizeof(T)));

    public Span<T> All => new(first, first is null ? 0 : length);

    public void Dispose()
    {
        NativeMemory.Free(first);
        first = null;
    }
}
