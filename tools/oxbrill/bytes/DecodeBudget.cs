namespace Oxbrill;

/// <summary>Limits what one input file may decode to, over all its nested containers.</summary>
public sealed class DecodeBudget(long inputSize)
{
    private const long Allowance = 64 << 20;
    private const int MaxRatio = 512;

    private long left = Allowance + inputSize * MaxRatio;

    public void Spend(long size)
    {
        if (size < 0 || size > left) throw new InvalidDataException($"The file would decode to {size} more bytes, which is over the limit.");
        left -= size;
    }

    /// <summary>Reads a decoder to its end.</summary>
    public MemoryStream Drain(Stream decoder)
    {
        var decoded = new MemoryStream();
        var buffer = new byte[1 << 14];
        while (decoder.Read(buffer) is > 0 and var count)
        {
            Spend(count);
            decoded.Write(buffer, 0, count);
        }
        decoded.Position = 0;
        return decoded;
    }
}
