namespace Oxbrill;

public static class StreamExtensions
{
    private const int BufferSize = 81920;

    /// <summary>Copies exactly so many bytes, or fails.</summary>
    public static void CopyExactly(this Stream source, Stream destination, long size)
    {
        var buffer = new byte[Math.Clamp(size, 0, BufferSize)];
        for (var left = size; left > 0; left -= buffer.Length)
        {
            var part = buffer.AsSpan(0, (int)Math.Min(left, buffer.Length));
            source.ReadExactly(part);
            destination.Write(part);
        }
    }
}
