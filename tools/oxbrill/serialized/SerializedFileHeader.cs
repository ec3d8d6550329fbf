/*
 * Reads the header fields in stream order, using the byte order the reader already has. The
 * version decides the length: 16 bytes before format 9, 20 up to format 21 and 48 from 22 on.
 * SerializedFile may switch the byte order only after this is done.
 */
namespace Oxbrill;

/// <summary>The start of a serialized file, big-endian in all its fields.</summary>
public sealed class SerializedFileHeader
{
    public readonly uint m_MetadataSize;
    public readonly long m_FileSize;
    public readonly SerializedFileFormatVersion m_Version;
    public readonly long m_DataOffset;
    public readonly byte m_Endianess;
    public readonly byte[] m_Reserved = [];

    public SerializedFileHeader(EndianBinaryReader r)
    {
        m_MetadataSize = r.ReadUInt32();
        m_FileSize = r.ReadUInt32();
        m_Version = (SerializedFileFormatVersion)r.ReadInt32();
        m_DataOffset = r.ReadUInt32();
        if (m_Version >= SerializedFileFormatVersion.Unknown_9) (m_Endianess, m_Reserved) = (r.ReadByte(), r.ReadBytes(3));
        // From format 22 on the sizes and the offset come again, the last two as 64 bits, and
        // replace the values read above.
        if (m_Version < SerializedFileFormatVersion.LargeFilesSupport) return;
        (m_MetadataSize, m_FileSize, m_DataOffset) = (r.ReadUInt32(), r.ReadInt64(), r.ReadInt64());
        r.Skip(8);
    }
}
