/*
 * Builds a bundle in memory from named files. Write puts the common header and then picks one of
 * two layouts. WriteNewer cuts the joined files into blocks, packs each, and describes blocks and
 * files in a table that is packed as well. WriteOlder puts the file list and the contents into one
 * area, which is compressed as a whole for "UnityWeb" only.
 */
using System.Text;
using K4os.Compression.LZ4;
using SharpCompress.Compressors.LZMA;

namespace Oxbrill.Samples;

/// <summary>Writes a bundle container of any generation.</summary>
/// <param name="Flags">Where the block table lies, and the padding behind it.</param>
public sealed record SampleBundle(string Signature = "UnityFS", int Version = 7, CompressionType Compression = CompressionType.Lz4, ArchiveFlags Flags = 0)
{
    public string Revision { get; init; } = "3.4.1f1";

    public int BlockSize { get; init; } = 1 << 17;

    public byte[] Write(params (string Path, byte[] Bytes)[] files)
    {
        var to = new ByteWriter(bigEndian: true).TextToNull(Signature).Put(Version).TextToNull("5.x.x").TextToNull(Revision);
        return (Signature == "UnityFS" || Version == 6 ? WriteNewer(to, files) : WriteOlder(to, files)).ToArray();
    }

    private ByteWriter WriteNewer(ByteWriter to, (string Path, byte[] Bytes)[] files)
    {
        var data = new ByteWriter(bigEndian: true);
        var nodes = new ByteWriter(bigEndian: true).Put(files.Length);
        foreach (var (path, bytes) in files)
        {
            // The offset is that of the file in the joined, unpacked data, so it must be taken
            // before the bytes are added.
            nodes.Put<long>(data.Length, bytes.Length).Put(4).TextToNull(path);
            data.Bytes(bytes);
        }
        // The last block may be shorter: 250 bytes at a BlockSize of 100 give blocks of 100, 100
        // and 50.
        var blocks = data.ToArray().Chunk(BlockSize).Select(plain => (plain.Length, Packed: Pack(plain))).ToList();
        var table = new ByteWriter(bigEndian: true).Zeros(16).Put(blocks.Count);
        foreach (var block in blocks) table.Put(block.Length, block.Packed.Length).Put((ushort)Compression);
        // This appends the nodes to table itself, so table.Length in the header below counts both
        // parts.
        var packedTable = Pack(table.Bytes(nodes.ToArray()).ToArray());

        var atEnd = Flags.HasFlag(ArchiveFlags.BlocksInfoAtTheEnd);
        to.Put(0L).Put(packedTable.Length, table.Length, (int)Flags | 0x40 | (int)Compression).Zeros(Signature == "UnityFS" ? 0 : 1);
        // Up to three steps before the blocks: padding from version 7 on, the table unless it goes
        // to the end, and padding again if the flag asks for it.
        to.Align(Version >= 7 ? 16 : 1).Bytes(atEnd ? [] : packedTable).Align(Flags.HasFlag(ArchiveFlags.BlockInfoNeedPaddingAtStart) ? 16 : 1);
        foreach (var block in blocks) to.Bytes(block.Packed);
        return to.Bytes(atEnd ? packedTable : []);
    }

    private ByteWriter WriteOlder(ByteWriter to, (string Path, byte[] Bytes)[] files)
    {
        var area = new ByteWriter(bigEndian: true).Put(files.Length);
        // Offsets count from the start of the area. The list takes 4 bytes for the count, and per
        // file the path, its null and two numbers: with "CAB-1" alone, the contents start at 4 + 5
        // + 9 = 18.
        var offset = 4 + files.Sum(file => Encoding.UTF8.GetByteCount(file.Path) + 9);
        foreach (var (path, bytes) in files)
        {
            area.TextToNull(path).Put(offset, bytes.Length);
            offset += bytes.Length;
        }
        foreach (var file in files) area.Bytes(file.Bytes);
        var stored = Signature == "UnityWeb" ? Lzma(area.ToArray(), withLength: true) : area.ToArray();

        var trailer = Version >= 3 ? 8 : Version >= 2 ? 4 : 0;
        to.Zeros(Version >= 4 ? 24 : 4);
        // The first number is where the stored area begins: what is written so far, seven numbers
        // of 4 bytes, and the trailer.
        return to.Put(to.Length + 28 + trailer, 0).Put(2, 1, 1, stored.Length, area.Length).Zeros(trailer).Bytes(stored);
    }

    private byte[] Pack(byte[] plain)
    {
        if (Compression is not (CompressionType.Lz4 or CompressionType.Lz4HC)) return Compression == CompressionType.Lzma ? Lzma(plain, false) : plain;
        // Data that does not compress may grow, so the buffer has the codec's upper bound and is
        // then cut to the length used.
        var packed = new byte[LZ4Codec.MaximumOutputSize(plain.Length)];
        return packed[..LZ4Codec.Encode(plain, packed, Compression == CompressionType.Lz4 ? LZ4Level.L00_FAST : LZ4Level.L09_HC)];
    }

    private static byte[] Lzma(byte[] plain, bool withLength)
    {
        var coded = new MemoryStream();
        var to = new ByteWriter(bigEndian: false);
        // The encoder must be closed before its output is taken, as closing writes out the rest.
        // The properties, and the length if wanted, go in front; blocks need no length, since the
        // table or header states it.
        using (var encoder = LzmaStream.Create(new LzmaEncoderProperties(false, 1 << 16), false, coded))
        {
            encoder.Write(plain);
            to.Bytes(encoder.Properties).If(withLength, _ => to.Put<long>(plain.Length));
        }
        return to.Bytes(coded.ToArray()).ToArray();
    }
}
