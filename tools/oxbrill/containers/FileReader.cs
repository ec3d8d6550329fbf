using System.Buffers.Binary;

namespace Oxbrill;

/// <summary>The reader of one input, on disk or inside a container. It tells the kind of the file from its first bytes.</summary>
public sealed class FileReader : EndianBinaryReader
{
    public FileReader(string path) : this(path, ImportHelper.Open(path)) { }

    /// <summary>A file that comes out of another shares that one's budget.</summary>
    public FileReader(string path, Stream stream, FileReader? outer = null) : base(stream, EndianType.BigEndian)
    {
        FullPath = Path.GetFullPath(path);
        FileName = Path.GetFileName(FullPath);
        Budget = outer?.Budget ?? new DecodeBudget(stream.Length);
        Depth = outer?.Depth + 1 ?? 0;
        FileType = CheckFileType();
    }

    public string FullPath { get; }
    public string FileName { get; }
    public FileType FileType { get; }
    public DecodeBudget Budget { get; }

    /// <summary>The number of containers and wrappers around this file.</summary>
    public int Depth { get; }

    public string Folder => Path.GetDirectoryName(FullPath)!;

    public FileReader Open(StreamFile inner) => new(Path.Combine(Folder, inner.fileName), inner.stream, this);

    private FileType CheckFileType()
    {
        Position = 0;
        var size = Remaining;
        ReadOnlySpan<byte> head = ReadBytes(Math.Min(size, 48));
        Position = 0;
        var signature = this.ReadStringToNull(20);
        Position = 0;

        if (signature is "UnityWeb" or "UnityRaw" or "UnityArchive" or "UnityFS") return FileType.BundleFile;
        if (signature is "UnityWebData1.0") return FileType.WebFile;
        if (head is [0x1F, 0x8B, ..]) return FileType.GZipFile;
        if (head.Length > 32 && head[32..].StartsWith("brotli"u8)) return FileType.BrotliFile;
        if (IsSerializedFile(head, size)) return FileType.AssetsFile;
        return head is [0x50, 0x4B, 3, 4, ..] or [0x50, 0x4B, 7, 8, ..] ? FileType.ZipFile : FileType.ResourceFile;
    }

    private static bool IsSerializedFile(ReadOnlySpan<byte> head, long size)
    {
        if (size < 20) return false;
        if (BinaryPrimitives.ReadUInt32BigEndian(head[8..]) < 22)
            return BinaryPrimitives.ReadUInt32BigEndian(head[4..]) == size && BinaryPrimitives.ReadUInt32BigEndian(head[12..]) <= size;
        return size >= 48 && BinaryPrimitives.ReadInt64BigEndian(head[24..]) == size && BinaryPrimitives.ReadInt64BigEndian(head[32..]) <= size;
    }
}
