namespace Oxbrill;

/// <summary>Reads packed numbers of up to 32 bits, lowest bit first.</summary>
internal sealed class BitReader(byte[] data, long position = 0)
{
    /// <summary>Numbers of no bits take no room, so nothing in the file bounds their count.</summary>
    private const int MaxEmptyItems = 1 << 20;

    public void Require(long count, int bits)
    {
        if (count < 0 || bits > 32 || (bits == 0 ? count > MaxEmptyItems : position + count * bits > data.Length * 8L))
            throw new InvalidDataException($"The packed data does not hold {count} numbers of {bits} bits.");
    }

    public uint Read(int bits)
    {
        var value = 0u;
        for (var bit = 0; bit < bits; bit++, position++) value |= (uint)(data[position >> 3] >> (int)(position & 7) & 1) << bit;
        return value;
    }

    public T[] ReadAll<T>(long count, int bits, Func<uint, T> convert)
    {
        Require(count, bits);
        var values = new T[count];
        for (var i = 0; i < values.Length; i++) values[i] = convert(Read(bits));
        return values;
    }
}
