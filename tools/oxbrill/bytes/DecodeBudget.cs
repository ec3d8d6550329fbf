namespace Oxbrill;

/// <summary>Limits what one input file may decode to, over all its nested containers.</summary>
public sealed class DecodeBudget(long inputSize)
{
    private const long Allowance = 64 << 20;
    private const int MaxRatio = 512;

    /// <summary>Real files of some size come nowhere near the ratio above, which would fill the memory.</summary>
    private const long AnyFile = 512 << 20;
    private const int MaxRatioOfLarge = 16;

    private long left = Math.Min(Allowance + inputSize * MaxRatio, Math.Max(AnyFile, inputSize * MaxRatioOfLarge));

    public void Spend(long size)
    {
        if (size < 0 || size > left) throw new InvalidDataException($"The file would decode to {size} more bytes, which is over the limit.");
        left -= size;
    }

    /// <summary>Reads a decoder to its end.</summary>
    public MemoryStream Drain(Stream decoder)
    {
        var decoded = new MemoryStream();
        Drain(decoder, decoded);
        decoded.Position = 0;
        return decoded;
    }

    public void Drain(Stream decoder, Stream into)
    {
        var buffer = new byte[1 << 14];
        while (decoder.Read(buffer) is > 0 and var count)
        {
            Spend(count);
            into.Write(buffer, 0, count);
        }
    }
}
