namespace Oxbrill;

/// <summary>The bulk data of an object (pixels, sound, vertices), fetched when it is asked for.</summary>
public sealed class ResourceReader
{
    private readonly Func<EndianBinaryReader> source;
    private readonly long offset, size;

    /// <summary>Data in a resource file, which is looked for at first use.</summary>
    public ResourceReader(string path, SerializedFile assetsFile, long offset, long size) =>
        (source, this.offset, this.size) = (() => assetsFile.assetsManager.OpenResource(path, assetsFile), offset, size);

    /// <summary>Data that follows at the reader's position.</summary>
    public ResourceReader(EndianBinaryReader reader, long size)
    {
        reader.Require(size);
        (source, offset, this.size) = (() => reader, reader.Position, size);
    }

    public int Size => (int)size;

    public EndianBinaryReader GetReader() => source();

    public byte[] GetData() => Seek().ReadBytes(size);

    public void GetData(Span<byte> buffer) => Seek().BaseStream.ReadExactly(buffer[..Size]);

    public void WriteData(string path)
    {
        var from = Seek();
        using var file = File.Create(path);
        from.BaseStream.CopyExactly(file, size);
    }

    private EndianBinaryReader Seek()
    {
        var reader = GetReader();
        reader.Position = offset;
        reader.Require(size);
        return reader;
    }
}
