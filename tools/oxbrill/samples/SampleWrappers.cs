/*
 * Builds web data by hand and a brotli stream bit by bit, and leaves gzip and zip to the
 * platform's encoders. In those two the encoder must be closed before the bytes are taken, because
 * closing writes the end of the stream. The methods take and return plain arrays, so that
 * SampleSet can nest them.
 */
using System.IO.Compression;
using System.Text;

namespace Oxbrill.Samples;

/// <summary>Writes the containers and wrappers that are no bundles.</summary>
public static class SampleWrappers
{
    public static byte[] WebData(params (string Path, byte[] Bytes)[] files)
    {
        var to = new ByteWriter(bigEndian: false).TextToNull("UnityWebData1.0");
        // Where the list ends and the first file begins, counted from the start of the output. For
        // "a/inner" and "b.resource" it is 16 + 4 + 19 + 22 = 61.
        var offset = to.Length + 4 + files.Sum(file => 12 + Encoding.UTF8.GetByteCount(file.Path));
        to.Put(offset);
        foreach (var (path, bytes) in files)
        {
            to.Put(offset, bytes.Length, Encoding.UTF8.GetByteCount(path)).Bytes(Encoding.UTF8.GetBytes(path));
            offset += bytes.Length;
        }
        foreach (var file in files) to.Bytes(file.Bytes);
        return to.ToArray();
    }

    public static byte[] GZip(byte[] plain)
    {
        var packed = new MemoryStream();
        using (var encoder = new GZipStream(packed, CompressionLevel.Fastest)) encoder.Write(plain);
        return packed.ToArray();
    }

    /// <summary>A comment block that puts the marker at offset 32, then up to 64 KB in one stored block.</summary>
    public static byte[] Brotli(byte[] plain)
    {
        const int comment = 36;
        // Two bytes in all: a metadata block whose length, less one, takes one byte from bit 7 on.
        // Of its 36 bytes the last six are the marker, hence offset 2 + 30 = 32.
        const int commentHeader = 3 << 2 | 1 << 5 | (comment - 1) << 7;
        // The length less one fills 16 bits from bit 3, and bit 19 marks the block as
        // uncompressed, so plain needs 1 to 65536 bytes. For 300 bytes the header is 0x080958,
        // stored as 58 09 08. The final byte 3 is an empty last block.
        var storedHeader = (plain.Length - 1) << 3 | 1 << 19;
        return new ByteWriter(bigEndian: false).Put((ushort)commentHeader).Zeros(comment - 6).Bytes("brotli"u8)
            .Bytes((byte)storedHeader, (byte)(storedHeader >> 8), (byte)(storedHeader >> 16)).Bytes(plain).Bytes(3).ToArray();
    }

    public static byte[] Zip(params (string Path, byte[] Bytes)[] files)
    {
        var packed = new MemoryStream();
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create))
        {
            foreach (var (path, bytes) in files)
            {
                var entry = archive.CreateEntry(path);
                // A fixed time keeps the output the same from run to run. It has to be set before
                // the entry is opened for writing.
                entry.LastWriteTime = new DateTime(2000, 1, 1);
                using var stream = entry.Open();
                stream.Write(bytes);
            }
        }
        return packed.ToArray();
    }
}
