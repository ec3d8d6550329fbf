/*
 * Reads past a leading string to the header length, gathers offset, length and path entries until
 * the position reaches it, then gives each entry a slice of the reader's base stream.
 */
using System.Text;

namespace Oxbrill;

/// <summary>A web-data container: a directory of ranges, and their bytes.</summary>
public sealed class WebFile
{
    public readonly StreamFile[] fileList;

    public WebFile(FileReader reader)
    {
        reader.Endian = EndianType.LittleEndian;
        reader.ReadStringToNull();
        var headLength = reader.ReadInt32();
        var entries = new List<WebData>();
        while (reader.Position < headLength) entries.Add(new(reader.ReadInt32(), reader.ReadInt32(), Encoding.UTF8.GetString(reader.ReadUInt8Array())));

        // Lengths widen to long first because Math.Abs(int.MinValue) throws, and a negative length
        // adds to the cost instead of lowering the sum.
        reader.Budget.Spend(entries.Sum(entry => Math.Abs((long)entry.dataLength)));
        fileList = [.. entries.Select(entry => new StreamFile(entry.path, ScratchStream.Slice(reader.BaseStream, entry.dataOffset, entry.dataLength)))];
    }

    private sealed record WebData(int dataOffset, int dataLength, string path);
}
