namespace Corvane3;

/// <summary>A growable byte buffer with a little-endian reader and writer over the same stream.</summary>
public sealed class BinaryMaster
{
    public BinaryMaster(ReadOnlySpan<byte> bytes = default)
    {
        memstream = new MemoryStream(bytes.Length);
        memstream.Write(bytes);
        memstream.Position = 0;
    }

    public MemoryStream memstream { get; }

    public BinaryReader reader => field ??= new BinaryReader(memstream);

    [Contract] public BinaryWriter writer => field ??= new BinaryWriter(memstream);

    /// <summary>All bytes, whatever the stream's position. Valid until the next write.</summary>
    public ReadOnlySpan<byte> Bytes => memstream.GetBuffer().AsSpan(0, (int)memstream.Length);

    public byte[] Get() => memstream.ToArray();
}
