using System.Buffers;
using K4os.Compression.LZ4;

namespace Oxbrill;

/// <summary>A bundle container of either generation, read whole: its blocks are decoded and its files are cut out of them.</summary>
public sealed class BundleFile
{
    private const int MaxLz4Ratio = 255;

    public readonly Header m_Header;
    public readonly StreamFile[] fileList;

    public BundleFile(FileReader reader)
    {
        m_Header = new(reader.ReadStringToNull(), reader.ReadUInt32(), reader.ReadStringToNull(), reader.ReadStringToNull());
        using var data = m_Header switch
        {
            { signature: "UnityFS" } or { signature: "UnityWeb" or "UnityRaw", version: 6 } => ReadNewerForm(reader),
            { signature: "UnityWeb" or "UnityRaw" } => ReadOlderForm(reader),
            _ => throw new NotSupportedException($"Bundles with the signature \"{m_Header.signature}\" cannot be read."),
        };
        foreach (var node in m_DirectoryInfo) reader.Budget.Spend(node.size);
        fileList = [.. m_DirectoryInfo.Select(node => new StreamFile(node.path, ScratchStream.Slice(data, node.offset, node.size)))];
    }

    public StorageBlock[] m_BlocksInfo { get; private set; } = [];

    public Node[] m_DirectoryInfo { get; private set; } = [];

    private Stream ReadOlderForm(FileReader reader)
    {
        m_Header.size = reader.Skip(m_Header.version >= 4 ? 24 : 4).ReadUInt32();
        var levels = reader.Skip(4).ReadArray(() => new StorageBlock(reader.ReadUInt32(), reader.ReadUInt32(), 0));
        var block = levels.LastOrDefault() ?? throw new InvalidDataException("The bundle has no levels.");
        m_BlocksInfo = [block];

        reader.Position = m_Header.size;
        var data = new MemoryStream();
        if (m_Header.signature == "UnityWeb") SevenZipHelper.StreamDecompress(reader, data, block.compressedSize);
        else reader.BaseStream.CopyExactly(data, block.compressedSize);

        var directory = new EndianBinaryReader(data, EndianType.BigEndian) { Position = 0 };
        m_DirectoryInfo = directory.ReadArray(() =>
            new Node(path: directory.ReadStringToNull(), offset: directory.ReadUInt32(), size: directory.ReadUInt32(), flags: 0));
        return data;
    }

    private Stream ReadNewerForm(FileReader reader)
    {
        m_Header.size = reader.ReadInt64();
        m_Header.compressedBlocksInfoSize = reader.ReadUInt32();
        m_Header.uncompressedBlocksInfoSize = reader.ReadUInt32();
        m_Header.flags = (ArchiveFlags)reader.ReadUInt32();
        if (m_Header.signature != "UnityFS") reader.Skip(1);
        if (m_Header.version >= 7) reader.AlignStream(16);

        var afterHeader = reader.Position;
        var tableAtEnd = m_Header.flags.HasFlag(ArchiveFlags.BlocksInfoAtTheEnd);
        if (tableAtEnd) reader.Position = reader.BaseStream.Length - m_Header.compressedBlocksInfoSize;
        ReadBlocksInfoAndDirectory(reader);
        if (tableAtEnd) reader.Position = afterHeader;
        if (m_Header.flags.HasFlag(ArchiveFlags.BlockInfoNeedPaddingAtStart)) reader.AlignStream(16);
        return ReadBlocks(reader, m_BlocksInfo);
    }

    private void ReadBlocksInfoAndDirectory(FileReader reader)
    {
        var compression = (StorageBlockFlags)(m_Header.flags & ArchiveFlags.CompressionTypeMask);
        var stored = new StorageBlock(m_Header.compressedBlocksInfoSize, m_Header.uncompressedBlocksInfoSize, compression);
        using var table = new EndianBinaryReader(ReadBlocks(reader, [stored]), EndianType.BigEndian) { Position = 0 };
        m_BlocksInfo = table.Skip(16).ReadArray(() =>
            new StorageBlock(uncompressedSize: table.ReadUInt32(), compressedSize: table.ReadUInt32(), flags: (StorageBlockFlags)table.ReadUInt16()));
        m_DirectoryInfo = table.ReadArray(() => new Node(table.ReadInt64(), table.ReadInt64(), table.ReadUInt32(), table.ReadStringToNull()));
    }

    private static Stream ReadBlocks(FileReader reader, StorageBlock[] blocks)
    {
        reader.Require(blocks.Sum(block => (long)block.compressedSize));
        var size = blocks.Sum(block => (long)block.uncompressedSize);
        reader.Budget.Spend(size);
        var data = ScratchStream.Create(size);
        try
        {
            foreach (var block in blocks) ReadBlock(reader, block, data);
            return data;
        }
        catch
        {
            data.Dispose();
            throw;
        }
    }

    private static void ReadBlock(FileReader reader, StorageBlock block, Stream into)
    {
        switch (block.Compression)
        {
            case CompressionType.None: reader.BaseStream.CopyExactly(into, block.compressedSize); break;
            case CompressionType.Lzma: SevenZipHelper.StreamDecompress(reader, into, block.compressedSize, block.uncompressedSize); break;
            case CompressionType.Lz4 or CompressionType.Lz4HC: ReadLz4Block(reader, block, into); break;
            default: throw new IOException($"Unsupported compression type {block.Compression}");
        }
    }

    private static void ReadLz4Block(FileReader reader, StorageBlock block, Stream into)
    {
        var room = (int)Math.Min(block.uncompressedSize, Math.Min((long)block.compressedSize * MaxLz4Ratio, Array.MaxLength));
        var codedSize = checked((int)block.compressedSize);
        byte[] coded = ArrayPool<byte>.Shared.Rent(codedSize), decoded = ArrayPool<byte>.Shared.Rent(room);
        try
        {
            reader.BaseStream.ReadExactly(coded, 0, codedSize);
            var written = LZ4Codec.Decode(coded.AsSpan(0, codedSize), decoded.AsSpan(0, room));
            if (written != block.uncompressedSize)
                throw new IOException($"Lz4 decompression error, write {written} bytes but expected {block.uncompressedSize} bytes");
            into.Write(decoded, 0, written);
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(coded);
            ArrayPool<byte>.Shared.Return(decoded);
        }
    }

    public sealed record Header(string signature, uint version, string unityVersion, string unityRevision)
    {
        public long size;
        public uint compressedBlocksInfoSize;
        public uint uncompressedBlocksInfoSize;
        public ArchiveFlags flags;
    }

    public sealed record StorageBlock(uint compressedSize, uint uncompressedSize, StorageBlockFlags flags)
    {
        public CompressionType Compression => (CompressionType)(flags & StorageBlockFlags.CompressionTypeMask);
    }

    public sealed record Node(long offset, long size, uint flags, string path);
}
