using System.Collections.Concurrent;

namespace Corvane3.Loop;

/// <summary>Memory streams for reuse. Any thread may take and return them.</summary>
public static class Pools
{
    /// <summary>A stream that has grown beyond this is not kept.</summary>
    public const int MAX_STREAM_SIZE = 10 * 1024 * 1024;

    private static readonly ConcurrentBag<MemoryStream> streamPool = [];

    [Contract] public static MemoryStream GetStream()
    {
        if (!streamPool.TryTake(out var stream)) return new MemoryStream();
        stream.SetLength(0);
        return stream;
    }

    [Contract] public static void ReturnStream(MemoryStream stream)
    {
        if (stream.Capacity > MAX_STREAM_SIZE)
        {
            stream.Dispose();
            return;
        }
        stream.SetLength(0);
        streamPool.Add(stream);
    }
}
